namespace Vell.Rules;

public sealed class MineConfig : IStakeTables
{
    /// <summary>The house's share of the fair multiplier.</summary>
    [JsonPropertyName("r")] public double Ratio { get; set; } = 0.1;

    [JsonPropertyName("g")] public long[] GoldAmounts { get; set; } = [1, 2, 5, 10, 25, 50];
    [JsonPropertyName("c")]
    public long[] ChipAmounts { get; set; } =
        [500_000_000, 1_000_000_000, 2_500_000_000, 5_000_000_000, 12_500_000_000, 25_000_000_000];
}
