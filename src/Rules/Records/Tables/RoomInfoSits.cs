/*
 * Carries one seated player of a table listing under short JSON keys; the texts start non-null,
 * with "-" for a flag not given.
 */
namespace Vell.Rules;

/// <summary>A player seated at a listed table.</summary>
public sealed class RoomInfoSits
{
    [JsonPropertyName("n")] public string Name { get; set; } = "";
    [JsonPropertyName("f")] public string Flag { get; set; } = "-";
    [JsonPropertyName("c")] public long Chip { get; set; }
    [JsonPropertyName("p")] public string Picture { get; set; } = "";
    [JsonPropertyName("u")] public string UserId { get; set; } = "";
}
