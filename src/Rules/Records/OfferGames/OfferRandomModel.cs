namespace Vell.Rules;

/// <summary>The boxes of a pick offer after a pick, and the player's event points.</summary>
public sealed class OfferRandomModel
{
    [JsonPropertyName("x")] public List<KeyValue<OfferRandomWinType, SideProduct>> Model { get; set; } = [];
    [JsonPropertyName("p")] public long Point { get; set; }
}
