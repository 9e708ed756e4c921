namespace Vell.Server;

/// <summary>The open coin flips and the latest decided ones, oldest first.</summary>
sealed class FlipBook
{
    public List<Flip> Games { get; set; } = [];
}
