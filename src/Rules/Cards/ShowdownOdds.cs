namespace Vell.Rules;

/// <summary>How one shown hand fares over every way to complete the board.</summary>
public readonly record struct ShowdownOdds(long Wins, long Ties, long Losses)
{
    public long Boards => Wins + Ties + Losses;

    /// <summary>0 to 1; a tie counts half.</summary>
    public double Odds => Boards == 0 ? 0 : (Wins + Ties / 2.0) / Boards;
}
