namespace Vell.Rules;

public sealed class DealHolesInfo
{
    [JsonPropertyName("s")] public int SitNo { get; set; }

    /// <summary>The receiver's own cards, comma-separated.</summary>
    [JsonPropertyName("c")] public string Cards { get; set; } = "";

    /// <summary>The seats in dealing order; -1 is the dealer.</summary>
    [JsonPropertyName("l")] public List<int> Sits { get; set; } = [];

    [JsonPropertyName("rs")] public string[] RoomSeedHash { get; set; } = [];
    [JsonPropertyName("cs")] public string[] ClientSeed { get; set; } = [];
}
