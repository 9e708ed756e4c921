namespace Vell.Rules;

/// <summary>The seeds of the hand just played.</summary>
public sealed class SeedInfo
{
    [JsonPropertyName("r")] public string[] RoomSeed { get; set; } = [];
    [JsonPropertyName("c")] public List<SeedClient> ClientSeed { get; set; } = [];
    [JsonPropertyName("s")] public int[] SortedSits { get; set; } = [];
}
