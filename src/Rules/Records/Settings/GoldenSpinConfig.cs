namespace Vell.Rules;

public sealed class GoldenSpinConfig
{
    [JsonPropertyName("wr")] public double[] WheelRatio { get; set; } = [2.5, 2.25, 2, 1.5, 1.05, 0.9, 0.8, 0.7, 0.65, 0.6, 0.55, 0.5];

    /// <summary>The extra shares of gold spins in a row, used round and round.</summary>
    [JsonPropertyName("pr")] public double[] PurchaseRatio { get; set; } = [0, 0.1, 0.25, 0.5, 1];
}
