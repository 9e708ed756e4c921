namespace Vell.Rules;

/// <summary>Switches the presence messages of one list on or off.</summary>
public sealed class SubPlayer
{
    [JsonPropertyName("t")] public SubPlayerType Type { get; set; }
    [JsonPropertyName("e")] public bool Enable { get; set; }
}
