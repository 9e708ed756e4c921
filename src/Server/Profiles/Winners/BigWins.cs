namespace Vell.Server;

/// <summary>The special wins of an account, the newest last. Name and face are put in when they are listed.</summary>
sealed class BigWins
{
    public List<SpecialWinner> Wins { get; set; } = [];
}
