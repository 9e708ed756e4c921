namespace Vell.Server;

sealed class PickPlayer
{
    /// <summary>Those not played to their end, the oldest first.</summary>
    public List<PickGame> Games { get; set; } = [];
}
