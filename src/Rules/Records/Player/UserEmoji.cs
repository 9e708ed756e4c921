namespace Vell.Rules;

/// <summary>An emoji that the player owns.</summary>
public sealed class UserEmoji
{
    [JsonPropertyName("i")] public int Id { get; set; }
    [JsonPropertyName("n")] public bool IsNew { get; set; }
}
