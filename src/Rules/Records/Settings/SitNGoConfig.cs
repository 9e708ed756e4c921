namespace Vell.Rules;

/// <summary>The jackpot race of the sit-and-go tables.</summary>
public sealed class SitNGoConfig
{
    /// <summary>The shares of the first three places.</summary>
    [JsonPropertyName("r")] public double[] Ratio { get; set; } = [0.5, 0.3, 0.2];

    /// <summary>The points that end the race, and the jackpot in buy-ins.</summary>
    [JsonPropertyName("t")] public long Target { get; set; } = 1000;

    public long Jackpot(long minBuy, int position) => (long)(Ratio[position] * (minBuy * Target));
}
