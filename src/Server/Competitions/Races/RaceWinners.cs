namespace Vell.Server;

/// <summary>Of one kind of jackpot.</summary>
sealed class RaceWinners
{
    /// <summary>The latest first.</summary>
    public List<GlobalJackPotWinnerResponse> Rows { get; set; } = [];
}
