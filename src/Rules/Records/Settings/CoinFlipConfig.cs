namespace Vell.Rules;

public sealed class CoinFlipConfig
{
    const long B = 1_000_000_000;

    [JsonPropertyName("c")]
    public long[] ChipAmounts { get; set; } =
        [5 * B, 10 * B, 25 * B, 50 * B, 100 * B, 150 * B, 200 * B, 250 * B, 500 * B, 750 * B, 1000 * B, 1250 * B, 1500 * B, 2500 * B, 5000 * B];

    /// <summary>The house's share of the two stakes, in percent.</summary>
    [JsonPropertyName("f")] public int Fee { get; set; }

    public long Prize(long stake) => 2 * stake * (100 - Fee) / 100;
}
