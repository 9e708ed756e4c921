namespace Vell.Server;

/// <summary>
/// The round that all games against the house share: the seats bet, the game plays its cards and pays, the results are booked.
/// A game supplies its spots and the script between the last bet and the payout.
/// </summary>
abstract partial class HouseDealer(World world, GameTable table) : Dealer(world, table)
{
    /// <summary>The seconds that the table screen takes for one spot of a payout.</summary>
    const double PayoutBeat = 0.1;

    int _round = 1;
    DateTimeOffset _started;

    /// <summary>From the last bet until the results are booked.</summary>
    bool _isPlaying;

    /// <summary>Nobody is left to watch: the round is played to its end at once.</summary>
    bool _isHurrying;

    public abstract BetLayout Layout { get; }
    public override long LeastStack => Layout.LeastBets * Table.Info.SmallBlind;
    public override int MissableHands => 5;

    /// <summary>While bets are taken all who sit, then those who have bet, in dealing order.</summary>
    protected List<Punter> Punters { get; } = [];

    protected List<Punter> Present => Punters.FindAll(punter => !punter.HasLeft);

    public override bool AwaitsOutcome(TableSeat seat) => PunterOf(seat) is { } punter && (_isPlaying || punter.Stakes.Sum() > 0);

    /// <summary>While bets are taken the leaver's go back. Later they play on without their owner, who gives the default answers.</summary>
    public override void Release(TableSeat seat)
    {
        if (PunterOf(seat) is not { } punter) return;
        if (!_isPlaying)
        {
            Refund(punter);
            Punters.Remove(punter);
        }
        if (Table.Visitors.Count == 0) Hurry();
        punter.Leave(_isPlaying);
        if (!IsAwaited(punter)) return;
        seat.Book(); // first, for the default answer may pay, and then the player is told the balance
        Await(punter);
        Step();
    }

    public override void Abort()
    {
        base.Abort();
        Punters.ForEach(punter => punter.Void());
    }

    public override void Describe(TableState state, Account viewer)
    {
        base.Describe(state, viewer);
        if (Punters.Count == 0) return;
        state.Log = Log(viewer);
        foreach (var punter in Present)
        {
            var sit = state.Sits.Find(sit => sit.SitNo == punter.SitNo)!;
            (sit.Bet, sit.InRound, sit.IsFold) = (punter.Stakes, punter.Cards.Count > 0 && !punter.IsFolded, punter.IsFolded);
            sit.Cards = VisibleCards(punter, viewer);
        }
        if (_question is not { Step: >= 0 } question || (Table.SeatOf(viewer) is { } own && !_awaited.Keys.Any(punter => punter.Seat == own))) return;
        (state.Step, state.TurnTimeLeft, state.TurnFillAmount) = (question.Step, SecondsLeft, SecondsPassed);
    }

    protected static string Text(IEnumerable<Card> cards) => string.Join(',', cards);

    /// <summary>How long the table screen takes to sweep and pay these results, spot after spot.</summary>
    protected double PayoutSeconds(List<TrioBetInfo> results, int spots) =>
        PayoutBeat * spots * results.Count + (results.Exists(result => result.Bet.Any(entry => entry != Wager.Lost)) ? 4.6 : 1.4);

    /// <summary>Before the betting window, such as the shuffle of a shoe.</summary>
    protected virtual IEnumerable<double> Prepare() => [];

    /// <summary>From the last bet to the end of the payout; there is at least one punter. Yields the seconds to wait before the next step.</summary>
    protected abstract IEnumerable<double> PlayRound();

    /// <summary>In a game with <see cref="JackpotRules"/>, once the round is paid.</summary>
    protected virtual JackpotHand? JackpotHand(Punter punter) => null;

    /// <summary>Forgets the round's cards, just before "Clear" or when the play stops.</summary>
    protected virtual void ClearRound() { }

    /// <summary>After the results are booked.</summary>
    protected virtual void ProveFair() => RevealSeeds(Punters.ConvertAll(punter => new SeedClient { SitNo = punter.SitNo, Seed = punter.Seed }));

    /// <summary>A fresh deck from the seeds of the table and the punters.</summary>
    /// <param name="dealerToo">The dealer gets hole cards too, after the last seat.</param>
    protected Queue<Card> Shuffle(int holeCards, bool dealerToo = false)
    {
        var entrants = Punters.ConvertAll(punter => (punter.SitNo, punter.Seed));
        if (dealerToo) entrants.Add((FairDeck.DealerSeat, ""));
        return new(Deck.Shuffle(Table.Info.Mode, Table.Info.MaxPlayers, holeCards, entrants));
    }

    /// <summary>Settles every spot and pushes "BetWinners". Returns how long that takes to show.</summary>
    /// <param name="results">By spot: <see cref="Wager.Lost"/>, <see cref="Wager.Returned"/> or the chips won. That of an empty spot does not count.</param>
    protected double PayOut(Func<Punter, long[]> results)
    {
        foreach (var punter in Punters)
        {
            foreach (var (spot, result) in results(punter).Index().Where(each => punter.Stakes[each.Index] > 0)) punter.Settle(spot, result);
        }
        var winners = Present.ConvertAll(punter =>
        {
            // The screen finds the total after the spots, but only at entry 4 or 5, and logs a fifth spot only from seven entries.
            // Where there are more spots, it takes what has won from the cards.
            var entries = new long[Layout.Spots <= 4 ? 5 : Layout.Spots + 2];
            punter.Results.CopyTo(entries, 0);
            entries[Math.Clamp(Layout.Spots, 4, 5)] = punter.Results.Sum(result => Math.Max(0, result));
            return punter.Report(entries);
        });
        Table.Push("BetWinners", winners);
        return PayoutSeconds(winners, Layout.Spots);
    }

