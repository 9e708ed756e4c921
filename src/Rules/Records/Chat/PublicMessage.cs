namespace Vell.Rules;

/// <summary>A line of the lobby's or a table's chat.</summary>
public sealed class PublicMessage
{
    /// <summary>-1 when the sender has no seat.</summary>
    [JsonPropertyName("s")] public int SitNo { get; set; }

    [JsonPropertyName("i")] public string UserId { get; set; } = "";
    [JsonPropertyName("n")] public string Username { get; set; } = "";
    [JsonPropertyName("t")] public MessageType Type { get; set; }

    /// <summary>A voice line arrives as its length, ":" and the clip's key.</summary>
    [JsonPropertyName("m")] public string Message { get; set; } = "";

    /// <summary>The text of the bubble at the seat.</summary>
    [JsonPropertyName("sm")] public string SitMsg { get; set; } = "";

    [JsonPropertyName("c")] public string CopyMessage { get; set; } = "";

    public bool HasPendingVisualSizeChange { get; set; } = true;
    public bool AnimationFinished { get; set; }

    /// <summary>The text is nothing but emoji.</summary>
    public bool IsOnlyUniCode { get; set; }

    public DateTime dateTime { get; set; }
    public string? pictureUrl { get; set; }
    public string? audioLength { get; set; }
    public RoomGiftSendInfo? gift { get; set; }
    public ShowCardsInfo? ShowCards { get; set; }

    /// <summary>Whether a player typed or spoke it.</summary>
    public bool IsSpoken() => Type is MessageType.Text or MessageType.Audio;

    /// <summary>Whether the line passes the chat filter, whose flags hide: coming and going, sitting and standing, shown cards, gifts.</summary>
    public bool IsEnable(IReadOnlyList<bool> filter) => Type switch
    {
        MessageType.Room_In_Out => !filter[0],
        MessageType.Sit_In_Out => !filter[1],
        MessageType.ShowCards => !filter[2],
        MessageType.Gifts_Emoji => !filter[3],
        _ => true,
    };
}
