namespace Vell.Client;

/// <summary>What players give to each other and to the dealer.</summary>
public sealed class RoomGifts(Room room)
{
    /// <summary>What the player can pay gifts from: the seat, or the balance where the chips on the seat are no money.</summary>
    public long Purse => room.Info!.IsTournament ? Values.MyInfo.Chip : room.CurrentUserSitChip;

    /// <summary>How many gifts of the player's the table has seen.</summary>
    public int Given { get; private set; }

    /// <summary>Of a gift that the player does not want to see nothing changes, but the own are always booked.</summary>
    public void Gift(RoomGiftSendInfo gift)
    {
        var isSeen = Values.PlayerSettings.Emoji && !MuteList.PlayerIsMute(gift.UserId);
        var isOwn = gift.From == room.CurrentUserSitNo;
        if (isOwn) Given++;
        if (room.Info!.IsTournament) Values.MyInfo.Chip -= isOwn ? gift.Price : 0;
        else if (gift.Price > 0 && (isSeen || isOwn)) AddToSeat(gift.From, -gift.Price);
        if (!isSeen) return;
        var from = room.Sits[gift.From];
        foreach (var target in gift.Sits)
        {
            if (target == GiftTarget.Dealer) room.DealerTip.DealerGift.SetMove(from, gift);
            else if (room.Sits.ElementAtOrDefault(target) is { IsFree: false } to) to.RoomGiftItemObj.SetMove(from, gift);
        }
        room.PlaySound(Audio._audio.CardPackSend);
        if (from.Player is { } sender) room.Chat.Tell(MessageType.Gifts_Emoji, LineOf(gift), sender, gift.From);
    }

    public void SendChips(SendChips info)
    {
        if (info.From == room.CurrentUserSitNo) room.ProfileAction.ChipsTaken(info.To);
        AddToSeat(info.From, -info.Chip - info.Comission);
        AddToSeat(info.To, info.Chip);
        Throw(info.Chip, info.From, room.Sits[info.To]);
    }

    public void DealerTipped(DealerTipInfo info)
    {
        if (info.SitNo == room.CurrentUserSitNo) room.SetChip(info.SitInChip, info.ChipAmount);
        room.Sits[info.SitNo].SetSitChip(info.SitInChip);
        Throw(info.Tip, info.SitNo, room.DealerTip);
        room.DealerTip.ThankYou(room.Sits[info.SitNo].Player?.Name);
    }

    void AddToSeat(int sitNo, long amount)
    {
        room.BookSeat(sitNo, room.CurrentUserSitChip + amount);
        room.Sits[sitNo].IncrementSitChip(amount, true);
    }

    void Throw(long amount, int sitNo, Control to)
    {
        room.PlaySound(Audio._audio.tipSent);
        FlyingBet.Throw(room.Passing, amount, room.Sits[sitNo].Position, to.Position);
    }

    /// <summary>The key of the chat line, whose tokens it sets.</summary>
    string LineOf(RoomGiftSendInfo gift)
    {
        Localization.SetToken("giftPicture", $"<size=26><sprite name=\"{Use.RoomGiftSprite(gift.GiftType, gift.GiftId)}\"></size>");
        if (gift.Sits is not [var target]) return "Chat/GiftAll";
        var receiver = room.Sits.ElementAtOrDefault(target)?.Player;
        Localization.SetToken("giftReceiver", target == GiftTarget.Dealer
            ? $"<b>{Markup.Isolated(Localization.Text("DealerTip/Dealer"))}</b>"
            : TableChat.NameOf(receiver?.Id ?? "", receiver?.Name ?? "", target));
        return target == gift.From ? "Chat/GiftSelf" : "Chat/Gift";
    }
}
