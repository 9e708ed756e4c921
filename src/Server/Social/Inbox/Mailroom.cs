/*
 * Keeps each player's uncollected chips in a Mailbox and pays them out when the client asks.
 * Letters come in through Put, Send and the two methods for winnings, which all end in Leave;
 * video offers come through OfferVideo and lie apart, one per kind. Collecting runs through Accept
 * or PayVideo, which take the entry out before the cashier pays, so a repeated request finds
 * nothing. Listing, state and accepting reach the box through MailboxOf, which first brings the
 * day's gift count up to date.
 */
using static Vell.Rules.PlayerRequestType;

namespace Vell.Server;

/// <summary>The inbox: gifts, prizes and the bonuses for videos wait here until the player collects them, each once.</summary>
sealed class Mailroom(World world) : Feature
{
    /// <summary>
    /// Counted per type within one mailbox, so a flood of gifts cannot push out prizes.
    /// </summary>
    const int MostOfAKind = 100;

    public override IEnumerable<Operation> Operations =>
    [
        Operation.Query("GET /friend/Requests", call => Rows(call.Account)),
        Accepting("GET /bonus/AcceptGift/*", type => type == Gift),
        Accepting("GET /bonus/AcceptPurchasedGift/*", type => type == ChipGift),
        Accepting("GET /bonus/AcceptVellGift/*", type => type != ChipGift),
        Operation.Refusable("GET /bonus/AcceptGiftAll", call => Accept(call.Account, letter => letter.Type == Gift), Pending),
        Watching("POST /bonus/DailyVideo", DailyVideo),
        Watching("POST /bonus/VideoTicket", TicketVideo),
        Watching("POST /bonus/VideoExchange", ExchangeVideo),
        Watching("POST /bonus/VideoLevelUp", LevelUpVideo),
    ];

    public override void AddToState(Account account, BonusStateResponse state)
    {
        // Goes through MailboxOf, so a new day shows no gifts collected even before the first one
        // is accepted.
        var box = MailboxOf(account);
        state.GiftCollected = box.GiftsCollected;
        state.GiftsCount = box.Letters.Count(letter => letter.Type == Gift);
        state.BonusCount = box.Letters.Count - state.GiftsCount; // the client counts the videos beside them
        state.DailyVideo = box.Videos.GetValueOrDefault(DailyVideo);
        state.TicketVideo = box.Videos.GetValueOrDefault(TicketVideo);
        state.ExchangeVideo = box.Videos.GetValueOrDefault(ExchangeVideo);
        state.LevelUpVideo = box.Videos.GetValueOrDefault(LevelUpVideo);
    }

    /// <summary>Leaves chips to be collected, and gives the row's id. One of the townsfolk takes them at once.</summary>
    /// <param name="index">The league reached, or the place in a play-off.</param>
    public string Put(Account account, PlayerRequestType type, long chips, int index = 0, Account? from = null)
    {
        // Noted before any chips move, and also when one of the townsfolk receives them, so the
        // giver has a record though no letter is left.
        if (type == ChipGift && from is not null) world.Transfers.Note(from, account, chips);
        return Leave(account, type, chips, index, from?.Id);
    }

    /// <summary>What was won at a <see cref="HouseDesk"/>. It is not raised like a present.</summary>
    public string PutWinnings(Account account, string desk, long chips) => Leave(account, VellGift, chips, HouseRules.WinningsIndex, desk);

    string Leave(Account account, PlayerRequestType type, long chips, int index, string? senderId)
    {
        // Zero is let through; a negative amount throws before Leave pays or stores anything.
        ArgumentOutOfRangeException.ThrowIfNegative(chips);
        if (account.IsBot)
        {
            world.Cashier.Pay(account, chips);
            return "";
        }
        var letters = account.State<Mailbox>().Letters;
        letters.Add(new(Use.NewGuid, type, chips, index, senderId));
        // The new letter is already in the list, so this matches at 101 of its type. The oldest
        // then goes, and unless it is a friend's gift its chips move into the next oldest: prizes
        // of 500 and 300 become one of 800 under the second one's id. With that many letters
        // neither of the two is the new one, which still ends the list.
        if (letters.FindAll(letter => letter.Type == type) is { Count: > MostOfAKind } and [var oldest, var next, ..])
        {
            // Friends' gifts lapse; a prize never does.
            if (type != Gift) letters[letters.IndexOf(next)] = next with { Chips = next.Chips + oldest.Chips };
            letters.Remove(oldest);
        }
        return letters[^1].Id;
    }

    /// <summary>Like <see cref="Put"/>, and tells a player who is online, whose client then collects it.</summary>
    public void Send(Account account, PlayerRequestType type, long chips, int index = 0, Account? from = null) =>
        account.Push("ChipReceive", new ChipSended
        {
            Type = type,
            RequestId = Put(account, type, chips, index, from),
            SenderId = from?.Id ?? "",
            Username = from?.Info.Username ?? "",
            Picture = from?.Info.PictureUrl ?? "",
            ReceiveId = account.Id,
            Chip = chips,
        });

