/*
 * Delivers the player's settings, a token, the lobby's entries and a message count under
 * one-letter keys. Settings and LobbyItems start as empty objects, so a key left out yields
 * defaults instead of null.
 */
namespace Vell.Rules;

/// <summary>The game server's greeting.</summary>
public sealed class LoginOkInfo
{
    [JsonPropertyName("s")] public PlayerSettings Settings { get; set; } = new();
    [JsonPropertyName("t")] public string? Token { get; set; }
    [JsonPropertyName("l")] public List<GameMode> LobbyItems { get; set; } = [];
    [JsonPropertyName("c")] public long PrivateMessageCount { get; set; }
}
