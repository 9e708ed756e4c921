namespace Vell.Rules;

public sealed class Hilo2Config : IStakeTables
{
    [JsonPropertyName("g")] public long[] GoldAmounts { get; set; } = [1, 2, 5, 10, 25, 50, 100, 250, 500, 1000];
    [JsonPropertyName("c")] public long[] ChipAmounts { get; set; } = [100_000_000, 500_000_000, 1_000_000_000, 5_000_000_000, 10_000_000_000, 25_000_000_000];
    [JsonPropertyName("r")] public double[] PayoutRatio { get; set; } = [1, 1.1, 1.25, 1.5, 1.75, 2, 2.5, 3, 3.5, 4, 5, 7, 10, 15, 25, 40, 60, 80, 100, 250];
}
