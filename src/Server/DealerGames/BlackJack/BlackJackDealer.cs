/*
 * Plays a blackjack round as a series of waits: PlayRound yields the seconds that each stage takes
 * to show, and the code between the waits moves chips and pushes messages. BlackJackRound holds
 * the rules and cards, while this class books the stakes on the punters and decides what may be
 * seen. The fields follow the stage of the round, so that Describe, Log and Remind can tell a
 * viewer the state in the middle of it. DealHoles has to run first, since it creates the round,
 * and ClearRound resets the fields.
 */
using static Vell.Rules.BlackJackSpot;

namespace Vell.Server;

/// <summary>A <see cref="BlackJackRound"/> as a table lives it: in time, and told in the order the table screen needs.</summary>
sealed class BlackJackDealer(World world, GameTable table) : ShoeDealer(world, table)
{
    const double CardSeconds = 0.3, ReadSeconds = 0.9;
    const int InsuranceSeconds = 8;

    /// <summary>
    /// Null until DealHoles has run and again after ClearRound; the methods that run within a round
    /// rely on it being set.
    /// </summary>
    BlackJackRound? _round;
    /// <summary>
    /// The last turn message, kept while the question is open so that Describe can repeat it.
    /// </summary>
    BlackJackMarkTurn? _turn;
    bool _isInsuring, _isHoleOpen;

    /// <summary>
    /// Extra and Insurance count among the spots but are not open in the betting window; they get
    /// their stakes during the round.
    /// </summary>
    public override BetLayout Layout { get; } = new(Count, [Main, Hot3, First3, Pair, BustIt]);

    /// <summary>
    /// Until the hole card is open this ends after the first card, which keeps the second out of
    /// the log and the table's state.
    /// </summary>
    List<Card> OpenCards => _round?.Dealer[..(_isHoleOpen ? ^0 : 1)] ?? [];
    string[] DealerCards => _round is null || _isHoleOpen ? Texts(OpenCards) : [OpenCards[0].Value, Card.Hidden];

    public override void Describe(TableState state, Account viewer)
    {
        base.Describe(state, viewer);
        state.BlackJackInfo = new() { DeckInfo = Shoe.Info, DealerHand = string.Join(',', DealerCards), Turn = _turn };
        if (_round is null) return;
        foreach (var punter in Present)
        {
            var seat = SeatOf(punter);
            state.BlackJackInfo.Sits.Add(new() { SitNo = punter.SitNo, Hand = Hands(seat) });
            // A free double or split leaves 0 on the player's Extra spot. The seat's bet is put
            // there instead, so that the house's stake shows.
            if (seat.IsExtraFree && punter.Ante > 0) state.Sits.Find(sit => sit.SitNo == punter.SitNo)!.Bet = [.. punter.Stakes[..Extra], seat.Bet];
        }
        if (_turn is not null) (state.Turn, state.TurnFillAmount) = (_turn.SitNo, SecondsPassed);
    }

    /// <summary>A table's state has no place for the offer of insurance.</summary>
    public override void Remind(Account viewer)
    {
        // SecondsLeft rather than the full time, so that the viewer's clock agrees with the
        // question that is already running.
        if (_isInsuring && Present.Exists(punter => punter.Account == viewer && IsAwaited(punter))) viewer.Push("BlackJackInsuranceStart", SecondsLeft);
    }

    protected override GameLogDto Log(Account? viewer)
    {
        var log = base.Log(viewer);
        log.Cards = Text(OpenCards);
        if (_round is null) return log;
        // Matched by position, so the base log must list its seats in the order of the punters.
        foreach (var (entry, seat) in log.Sits.Zip(_round.Seats)) entry.Cards = Hands(seat);
        return log;
    }

    protected override IEnumerable<double> PlayRound()
    {
        yield return DealHoles();
        yield return PaySideBets();
        // Concat is lazy: each part starts when the one before has ended. Turns therefore finds
        // the insurance settled, and DealersTurn knows whether Peek has opened the hole card.
        foreach (var seconds in Peek().Concat(Turns()).Concat(DealersTurn())) yield return seconds;
        yield return Pay("BetWinners", Main, Extra, BustIt);
    }

    /// <summary>A win with five cards takes the least share, one with eight the whole jackpot.</summary>
    protected override JackpotHand JackpotHand(Punter punter) =>
        new(SeatOf(punter).Hands.Where(_round!.Wins).Select(hand => Math.Min(8, hand.Count) + 1).DefaultIfEmpty().Max());

    protected override void ClearRound()
    {
        _round = null;
        _turn = null;
        _isInsuring = _isHoleOpen = false;
    }

