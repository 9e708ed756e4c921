/*
 * Pairs the claimed levels, which RushClaimed.Reward turns into credits, with a pass that may be
 * null.
 */
namespace Vell.Rules;

public sealed class RushClaim
{
    [JsonPropertyName("r")] public RushInfo? Rush { get; set; }
    [JsonPropertyName("c")] public List<RushClaimed> Claimed { get; set; } = [];
}
