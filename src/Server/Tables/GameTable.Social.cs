/*
 * Moves a seated player's chips beside the hand: tips to the dealer, chips to another seat and
 * gifts. Each action makes its checks before it takes any chips, so a refused one changes nothing.
 * Afterwards it tells the visitors and, where chips moved, has the dealer renew the offer of the
 * seats concerned, since their stacks are no longer the same. Tips and chip sends are barred in
 * tournaments.
 */
namespace Vell.Server;

sealed partial class GameTable
{
    /// <summary>
    /// One entry for each send, by direction: sends from one player to another do not count against
    /// sends the other way. The limit applies until ForgetChipSends empties the list.
    /// </summary>
    readonly List<(Account From, Account To)> _chipSends = [];

    public void ForgetChipSends() => _chipSends.Clear();

    public void TipDealer(TableSeat seat)
    {
        if (Tournament is not null || !seat.CanSpend(Info.SmallBlind)) return;
        seat.Receive(-Info.SmallBlind);
        Push("DealerTip", new DealerTipInfo { SitNo = seat.SitNo, Tip = Info.SmallBlind, SitInChip = seat.Chips, ChipAmount = seat.Balance });
        Dealer.Reoffer(seat);
    }

    public void SendChips(TableSeat from, int toSitNo)
    {
        // The sender pays both, the receiver gets only the chips: with 100 chips and a fee of 5,
        // one loses 105 and the other gains 100.
        var (chips, commission) = (Info.SmallBlind, HouseRules.ChipSendFee(Info.SmallBlind));
        if (Tournament is not null || SeatAt(toSitNo) is not { } to || to == from) return;
        if (to.InHand is { IsAllIn: true } || !to.Account.Settings.AllowChipReceive) return;
        if (_world.Blocks.Stops(to.Account, from.Account, BlockType.ChipSend)) return;
        if (!from.CanSpend(chips + commission) || _chipSends.Count(send => send == (from.Account, to.Account)) >= HouseRules.ChipSendsPerHand) return;
        _chipSends.Add((from.Account, to.Account));
        from.Receive(-chips - commission);
        to.Receive(chips);
        _world.Transfers.Note(from.Account, to.Account, chips, commission);
        Push("SendChips", new SendChips { From = from.SitNo, To = to.SitNo, Chip = chips, Comission = commission });
        // Only after both bookings, so that each balance told is final.
        foreach (var seat in (TableSeat[])[from, to])
        {
            Push("PlayerUpdateChip", new PlayerUpdateChipInfo { UserId = seat.Account.Id, ChipAmount = seat.Balance });
            Dealer.Reoffer(seat);
        }
        Bots.React(to, BotChat.Thanks);
    }

    public bool SendGift(TableSeat from, RoomGiftType type, int giftId, int target)
    {
        if (_world.Catalogues.Emojis.FirstOrDefault(emoji => emoji.Id == giftId && emoji.Type == type && emoji.IsEnable) is not { } gift) return false;
        var mustOwn = type == RoomGiftType.Event || gift.ShowType == EmojiShowType.Collectable;
        if (mustOwn && !from.Account.Info.EmojiList.Exists(owned => owned.Id == giftId)) return false;
        // A gift for everyone includes the sender's own seat, which is paid for too. A number that
        // is neither a special target nor a taken seat leaves no targets, and the gift is refused
        // below.
        int[] targets = target == GiftTarget.Everyone ? [.. Seats.Select(seat => seat.SitNo)]
            : target == GiftTarget.Dealer || SeatAt(target) is not null ? [target] : [];
        // Blocked seats drop out before the price is set: at a cost of 50, six seats with one
        // blocked come to 250.
        targets = Array.FindAll(targets, sitNo => SeatAt(sitNo) is not { } seat || !_world.Blocks.Stops(seat.Account, from.Account, BlockType.Emoji));
        var price = gift.Cost * targets.Length;
        if (targets.Length == 0 || (price > 0 && !from.CanSpend(price))) return false;

        Involve();
        from.Receive(-price);
        Push("Gift", new RoomGiftSendInfo { From = from.SitNo, UserId = from.Account.Id, GiftType = type, GiftId = giftId, Sits = targets, Price = price });
        if (price > 0) Dealer.Reoffer(from);
        if (SeatAt(target) is { } to && to != from) Bots.React(to, BotChat.Thanks);
        return true;
    }
}
