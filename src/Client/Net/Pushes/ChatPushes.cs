/*
 * Prepares incoming chat messages and bans, then passes them to the table and the chat box. The
 * same message object goes to each receiver in turn, so its fields must be complete before the
 * first one gets it.
 */
namespace Vell.Client;

/// <summary>Chat lines arrive. A public line's <c>Message</c> and <c>SitMsg</c> leave here as safe markup, <c>CopyMessage</c> as it was typed.</summary>
static class ChatPushes
{
    const int LargestAtSeat = 70;

    public static event Action<SendMessageRequestTo>? PrivateArrived;

    public static void Public(PublicMessage line)
    {
        // Copied first, because SplitVoice and Dress overwrite Message.
        line.CopyMessage = line.Message;
        line.dateTime = Clock.UtcNow.ToLocalTime();
        if (line.Type == MessageType.Audio) (line.audioLength, line.Message) = ChatText.SplitVoice(line.Message);
        Dress(line, line.Message);

        Values.Scripts.Room?.PubMsg(line);
        ChatBox.NewPublicMessage(line);
    }

    public static void Private(SendMessageRequestTo message)
    {
        message.CopyMessage = message.Data;
        message.createdDate = Use.GetTime;
        if (message.Type == MessageType.Audio) (message.audioLength, message.Data) = ChatText.SplitVoice(message.Data);

        PrivateArrived?.Invoke(message);
        ChatBox.NewPrivateMessage(message);
    }

    public static void Banned(ChatBannedInfo ban)
    {
        // The player's own ban counts even with no table open.
        if (ban.UserId == Values.MyInfo.UserId) VellEventHandler.SetStartChatBanned(ban.ExpireTime, ban.Gold);
        if (Values.Scripts.Room is not null) VellEventHandler.SetRoomChatBanned(ban);
    }

    static void Dress(PublicMessage line, string text)
    {
        var literal = line.SitMsg = Markup.Literal(text);

        // A voice line's text is the key of its clip.
        if (line.Type == MessageType.Audio) return;
        line.Message = literal;
        if (ChatText.EmojiSize(text) is not { } size) return;

        line.IsOnlyUniCode = true;
        line.Message = $"<size={size}>{literal}</size>";
        // An emoji size of 100 stays 100 in Message but becomes 70 here; 50 stays 50 in both.
        line.SitMsg = $"<size={Math.Min(size, LargestAtSeat)}>{literal}</size>";
    }
}
