namespace Vell.Rules;

/// <summary>What a "Choice" says in the poker games against the house: the bet as a multiple of the ante, or one of these.</summary>
public static class Choices
{
    /// <summary>No further bet: a fold or a check, as the game has it. In Ridem the bet rides.</summary>
    public const int Pass = 0;

    /// <summary>Ridem: the bet of this step goes back to the seat.</summary>
    public const int PullBack = -1;

    /// <summary>What a player may answer in a decision step besides <see cref="Pass"/>, in rising order.</summary>
    /// <param name="flushSize">High card flush only: the longer the flush, the higher the call.</param>
    public static int[] Bets(PokerMode mode, int step, int flushSize = 0) => (mode, step) switch
    {
        (PokerMode.Ridem, _) => [PullBack],
        (PokerMode.Ultimate, 1) => [3, 4],
        (PokerMode.WildCardStud, _) => [1, 2],
        (PokerMode.HighCardFlush, _) => flushSize >= 6 ? [1, 2, 3] : flushSize == 5 ? [1, 2] : [1],
        (PokerMode.Trio, _) or (PokerMode.Ultimate, 3) or (PokerMode.HoldemBonus, > 1) => [1],
        _ => [2],
    };
}
