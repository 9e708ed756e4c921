namespace Vell.Rules;

/// <summary>Hi-lo on three slots, every card from a full deck: the less likely a guess, the more risk points it earns.</summary>
public static class HiloRules
{
    public const int Slots = 3, Levels = 20;
    /// <summary>Below this level the first wrong guess is forgiven.</summary>
    public const int FreeLifeLevels = 6;

    /// <summary>The points of a guess by the number of ranks that make it right.</summary>
    static readonly int[] Risk = [0, 1255, 627, 418, 313, 251, 209, 179, 156, 139, 125, 114, 104];

    /// <summary>0 for a guess that cannot be right.</summary>
    /// <param name="rank">With the ace low.</param>
    public static int Points(int rank, bool isHigher) => Risk.ElementAtOrDefault(isHigher ? 13 - rank : rank - 1);

    /// <summary>The level at which a row of the pay table is reached; the rows share the levels evenly.</summary>
    public static int LevelOf(HiloConfig config, int row) => (row + 1) * Levels / config.PayOuts.Length;

    public static long Payout(HiloConfig config, HiloPacket packet, int level) =>
        config.PayOuts.ElementAtOrDefault(level * config.PayOuts.Length / Levels - 1) * config.Ratio.ElementAtOrDefault((int)packet);
}
