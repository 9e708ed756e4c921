/*
 * Pairs the friend's id, name and picture with the new presence, which starts as an offline
 * PlayerOnline and not as null.
 */
namespace Vell.Rules;

/// <summary>A friend's presence changed.</summary>
public sealed class PlayerState
{
    [JsonPropertyName("u")] public string UserId { get; set; } = "";
    [JsonPropertyName("n")] public string Username { get; set; } = "";
    [JsonPropertyName("p")] public string Picture { get; set; } = "";
    [JsonPropertyName("s")] public PlayerOnline State { get; set; } = new();
}
