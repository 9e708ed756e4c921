namespace Vell.Rules;

/// <summary>An item that a player can show on the profile.</summary>
public sealed class ItemModel
{
    [JsonPropertyName("i")] public int Id { get; set; }
    [JsonPropertyName("n")] public string Name { get; set; } = "";
    [JsonPropertyName("f")] public string File { get; set; } = "";
    [JsonPropertyName("e")] public bool IsEnable { get; set; }
}
