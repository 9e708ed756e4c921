namespace Vell.Client;

// What players say and give to each other, and what the table tells them.
public partial class Room
{
    public void PubMsg(PublicMessage line)
    {
        if (MuteList.PlayerIsMute(line.UserId)) return;
        if (Players.Find(line.UserId) is { } sender) line.pictureUrl = sender.Picture;
        Chat.Say(line);
        if (!Values.PlayerSettings.ChatBubble) return;
        if (Sits.ElementAtOrDefault(line.SitNo) is { } sit) sit.Msg.Set(line.Type == MessageType.Audio ? ChatLine.Words(line) : line.SitMsg);
        else if (!ChatBox.IsShowing) ChatPubMsgController.SetText(ChatLine.Words(line), line.UserId, line.Username);
    }

    public void PubMsgPrivate(SendMessageRequestTo message)
    {
        if (ChatBox.WantsBubble(message)) PrivateBubble.Show(message);
    }

    /// <summary>Opens the gifts. One that is pressed goes to this seat, or without one to the viewer's own.</summary>
    public void OpenEmojies(int? sitNo = null)
    {
        if (CurrentUserIsSit && Values.PlayerSettings.Emoji) Viewers.RoomGiftSender.Show(this, sitNo ?? CurrentUserSitNo);
    }

    public void HandsMissed(HandsMissed info)
    {
        Localization.SetToken("missedHands", $"{info.Missed}/{info.Hands}");
        PlaySound(Audio._audio.MissedHand);
        Viewers.GenericText.Show(Localization.Text(info.Missed < info.Hands ? "Notification/FriendState/HandMissed" : "Room/MissedTooMany"));
    }

    void ChatBan(string userId, long expiry)
    {
        SitOf(userId)?.ChatBan(expiry);
        Players.Change(userId, listed => listed.ChatBannedTimeLeft = expiry);
        if (expiry != 0 && Players.Find(userId) is { } player) Chat.Tell(MessageType.ChatBanned, "Chat/ChatBanned", player);
    }
}
