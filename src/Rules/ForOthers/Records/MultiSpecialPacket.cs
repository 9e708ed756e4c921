/*
 * Carries an expiry and ratios; an "r" in the JSON replaces all five defaults.
 */
namespace Vell.Rules;

public sealed class MultiSpecialPacket
{
    [JsonPropertyName("e")] public long Expire { get; set; }
    [JsonPropertyName("r")] public double[] Ratio { get; set; } = [1.02, 1.19, 1.36, 2.04, 2.89];
}
