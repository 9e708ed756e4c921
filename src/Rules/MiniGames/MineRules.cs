namespace Vell.Rules;

/// <summary>The field of the mines game and what it pays.</summary>
public static class MineRules
{
    public const int Cells = 25, MostMines = 20;
    /// <summary>The states of a cell in <see cref="MineState.Opened"/>.</summary>
    public const int Closed = 0, Diamond = 1, Exploded = 2;

    /// <summary>For each cell whether it holds a mine.</summary>
    public static bool[] MineShuffle(string hash, int mineCount) =>
        [.. Deck.Shuffle([.. Enumerable.Range(0, Cells).Select(cell => cell < mineCount)], hash)];

    /// <summary>What the stake is multiplied by after so many diamonds.</summary>
    public static double Pay(MineConfig config, int mines, int diamonds) =>
        (1 - config.Ratio) * Ways(Cells, diamonds) / Ways(Cells - mines, diamonds);

    /// <summary>Nothing before the first diamond, and nothing for more than there are.</summary>
    public static long Payout(MineConfig config, long chips, int mines, int diamonds) =>
        diamonds < 1 || diamonds > Cells - mines ? 0 : (long)(chips * (decimal)Pay(config, mines, diamonds));

    static double Ways(int of, int taken) =>
        Enumerable.Range(1, taken).Aggregate(1.0, (ways, step) => ways * (of - taken + step) / step);
}
