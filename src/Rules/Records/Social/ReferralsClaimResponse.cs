/*
 * Answers the claim of a referral code; Error and RefPlayer can be null, so look at Success before
 * using the rest.
 */
namespace Vell.Rules;

public sealed class ReferralsClaimResponse
{
    /// <summary>Not 0 when the code was accepted.</summary>
    [JsonPropertyName("s")] public int Success { get; set; }

    [JsonPropertyName("e")] public string? Error { get; set; }
    [JsonPropertyName("r")] public long Reward { get; set; }
    [JsonPropertyName("p")] public ReferencesDto? RefPlayer { get; set; }
}
