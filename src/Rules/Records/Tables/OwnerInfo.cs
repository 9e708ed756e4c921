/*
 * Identifies the creator with name, flag, level, VIP level and picture, under the same six short
 * keys that PlayerInfo uses for these values.
 */
namespace Vell.Rules;

/// <summary>The creator of a player-made table.</summary>
public sealed class OwnerInfo
{
    [JsonPropertyName("i")] public string UserId { get; set; } = "";
    [JsonPropertyName("n")] public string Username { get; set; } = "";
    [JsonPropertyName("f")] public string Flag { get; set; } = "";
    [JsonPropertyName("l")] public int Level { get; set; }
    [JsonPropertyName("v")] public int VipLevel { get; set; }
    [JsonPropertyName("p")] public string Picture { get; set; } = "";
}