    /// <summary>
    /// The letter is stored while the notice is being built, so its id can be collected as soon as
    /// the client hears of it.
    /// </summary>
    public void SendWinnings(Account account, string desk, long chips) => account.Push("ChipReceive", new ChipSended
    {
        Type = VellGift,
        RequestId = PutWinnings(account, desk, chips),
        SenderId = desk,
        ReceiveId = account.Id,
        Chip = chips,
    });

    /// <summary>Takes the place of an earlier offer of this kind.</summary>
    public void OfferVideo(Account account, PlayerRequestType kind, long chips)
    {
        // Zero or less withdraws a waiting offer instead of storing an empty one.
        var videos = account.State<Mailbox>().Videos;
        if (chips > 0) videos[kind] = chips;
        else videos.Remove(kind);
    }

    static AcceptGiftResponse Pending(WebCall call) => new() { State = AcceptGiftState.PendingTransaction };

    /// <summary>
    /// Both id and type must match: a letter asked for on the wrong route is answered as
    /// nonexistent and stays in the box.
    /// </summary>
    Operation Accepting(string route, Predicate<PlayerRequestType> isOfItsKind) =>
        Operation.Refusable(route, call => Accept(call.Account, letter => letter.Id == call[0] && isOfItsKind(letter.Type)), Pending);

    Operation Watching(string route, PlayerRequestType kind) =>
        Operation.Refusable(route, call => PayVideo(call.Account, kind), _ => new BonusResponse());

    Mailbox MailboxOf(Account account)
    {
        world.Get<Neighbours>().CatchUp(account);
        var box = account.State<Mailbox>();
        // With Day 10 and 5 gifts collected, day 11 makes this (11, 0); within the same day the
        // count stands.
        if (box.Day < world.Gifts.Today) (box.Day, box.GiftsCollected) = (world.Gifts.Today, 0);
        return box;
    }

    /// <summary>
    /// Winnings carry a desk where other letters carry an account id, so it is passed on as it is
    /// and not looked up.
    /// </summary>
    List<PlayerRequest> Rows(Account account) => MailboxOf(account).Letters.ConvertAll(letter => new PlayerRequest
    {
        Id = letter.Id,
        Type = letter.Type,
        Chip = letter.Chips,
        Index = letter.Index,
        User = letter.Index == HouseRules.WinningsIndex
            ? new() { UserId = letter.SenderId ?? "" }
            : world.Accounts.Find(letter.SenderId)?.AsSender(),
    });

    AcceptGiftResponse Accept(Account account, Predicate<Mailbox.Letter> isMeant)
    {
        var box = MailboxOf(account);
        var meant = box.Letters.FindAll(isMeant);
        if (meant.Count == 0) return new() { State = AcceptGiftState.GiftNotExist };
        // The first letter speaks for all: callers ask for one id or for gifts alone, so types are
        // never mixed here.
        if (meant[0].Type == Gift)
        {
            // With a limit of 20 and 18 collected, 2 are allowed: of five waiting gifts the two
            // oldest are taken and three stay.
            var allowed = account.Info.Benefit(world.Settings).League.GiftLimit - box.GiftsCollected;
            if (allowed <= 0) return new() { State = AcceptGiftState.DailyLimit };
            meant = [.. meant.Take(allowed)];
            box.GiftsCollected += meant.Count;
        }
        box.Letters.RemoveAll(meant.Contains);
        var accepted = meant.ConvertAll(letter => new AcceptGift { RequestId = letter.Id, Earnings = EarningsOf(account, letter) });
        world.Cashier.Pay(account, accepted.Sum(gift => gift.Earnings.GrantedReward));
        return new() { State = AcceptGiftState.Success, AcceptGifts = accepted };
    }

    /// <summary>The booster and the VIP level add to gifts of friends and of the house. A prize is what it is.</summary>
    Earnings EarningsOf(Account account, Mailbox.Letter letter)
    {
        // Winnings are VellGift letters too, so only their index keeps them from being raised.
        if (letter.Type is not (Gift or VellGift) || letter.Index == HouseRules.WinningsIndex)
            return Earnings.Plain(letter.Chips);
        var reward = letter.Chips * world.Get<Boosters>().Factor(account, BoostType.Gift);
        var share = account.Info.Benefit(world.Settings).Vip.Gift;
        // The share is taken from the boosted reward and cut to whole chips: 1,000 chips, a factor
        // of 2 and a share of 0.25 give 2,000 plus 500, so 2,500 are granted.
        var vipBonus = (long)(reward * share);
        return new() { Reward = reward, VipBonus = vipBonus, GrantedReward = reward + vipBonus, Ratios = { Vip = share } };
    }

    BonusResponse PayVideo(Account account, PlayerRequestType kind)
    {
        // Remove hands over the amount and ends the offer in one step. Without an offer nobody is
        // paid and no feature is told.
        if (!account.State<Mailbox>().Videos.Remove(kind, out var chips)) return new();
        world.Cashier.Pay(account, chips);
        world.Features.Tell(feature => feature.VideoWatched(account));
        return new() { Success = 1, Chip = chips };
    }
}
