/*
 * Travels as the untyped O of an OfferScheduleResult when the offer is dynamic. The short JSON
 * keys are the contract, so a property can be renamed but its key cannot.
 */
namespace Vell.Rules;

/// <summary>Where a dynamic offer is shown, and with which pictures.</summary>
public sealed class DynamicOfferBonusResponse
{
    [JsonPropertyName("i")] public string Id { get; set; } = "";
    [JsonPropertyName("s")] public string StoreImage { get; set; } = "";
    [JsonPropertyName("l")] public string LobbyImage { get; set; } = "";
    [JsonPropertyName("c")] public bool IsCollectable { get; set; }
    [JsonPropertyName("b")] public bool IsLobby { get; set; }
    /// <summary>
    /// The key is t because s already belongs to StoreImage.
    /// </summary>
    [JsonPropertyName("t")] public bool IsStore { get; set; }
    [JsonPropertyName("a")] public OfferShowArea[] ShowArea { get; set; } = [];
}