    static string[] Texts(List<Card> cards) => [.. cards.Select(card => card.Value)];

    /// <summary>
    /// Two entries in any case, the second empty without a split.
    /// </summary>
    static string[] Hands(BlackJackSeat seat) => [Text(seat.Hands[0]), seat.IsSplit ? Text(seat.Hands[1]) : ""];

    static BlackJackInsuranceInfo Insured(Punter punter, long chips) =>
        new() { SitNo = punter.SitNo, Bet = chips, SitInChip = punter.Seat.Chips, ChipAmount = punter.Seat.Balance };

    /// <summary>
    /// Seats were made one for each punter in the same order, so the index fits both lists. Punters
    /// must not be reordered or shortened during a round.
    /// </summary>
    BlackJackSeat SeatOf(Punter punter) => _round!.Seats[Punters.IndexOf(punter)];

    double DealHoles()
    {
        // Must precede the new round, whose constructor draws at once. The seats are named in its
        // dealing order, with the dealer last.
        ForceCards([.. Punters.Select(punter => punter.SitNo), FairDeck.DealerSeat]);
        _round = new(Punters.Select(punter => new BlackJackSeat(punter)), Shoe.Draw, World.Settings.Mode.BlackJack);
        // The round deals into the list that each seat took from its punter, so punter.Cards is
        // filled by now.
        var hands = Present.ConvertAll(punter => new BlackJackDealHolesInfo { SitNo = punter.SitNo, Cards = Texts(punter.Cards) });
        hands.Add(new() { SitNo = FairDeck.DealerSeat, Cards = DealerCards });
        Table.Push("BlackJackDealHoles", new BlackJackDealHoles { Sits = hands, Deck = Shoe.Info });
        // Two cards a hand: three players and the dealer take 2 * 0.3 * 4 + 0.5 = 2.9 seconds.
        return 2 * CardSeconds * hands.Count + 0.5;
    }

    /// <summary>
    /// The range ends before BustIt, which has to wait for the dealer's last card. With no such
    /// bets there is neither a message nor a pause.
    /// </summary>
    double PaySideBets() => Punters.Exists(punter => punter.Stakes[Hot3..BustIt].Sum() > 0) ? Pay("BlackJackBonus", Hot3, First3, Pair) - 1 : 0;

    /// <summary>Returns how long it takes to show.</summary>
    double Pay(string message, params int[] spots)
    {
        List<TrioBetInfo> results = [];
        // Those who have left are settled like the rest, and are missing from the message alone.
        foreach (var punter in Punters)
        {
            var entries = new long[Count];
            foreach (var spot in spots) punter.Settle(spot, entries[Entry(spot)] = _round!.Winnings(SeatOf(punter), spot));
            // A negative entry must not lower the sum of what was won, so each counts as at least
            // 0.
            entries[TotalEntry] = entries.Sum(entry => Math.Max(0, entry));
            if (!punter.HasLeft) results.Add(punter.Report(entries));
        }
        Table.Push(message, results);
        return PayoutSeconds(results, spots.Length);
    }

    IEnumerable<double> Peek()
    {
        if (!_round!.DealerPeeks) yield break;
        if (_round.OffersInsurance)
        {
            // Set for as long as the question is open, since Remind goes by it.
            _isInsuring = true;
            Table.Push("BlackJackInsuranceStart", InsuranceSeconds);
            // Silence means no insurance; bots take it about one time in six.
            var question = new Question(Insure, Advise: _ => Random.Shared.Next(6) == 0 ? 1 : 0, Default: 0) { Call = "BlackJackInsurance" };
            foreach (var seconds in Ask(Present.Where(punter => punter.CanStake(punter.Ante / 2)), InsuranceSeconds, question)) yield return seconds;
            _isInsuring = false;
            Table.Push("BlackJackInsuranceComplete", -1);
            yield return 0.4;
        }
        Table.Push("BlackJackCheckBJ", _round.DealerHasBlackJack);
        yield return 1.4;
        // A dealer's blackjack leaves nobody a turn, so the hole card opens here and DealersTurn
        // does not open it again.
        if (_round.DealerHasBlackJack) yield return OpenHole();

        var insured = Punters.FindAll(punter => punter.Stakes[Insurance] > 0);
        if (insured.Count == 0) yield break;
        // Settled before the message is built, because that reads the results and the new chips.
        insured.ForEach(punter => punter.Settle(Insurance, _round.Winnings(SeatOf(punter), Insurance)));
        Table.Push("BlackJackInsuranceWinners", insured.Where(punter => !punter.HasLeft).Select(punter => Insured(punter, punter.Results[Insurance])).ToList());
        yield return _round.DealerHasBlackJack ? 2 : 0.5;
    }

