namespace Vell.Rules;

/// <summary>A spin tournament draws its prize.</summary>
public sealed class SpinStart
{
    [JsonPropertyName("w")] public long WinningPayout { get; set; }
    [JsonPropertyName("p")] public long[] Payouts { get; set; } = [];
}
