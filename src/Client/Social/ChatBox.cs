/*
 * Collects public messages in a static list and raises the unread counts of both chats; a private
 * message is only counted here, not stored.
 */
namespace Vell.Client;

/// <summary>The public and the private chat.</summary>
public sealed class ChatBox
{
    /// <summary>The words that are not shown.</summary>
    public static HashSet<string> BlackList { get; } = [];

    public static List<PublicMessage> PublicMessages { get; } = [];

    public static void NewPublicMessage(PublicMessage message)
    {
        PublicMessages.Add(message);
        // The player's own messages and the extra ones are stored too, but leave the count as it
        // is.
        if (message.UserId != Values.MyInfo.UserId && !message.IsExtra()) Values.ChatPublicUnread++;
    }

    public static void NewPrivateMessage(SendMessageRequestTo message)
    {
        if (message.FromId != Values.MyInfo.UserId) Values.ChatPrivateUnread++;
    }

    public void ClearChat() => PublicMessages.Clear();
}
