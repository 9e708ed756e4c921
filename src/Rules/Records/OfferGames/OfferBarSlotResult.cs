/*
 * Reports success together with the player's bar slot state, which may be null.
 */
namespace Vell.Rules;

public sealed class OfferBarSlotResult
{
    [JsonPropertyName("m")] public BarSlotUserOffer? Model { get; set; }
    [JsonPropertyName("s")] public bool Success { get; set; }
}
