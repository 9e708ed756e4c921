namespace Vell.Client;

// What players say and give to each other, and what the table tells them.
public partial class Room
{
    public void PubMsg(PublicMessage line)
    {
        if (MuteList.PlayerIsMute(line.UserId)) return;
        if (Players.Find(line.UserId) is { } sender) line.pictureUrl = sender.Picture;
        var voice = line.Type == MessageType.Audio ? "<sprite name=audioblack> " + line.audioLength : null;
        Chat.Say(line, voice ?? Markup.Literal(line.CopyMessage));
        if (Values.PlayerSettings.ChatBubble) Sits.ElementAtOrDefault(line.SitNo)?.Msg.Set(voice ?? line.SitMsg);
    }

    public void Gift(RoomGiftSendInfo gift)
    {
        if (gift.Price > 0) AddToSeat(gift.From, -gift.Price);
        if (!Values.PlayerSettings.Emoji || MuteList.PlayerIsMute(gift.UserId)) return;
        foreach (var sitNo in gift.Sits) Sits.ElementAtOrDefault(sitNo)?.ShowGift(gift.GiftType, gift.GiftId, PlaceOf(gift.From).Sit);
    }

    public void SendChips(SendChips info)
    {
        AddToSeat(info.From, -info.Chip - info.Comission);
        AddToSeat(info.To, info.Chip);
        ThrowTip(info.Chip, info.From, PlaceOf(info.To).Sit);
    }

    public void DealerTipped(DealerTipInfo info)
    {
        if (info.SitNo == CurrentUserSitNo) SetChip(info.SitInChip, info.ChipAmount);
        Sits[info.SitNo].SetSitChip(info.SitInChip, false);
        ThrowTip(info.Tip, info.SitNo, TableLayout.DealSpot);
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

    /// <summary>Chips that come or go beside the hand.</summary>
    void AddToSeat(int sitNo, long amount)
    {
        BookSeat(sitNo, CurrentUserSitChip + amount);
        Sits[sitNo].IncrementSitChip(amount, true);
    }

    void ThrowTip(long amount, int from, Point to)
    {
        PlaySound(Audio._audio.tipSent);
        FlyingBet.Throw(Passing, amount, PlaceOf(from).Sit, to, 0);
    }
}