    /// <summary>The round for the hand history. A game adds the cards on the table.</summary>
    protected virtual GameLogDto Log(Account? viewer) => new()
    {
        Id = $"{Table.Info.RoomId}-{_started.ToUnixTimeSeconds()}",
        RoundIndex = _round,
        Type = Table.Info.Mode,
        MaxPlayers = Table.Info.MaxPlayers,
        Sits = Punters.ConvertAll(punter =>
        {
            var log = punter.Seat.LogEntry(VisibleCards(punter, viewer), punter.StartChips);
            (log.IsFold, log.IsSitOut) = (punter.IsFolded, punter.HasLeft);
            log.Set(LogT.WinJackpot, punter.Jackpot);
            for (var spot = 0; spot < Math.Min(Layout.Spots, LogSitDto.MostSpots); spot++)
            {
                log.Set(LogSitDto.Slots(spot).Bet, punter.Placed[spot]);
                log.Set(LogSitDto.Slots(spot).Win, punter.Results[spot]);
            }
            return log;
        }),
    };

    protected sealed override IEnumerable<double> Play()
    {
        yield return 1.5;
        _started = World.Time.GetUtcNow();
        for (Table.TidySeats(); Table.Seats.Count > 0; Table.TidySeats())
        {
            SetDealing(true);
            foreach (var seconds in Prepare().Concat(Round())) yield return seconds;
            Forget();
            Table.Clear();
            yield return 0.8;
        }
        SetDealing(false);
    }

    /// <summary>Somebody who has left may still have chips in the round, so it is never void once the cards are out.</summary>
    protected sealed override void CallOff()
    {
        Hurry();
        Present.ForEach(Refund);
        Forget();
    }

    static string VisibleCards(Punter punter, Account? viewer) => punter.HasShown || punter.Account == viewer ? Text(punter.Cards) : "";

    static void Refund(Punter punter)
    {
        for (var spot = 0; spot < punter.Stakes.Length; spot++) punter.Stake(spot, -punter.Stakes[spot]);
    }

    Punter? PunterOf(TableSeat seat) => Punters.Find(punter => punter.Seat == seat);

    IEnumerable<double> Round()
    {
        Punters.AddRange(Table.Seats.Select(seat => new Punter(World, seat, Layout.Spots)));
        Table.Push("NewRound", Log(viewer: null));
        foreach (var seconds in TakeBets()) yield return seconds;
        Punters.RemoveAll(punter => punter.Stakes.Sum() == 0);
        if (Punters.Count == 0) yield break;

        // Only now is it known who plays, so the history gets the round once more.
        Punters.Sort((one, other) => one.SitNo - other.SitNo);
        _isPlaying = true;
        Punters.ForEach(punter => punter.Seed = TakeSeed(punter.Account)); // now, for the screens note here which seeds they had sent
        Table.Push("NewRound", Log(viewer: null));
        var jackpotSeats = Table.Jackpot?.CollectBets(Punters.ConvertAll(punter => punter.Seat)) ?? [];
        yield return jackpotSeats.Count > 0 ? 1 : 0.6;
        foreach (var seconds in PlayRound().Concat(PayJackpots(jackpotSeats))) yield return seconds;
        Book();
        yield return 1.2;
    }

    /// <summary>One after the other, the best hand first and equal ones by lot, each from what is left.</summary>
    IEnumerable<double> PayJackpots(List<TableSeat> seats)
    {
        var hands = Punters.Where(punter => seats.Contains(punter.Seat)).Select(punter => (Punter: punter, Hand: JackpotHand(punter)!)).ToList();
        foreach (var (punter, hand) in hands.Shuffle().OrderByDescending(each => each.Hand.Rank))
        {
            if ((punter.Jackpot = Table.Jackpot!.Award(hand, punter.HasLeft ? null : punter.Seat)) == 0) continue;
            punter.Receive(punter.Jackpot);
            punter.Book();
            Table.Save();
            if (!punter.HasLeft) yield return TableJackpot.ShowSeconds;
        }
    }

    void Book()
    {
        foreach (var punter in Punters.Where(punter => !punter.Account.IsBot)) punter.Close();
        _isPlaying = false;
        var results = Present.ConvertAll(punter => new SeatResult(punter.Seat, ProfitOf(punter), ProfitOf(punter)));
        TableResults.Book(World, Table, results, isWithTown: true);
        Punters.ForEach(punter => World.Features.Tell(Finished(punter)));
        ProveFair();
        foreach (var punter in Present) Table.Bots.Comment(punter.Seat, punter.Profit / Table.Info.SmallBlind);
        _round++;
    }

    static long ProfitOf(Punter punter) => punter.Profit - punter.Jackpot;

    FinishedHand Finished(Punter punter) => new(punter.Account, Table, Log)
    {
        Seconds = (long)(World.Time.GetUtcNow() - _started).TotalSeconds,
        Bet = punter.Placed.Sum(),
        Won = punter.Placed.Sum() + ProfitOf(punter),
        TownProfit = ProfitOf(punter),
        IsWithTown = true,
        Jackpot = punter.Jackpot,
        Stakes = punter.Placed,
        Results = punter.Results,
        IsFolded = punter.IsFolded,
        IsShown = punter.HasShown,
        HasLeft = punter.HasLeft,
    };

    void Hurry()
    {
        _isHurrying = true;
        while (_isPlaying) Step();
        _isHurrying = false;
    }

    void Forget()
    {
        if (Punters.Count > 0) _started = World.Time.GetUtcNow();
        ClearRound();
        Punters.ForEach(punter => punter.Seat.Held = 0);
        Punters.Clear();
        _awaited.Clear();
        _question = null;
        Table.ForgetChipSends();
    }
}
