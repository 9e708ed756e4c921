namespace Vell.Rules;

/// <summary>The experience from one hand, without and with the booster.</summary>
public sealed class XpEarneds
{
    [JsonPropertyName("e")] public int XpEarned { get; set; }
    [JsonPropertyName("b")] public int XpEarnedBoost { get; set; }
}
