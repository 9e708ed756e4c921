/*
 * Carries what a list row needs about a player: identity, chips, level, presence and the flags
 * that tell what was already done or is possible.
 */
namespace Vell.Rules;

/// <summary>An entry of the lists of friends and of recent, liked and blocked players.</summary>
public sealed class PlayerFriend
{
    [JsonPropertyName("i")] public string UserId { get; set; } = "";
    [JsonPropertyName("n")] public string Username { get; set; } = "";
    [JsonPropertyName("c")] public long ChipAmount { get; set; }
    [JsonPropertyName("l")] public int Level { get; set; }
    [JsonPropertyName("p")] public string PictureUrl { get; set; } = "";
    [JsonPropertyName("f")] public string Flag { get; set; } = "";
    /// <summary>
    /// Starts as an empty PlayerOnline instead of null, so without the key StatusFrom still works
    /// and returns Offline, because IsOnline is false.
    /// </summary>
    [JsonPropertyName("o")] public PlayerOnline PlayerOnline { get; set; } = new();
    [JsonPropertyName("g")] public bool IsGiftSent { get; set; }
    [JsonPropertyName("li")] public int LeagueId { get; set; }
    [JsonPropertyName("lk")] public bool IsLiked { get; set; }
    [JsonPropertyName("ig")] public bool IsGameInvitable { get; set; }

    /// <summary>
    /// Has no short key, unlike the members above, so it keeps its own name in JSON.
    /// </summary>
    public bool GameInviteSent { get; set; }
}
