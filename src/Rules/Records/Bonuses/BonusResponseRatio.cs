namespace Vell.Rules;

/// <summary>The fractions that gave the extras of <see cref="Earnings"/>.</summary>
public sealed class BonusResponseRatio
{
    [JsonPropertyName("s")] public double Streak { get; set; }
    [JsonPropertyName("l")] public double League { get; set; }
    [JsonPropertyName("v")] public double Vip { get; set; }
    [JsonPropertyName("r")] public double Reference { get; set; }
}