    bool Insure(Punter punter, int takes)
    {
        // Half the ante, rounded down: 25 gives 12. An answer that the chips no longer cover
        // counts as a no.
        var price = punter.Ante / 2;
        if (takes == 0 || !punter.CanStake(price)) return true;
        punter.Stake(Insurance, price);
        Table.Push("BlackJackInsurance", Insured(punter, price));
        return true;
    }

    IEnumerable<double> Turns()
    {
        // Asked anew after each choice, so a seat that hits below 21 comes up again, and a split
        // seat goes on to its second hand.
        while (_round!.Turn is { } seat)
        {
            var punter = Punters[_round.Seats.IndexOf(seat)];
            // Choose fills this while Ask runs; the cards are pushed once the question is over.
            List<(int Hand, Card Card)> drawn = [];
            var question = new Question(Choose, _ => (int)BasicStrategy.Choose(seat, _round.Dealer[0], punter.Seat.Chips), (int)ActionType.BlackJackStand)
            {
                Repeat = _ => punter.Account.Push("BlackJackMarkTurn", _turn = TurnOf(punter)),
            };
            if (!punter.HasLeft) Table.Push("BlackJackMarkTurn", _turn = TurnOf(punter));
            foreach (var seconds in Ask([punter], Table.Info.TurnTimeOut, question)) yield return seconds;
            _turn = null;

            // Told at once, so that a player who joins now is not dealt them a second time.
            foreach (var (hand, card) in drawn) PushCard(punter.SitNo, hand, card);
            // A split draws two cards and takes 0.9 + 0.3 = 1.2 seconds, a stand 0.3.
            if (!punter.HasLeft) yield return drawn.Count > 0 ? ReadSeconds + CardSeconds * (drawn.Count - 1) : CardSeconds;

            bool Choose(Punter _, int value)
            {
                // The hand's number, the price and the freedom from it are read before Play, which
                // changes the cards and HandsDone they depend on.
                var (choice, hand) = ((ActionType)value, seat.HandsDone);
                if (!seat.May(choice, punter.Seat.Chips)) return false;
                var (price, isFree) = (seat.PriceOf(choice), seat.IsFree(choice));
                // The price is 0 for a hit, a stand or a free choice, so the stake can be made
                // without a case for each.
                punter.Stake(Extra, price);
                drawn = _round.Play(choice);
                if (!punter.HasLeft) Table.Push("BlackJackChoice", new BlackJackChoiceInfo
                {
                    SitNo = punter.SitNo,
                    Hand = hand,
                    Choice = choice,
                    Bet = isFree ? seat.Bet : price,
                    IsFree = isFree,
                    SitInChip = punter.Seat.Chips,
                    ChipAmount = punter.Seat.Balance,
                });
                return true;
            }
        }
    }

    BlackJackMarkTurn TurnOf(Punter punter)
    {
        var (seat, chips) = (SeatOf(punter), punter.Seat.Chips);
        return new()
        {
            SitNo = punter.SitNo,
            Hand = seat.HandsDone,
            Buttons = [seat.May(ActionType.BlackJackDouble, chips), seat.May(ActionType.BlackJackSplit, chips), true, true],
            IsFree = [seat.IsFree(ActionType.BlackJackDouble), seat.IsFree(ActionType.BlackJackSplit)],
            TimeOut = Table.Info.TurnTimeOut,
        };
    }

    IEnumerable<double> DealersTurn()
    {
        // The hole card is shown even when no bet waits for the dealer; DealerDraws then returns
        // null and the loop ends at once.
        if (!_isHoleOpen) yield return OpenHole();
        while (_round!.DealerDraws() is { } card)
        {
            PushCard(FairDeck.DealerSeat, 0, card);
            yield return ReadSeconds;
        }
    }

    double OpenHole()
    {
        _isHoleOpen = true;
        // The card has been in the dealer's hand since the deal, so it is told with isLastOpen and
        // not drawn from the shoe.
        PushCard(FairDeck.DealerSeat, 0, _round!.Dealer[1], isLastOpen: true);
        return ReadSeconds;
    }

    void PushCard(int sitNo, int hand, Card card, bool isLastOpen = false) =>
        Table.Push("BlackJackCard", new BlackJackCard { SitNo = sitNo, Hand = hand, Card = card.Value, IsLastOpen = isLastOpen, Deck = Shoe.Info });
}
