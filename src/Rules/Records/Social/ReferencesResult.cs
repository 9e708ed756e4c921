namespace Vell.Rules;

/// <summary>Who referred the player, and whom the player referred.</summary>
public sealed class ReferencesResult
{
    [JsonPropertyName("r")] public ReferencesDto? MyRefferer { get; set; }
    [JsonPropertyName("l")] public List<ReferencesDto> Referencess { get; set; } = [];
}
