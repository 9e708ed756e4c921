namespace Vell.Rules;

public sealed class RoomJackpot
{
    /// <summary>The payouts of the jackpot hands; the last is the jackpot itself.</summary>
    [JsonPropertyName("p")] public long[] Payout { get; set; } = new long[10];

    /// <summary>The second payout table, which only Trio has.</summary>
    [JsonPropertyName("m")] public long[] PayoutMini { get; set; } = new long[10];

    /// <summary>The progress bar, 0 to 1.</summary>
    [JsonPropertyName("f")] public float Fill { get; set; }
}
