/*
 * Holds the player shown with a PlayerRequest; the texts start empty, so a key left out of the
 * JSON gives no null.
 */
namespace Vell.Rules;

public sealed class PlayerRequestUser
{
    [JsonPropertyName("u")] public string UserId { get; set; } = "";
    [JsonPropertyName("n")] public string Username { get; set; } = "";
    [JsonPropertyName("p")] public string Picture { get; set; } = "";
    [JsonPropertyName("f")] public string Flag { get; set; } = "";
    [JsonPropertyName("l")] public int Level { get; set; }
}
