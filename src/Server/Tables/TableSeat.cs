namespace Vell.Server;

/// <summary>
/// A taken seat and its chips. The account keeps the player's whole balance, these chips included, and hears of a hand as soon as it is decided:
/// if the server crashes before that, that hand never happened.
/// </summary>
sealed class TableSeat(World world, int sitNo, Account account, long buyIn, bool isTournament)
{
    long _chips = buyIn;

    // A bot sits at many tables at once, so it plays from a purse of its own at each.
    long _botPurse = Math.Max(account.Info.Chip, 4 * buyIn);

    public int SitNo => sitNo;
    public Account Account => account;
    public long BuyIn { get; } = buyIn;
    public Temper? Temper { get; init; }

    /// <summary>The seat's part in the running hand; null while it waits for the next one.</summary>
    public HandSeat? InHand { get; private set; }

    public long Chips
    {
        get => InHand?.Stack ?? _chips;
        set
        {
            if (InHand is null) _chips = value;
            else InHand.Stack = value;
        }
    }

    /// <summary>At a dealer table: the chips that must stay for the call.</summary>
    public long Held { get; set; }

    public long ChipsAtDeal { get; private set; }

    /// <summary>The part of the account's balance that is tied to this seat.</summary>
    public long Reserved { get; private set; } = buyIn;

    /// <summary>The whole balance as the table shows it: without what lies in the pot.</summary>
    public long Balance => Owned + (isTournament ? 0 : Chips - Reserved);

    /// <summary>Hands in a row in which the player let the time run out.</summary>
    public int MissedHands { get; set; }

    /// <summary>What everybody at the table can tell: in how many of the recent hands the player raised.</summary>
    public double RaiseRate { get; set; }

    public bool LeavesAfterHand { get; set; }

    /// <summary>Gives up the seat of a player who stays away.</summary>
    public IDisposable? Absence { get; set; }

    long Owned => account.IsBot ? _botPurse : account.Info.Chip;

    public HandSeat JoinHand() => InHand = new(sitNo, ChipsAtDeal = Chips);

    public void LeaveHand() => (_chips, InHand) = (Chips, null);

    /// <summary>Writes what was won or lost since the last booking to the account. Tournament chips are no money.</summary>
    /// <param name="due">Chips that count as the seat's, though they are not on it yet.</param>
    public void Book(long due = 0)
    {
        if (isTournament) return;
        Credit(Chips + due - Reserved);
        Reserved = Chips + due;
    }

    /// <summary>Moves chips between the account and the seat.</summary>
    public void Refill(long to) => Chips = Reserved = to;

    /// <summary>Chips that come or go beside the hand, such as a tip: booked at once. A tournament's are no money, so there the account pays.</summary>
    public void Receive(long amount)
    {
        if (!isTournament)
        {
            Chips += amount;
            Reserved += amount;
        }
        Credit(amount);
    }

    /// <summary>Nobody goes all in, or comes back from it, by a gift.</summary>
    public bool CanSpend(long amount) =>
        isTournament ? Owned - Reserved >= amount
        : InHand is { IsFolded: false } ? Chips > amount
        : Chips - Held >= amount;

    public LogSitDto LogEntry(string cards, long startChips)
    {
        var info = account.Info;
        var log = new LogSitDto { SitNo = sitNo, UserId = info.UserId, Username = info.Username, Picture = info.PictureUrl, Level = info.LevelInfo.Level };
        log.Cards[0] = cards;
        log.Set(LogT.StartChip, startChips);
        return log;
    }

    public void Credit(long amount)
    {
        if (account.IsBot)
        {
            _botPurse = Math.Max(_botPurse + amount, BuyIn);
            return;
        }
        if (account.Info.Chip + amount < 0) throw new InvalidOperationException("A seat has lost more than its player owns.");
        world.Accounts.Save(account);
        account.Info.Chip += amount;
    }
}
