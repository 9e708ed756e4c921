/*
 * Carries one entry of a conversation list: the other player's identity and presence, beside a
 * preview of the last message and the unread count. UserId is the other player and SendUserId the
 * last sender, so the two match only when the other player wrote last.
 */
namespace Vell.Rules;

/// <summary>A private conversation, described by the other player and the last message.</summary>
public sealed class ChannelListReponse
{
    [JsonPropertyName("i")] public string Id { get; set; } = "";
    [JsonPropertyName("u")] public long UpdatedDate { get; set; }
    [JsonPropertyName("m")] public string Message { get; set; } = "";
    [JsonPropertyName("f")] public string Flag { get; set; } = "";
    [JsonPropertyName("uid")] public string UserId { get; set; } = "";

    /// <summary>Who sent the last message.</summary>
    [JsonPropertyName("sid")] public string SendUserId { get; set; } = "";

    [JsonPropertyName("un")] public string Username { get; set; } = "";
    [JsonPropertyName("p")] public string Picture { get; set; } = "";
    [JsonPropertyName("o")] public bool IsOnline { get; set; }

    /// <summary>Unread messages.</summary>
    [JsonPropertyName("b")] public long Badge { get; set; }

    [JsonPropertyName("l")] public long LastOnline { get; set; }
    [JsonPropertyName("t")] public MessageType Type { get; set; }

    /// <summary>
    /// Null until set; like the flag below, it has no short JSON name.
    /// </summary>
    public string? lastMessageAudioLength { get; set; }
    public bool isAddedToRemovalList { get; set; }
}
