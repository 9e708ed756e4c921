/*
 * Holds the stakes, win ratios and jackpot shares of a game as JSON settings; a key left out of
 * the JSON keeps the default given here.
 */
namespace Vell.Rules;

public sealed class SpinPokerConfig : IStakeTables
{
    [JsonPropertyName("g")] public long[] GoldAmounts { get; set; } = [1, 2, 5, 10, 25, 50];
    /// <summary>
    /// Each default is the gold amount at the same index times GoldToChip: 25 * 500,000,000 =
    /// 12,500,000,000. Nothing recomputes them, so change the three together.
    /// </summary>
    [JsonPropertyName("c")]
    public long[] ChipAmounts { get; set; } =
        [500_000_000, 1_000_000_000, 2_500_000_000, 5_000_000_000, 12_500_000_000, 25_000_000_000];
    /// <summary>
    /// The defaults here and in JackpotRatio both have ten entries: index 6 holds 50 here and 0.05
    /// there.
    /// </summary>
    [JsonPropertyName("r")] public int[] WinRatio { get; set; } = [0, 1, 3, 8, 11, 20, 50, 150, 400, 750];
    [JsonPropertyName("j")] public double[] JackpotRatio { get; set; } = [0, 0, 0, 0, 0, 0, 0.05, 0.2, 0.5, 1];
    [JsonPropertyName("h")] public int HandGoldRatio { get; set; } = 30;
    [JsonPropertyName("gc")] public long GoldToChip { get; set; } = 500_000_000;
}
