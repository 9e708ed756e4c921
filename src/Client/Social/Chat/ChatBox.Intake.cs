namespace Vell.Client;

// Messages arrive here also while no box exists: public ones are kept, private ones only counted.
public sealed partial class ChatBox
{
    /// <summary>The words that are not shown.</summary>
    public static HashSet<string> BlackList { get; } = [];

    /// <summary>All that was said since the player came to this table, or to the lobby.</summary>
    public static List<PublicMessage> PublicMessages { get; } = [];

    public static FloodProtection floodProtection { get; internal set; } = new();

    public static ChatBox? Instance => Viewers.IsNull(ViewerType.ChatBox) ? null : Viewers.ChatBox;

    /// <summary>Whether the table's chat is in sight.</summary>
    public static bool IsShowing => Instance?.ChatVAV.IsShown == true;

    public static bool IsTalkingTo(string userId) => Instance is { IsShown: true } box && box.Partner?.UserId == userId;

    public static bool WantsBubble(SendMessageRequestTo message) =>
        Values.PlayerSettings.ChatBubble && !message.isMine && !MuteList.PlayerIsMute(message.FromId) && !IsTalkingTo(message.FromId);

    public static void NewPublicMessage(PublicMessage line)
    {
        PublicMessages.Add(line);
        Instance?.ChatVAV.NewMessage(line);
        if (!line.IsSpoken()) return;
        Instance?.ChannelVAV.ShowPublicLine();
        if (line.IsMine)
        {
            Instance?.Input.ChatCooldown();
            Audio.PlayOneShot(General.Audio_ChatBuble); // at a table one with the bubble's own
        }
        else if (!IsShowing && !MuteList.PlayerIsMute(line.UserId)) Values.ChatPublicUnread++;
    }

    public static void NewPrivateMessage(SendMessageRequestTo message)
    {
        var partnerId = message.isMine ? message.ToId : message.FromId;
        var isInSight = IsTalkingTo(partnerId);
        var countAsUnread = !message.isMine && !isInSight;
        if (countAsUnread) Values.ChatPrivateUnread++;
        if (Instance is not { } box) return;

        if (message.isMine) box.Input.ChatCooldown();
        else if (isInSight) Api.Chat.ReadMessage(partnerId);
        if (isInSight)
        {
            Audio.PlayOneShot(General.Audio_ChatBuble);
            box.PrivateChatVAV.NewMessage(message);
        }
        box.ChannelVAV.NewMessage(message, countAsUnread, box.Known(partnerId));
    }

    ChatPartner? Known(string userId) => PrivateChatVAV.Partner.UserId == userId ? PrivateChatVAV.Partner : ChatFriendsVAV.PartnerOf(userId);
}
