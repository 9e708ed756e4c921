namespace Vell.Client;

/// <summary>A row of a chat, public or private.</summary>
/// <param name="text">As it was typed; the key of a voice message; markup for a notice.</param>
public sealed class ChatEntry(MessageType type, string userId, string text, DateTime time)
{
    public MessageType Type => type;
    public string UserId => userId;
    public string Text => text;

    /// <summary>Local.</summary>
    public DateTime Time => time;

    public string Name { get; init; } = "";
    public string? Picture { get; init; }
    public int SitNo { get; init; } = -1;
    public string AudioLength { get; init; } = "";
    public ShowCardsInfo? ShowCards { get; init; }

    /// <summary>Stands across the list: a day, or a word on the conversation.</summary>
    public bool IsBanner { get; init; }

    /// <summary>Who and when are left out where the row before has told them.</summary>
    public bool HasHeader { get; set; } = true;

    public bool IsPrivate { get; init; }

    public bool PopsIn { get; set; }

    public bool IsMine => userId == Values.MyInfo.UserId;

    public static ChatEntry Banner(string markup) => new(MessageType.Text, "", markup, default) { IsBanner = true };

    public static ChatEntry Of(PublicMessage line) =>
        new(line.Type, line.UserId, line.Type == MessageType.Text ? line.CopyMessage : line.Message, line.dateTime)
        {
            Name = line.Username,
            Picture = line.pictureUrl,
            SitNo = line.SitNo,
            AudioLength = line.audioLength ?? "",
            ShowCards = line.ShowCards,
        };

    public static ChatEntry Of(Message message, string? picture)
    {
        var (length, text) = message.Type == MessageType.Audio ? ChatText.SplitVoice(message.Data) : ("", message.Data);
        var type = message.Type == MessageType.Audio ? MessageType.Audio : MessageType.Text;
        return new(type, message.UserId, text, Use.TimeToDateTime(message.CreatedDate))
        {
            AudioLength = length,
            Picture = picture,
            IsPrivate = true,
        };
    }

    /// <summary>In public a voice message or shown cards always leave the next row its header.</summary>
    public bool Continues(ChatEntry before) => !before.IsBanner && before.UserId == userId
        && (IsPrivate || before.Type == MessageType.Text)
        && before.Time.Ticks / TimeSpan.TicksPerMinute == time.Ticks / TimeSpan.TicksPerMinute;
}
