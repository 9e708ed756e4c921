/*
 * Runs the blackjack table by turning each server message into cards, chips, sounds and chat
 * lines. The base class supplies bets and the decision window; this class adds a shoe, one card
 * area for the dealer and each seat, and the turn marker. A round goes from bets through the deal,
 * insurance and turns to the winners, and Clear resets it. The shared _turn and Step say what the
 * window is asking, so TurnChange and TurnHide must keep both in line with the marker.
 */
using static Vell.Rules.BlackJackSpot;

namespace Vell.Client;

/// <summary>Blackjack: the common round, with a shoe, insurance and a turn for every hand.</summary>
public sealed class BlackJackController : DealerTableController
{
    /// <summary>
    /// Betting is step 0, the value BetStart passes to OpenWindow.
    /// </summary>
    const int InsuranceStep = 1, TurnStep = 2;

    /// <summary>Seconds until the winner of a side bet is a player like the others again.</summary>
    const double BonusShown = 6.5;

    public static readonly DealerGame Facts = new(
        new("History/Name/Main", SpotKind.Main), new("History/Name/Hot3", SpotKind.Side), new("History/Name/First3", SpotKind.Side),
        new("History/Name/Pair", SpotKind.Side), new("History/Name/BustIt", SpotKind.Side), new(null, SpotKind.Later), new(null, SpotKind.Later))
    {
        Places = PositionType.BlackJack,
        RingScale = (0.82, 0.54),
        BetEntries = 5,
        AutoAnteReserve = 0,
        TotalEntry = TotalEntry,
        WinsBySpots = true,
    };

    /// <summary>The dealer's, then the seats'.</summary>
    readonly BlackJackCardController[] _areas;
    readonly BlackJackTurn _marker = new();
    /// <summary>
    /// Null between turns; Decisions offers nothing then.
    /// </summary>
    BlackJackMarkTurn? _turn;

    /// <summary>Whole seconds; the betting has a time of its own.</summary>
    int _turnTimeOut;

    public BlackJackController(Room room) : base(room, Facts)
    {
        Shoe = Layer.Add(new ShoeDisplay(room));
        // Makes places -1, 0, 1 and 2, which is why Area adds 1 to the seat number.
        _areas = [.. Enumerable.Range(-1, 4).Select(sitNo => Layer.Add(new BlackJackCardController(room, Shoe, sitNo)))];
        // The dealer is placed here once; SetBetsPosition moves only the seats.
        Area(CardPool.Dealer).Place(Facts.CountdownPlace, 0.85, 0.85);
    }

    public ShoeDisplay Shoe { get; }

    /// <param name="sitNo">-1 for the dealer.</param>
    public BlackJackCardController Area(int sitNo) => _areas[sitNo + 1];

    public override void Show(TableState state)
    {
        base.Show(state);
        // Comes in milliseconds: 15000 becomes 15. Must be set before TurnChange below uses it.
        _turnTimeOut = state.TurnTimeOut / 1000;
        var table = state.BlackJackInfo ?? new();
        Shoe.DeckSet(table.DeckInfo);
        // The dealer joins the list as a seat with a single hand, so one loop restores all cards.
        foreach (var seat in table.Sits.Append(new() { SitNo = CardPool.Dealer, Hand = [table.DealerHand] }))
        {
            foreach (var (hand, cards) in seat.Hand.Index())
            {
                foreach (var card in Card.Split(cards)) Area(seat.SitNo).AddCard(hand, card, isAnimate: false);
            }
            // Or-assignment keeps a true that was set before; the test on the seat number leaves
            // the dealer out.
            Room.CurrentUserIsInRound |= seat.SitNo >= 0 && IsOwn(seat.SitNo);
        }
        // Resumes a turn under way, with the part already used up, after the cards that its marker
        // measures are in place.
        if (state.Turn >= 0 && table.Turn is { } turn) TurnChange(turn, state.TurnFillAmount);
    }

    /// <summary>Insurance and turns have messages of their own, so this is for bets, whatever its step.</summary>
    public override void BetStart(int timeLeft, int step)
    {
        if (timeLeft < 1 || step == -1) return;
        OpenWindow(timeLeft, step: 0);
        Room.PlaySound(Audio._audio.BlackJackPlaceYourBets);
    }

    public override void Choice(TrioBetInfo choice) { }

    public override void Choice(int value)
    {
        // In a turn the value is an ActionType number and the base class handles it. Otherwise it
        // answers insurance: 1 takes it, 0 declines.
        if (Step == TurnStep)
        {
            base.Choice(value);
            return;
        }
        Answered();
        Connection.BlackJackInsurance(value > 0);
    }

    public override void Winners(List<TrioBetInfo> winners) =>
        Settle(winners, LogSetType.BlackJackWinners, (Main, Main), (Entry(Extra), Extra), (BustIt, BustIt));

    public override void SetBetsPosition()
    {
        base.SetBetsPosition();
        // One less than the areas, as the dealer has no slot.
        for (var sitNo = 0; sitNo < _areas.Length - 1; sitNo++)
        {
            // Slot 0 is on the right, 1 in front, 2 on the left.
            var side = 1 - Room.SlotOf(sitNo);
            // The front seat has side 0. Slot 0 gives side 1 and x 520, slot 2 gives side -1 and x
            // -520.
            if (side == 0) Area(sitNo).Place(new(150, -280), scale: 1.15, splitScale: 0.9);
            else Area(sitNo).Place(new(side * 520, -128), scale: 0.8, splitScale: 0.64);
        }
    }

    public override void SitOut(int sitNo)
    {
        base.SitOut(sitNo);
        // Ends the turn of a leaving seat, so that neither marker nor window outlives its hand.
        if (_turn?.SitNo == sitNo) TurnHide();
        Area(sitNo).Clear();
        Room.CardPool.CardsClear(sitNo);
    }

    public override void Clear(bool isAll)
    {
        base.Clear(isAll);
        TurnHide();
        foreach (var area in _areas) area.Clear();
        // Cards glide away between rounds but vanish at once when everything is cleared.
        Shoe.Sweep(isAnimate: !isAll);
    }

    public void BlackJackDeck(BlackJackDeckInfo info) => Shoe.DeckSet(info);

    /// <summary>One card to every hand, and then the second.</summary>
    public void BlackJackDealHoles(BlackJackDealHoles info)
    {
        foreach (var (place, hand) in info.Sits.Index())
        {
            // With three hands, the second card of the first hand waits 0.3 * (0 + 1 * 3) = 0.9
            // seconds, just after the third hand's first card at 0.6.
            foreach (var (round, card) in hand.Cards.Index())
                Area(hand.SitNo).AddCard(0, card, delay: BlackJackCardController.CardSeconds * (place + round * info.Sits.Count));
        }
        Room.CurrentUserIsInRound = Stake(Main) > 0;
        DealerChat.Set(LogSetType.BlackJackDealHoles, info);
    }

    public void BlackJackCard(BlackJackCard info)
    {
        // An opened card turns over the one already lying there; any other is dealt from the shoe.
        if (info.IsLastOpen) Area(info.SitNo).OpenLastCard(info.Hand, info.Card);
        else Area(info.SitNo).AddCard(info.Hand, info.Card, playSound: true);
        DealerChat.Set(LogSetType.BlackJackCard, info);
    }

    public void BlackJackBonus(List<TrioBetInfo> info)
    {
        Settle(info, (Hot3, Hot3), (First3, First3), (Pair, Pair));
        // Only seats with a positive sum are reset after the delay.
        foreach (var result in info.Where(result => result.Bet.Sum() > 0)) After(result.SitNo, BonusShown, Room.Sits[result.SitNo].EndWinner);
    }

    /// <param name="value">Seconds; -1 closes the window.</param>
    public void BlackJackInsuranceStart(int value)
    {
        if (value < 0)
        {
            BetStop();
            return;
        }
        // Insurance shares the window with bets and turns; the step decides which choices
        // Decisions returns.
        OpenWindow(value, InsuranceStep);
        Panel.Countdown.Title = "BlackJack/Insurance";
    }

    public void BlackJackInsurance(BlackJackInsuranceInfo info)
    {
        Book(info.SitNo, info.SitInChip, info.ChipAmount);
        Bet(info.Bet, info.SitNo, Insurance);
        DealerChat.Set(LogSetType.BlackJackBet, info);
    }

    public void BlackJackCheckBJ(bool on) => Area(CardPool.Dealer).Peek(hasBlackJack: on);

    public void BlackJackInsuranceWinners(List<BlackJackInsuranceInfo> info)
    {
        DealerChat.Set(LogSetType.BlackJackWinners, info);
        // Insurance results under 1 lose their stake here; the rest are paid below.
        foreach (var result in info.Where(result => result.Bet < 1)) Fold(result.SitNo, Insurance);
        foreach (var result in info.Where(result => result.Bet >= 1))
        {
            // Booked without showing, because the seat's chips should only count up once the
            // payment is collected.
            Book(result.SitNo, result.SitInChip, result.ChipAmount, show: false);
            Bets.Pay(result.SitNo, Insurance, result.Bet);
            After(result.SitNo, Game.CollectAfter, () =>
            {
                Bets.Collect(result.SitNo, Insurance);
                Room.Sits[result.SitNo].SetSitChip(result.SitInChip, animate: true);
            });
        }
    }

    public void BlackJackMarkTurn(BlackJackMarkTurn info) => TurnChange(info, elapsed: 0);

    public void BlackJackChoice(BlackJackChoiceInfo info)
    {
        // Comes first, so the old window is closed before chips and cards change.
        TurnHide();
        // A hit or a stand brings no stake and skips the booking; a free stake is laid as a free
        // bet instead of the player's own.
        if (info.Bet > 0)
        {
            Book(info.SitNo, info.SitInChip, info.ChipAmount);
            if (info.IsFree) Bets.FreeBet(info.SitNo, Extra, info.Bet);
            else Bet(info.Bet, info.SitNo, Extra);
            DealerChat.Set(LogSetType.BlackJackBet, info);
        }
        var (area, audio) = (Area(info.SitNo), Audio._audio);
        // Complete and Split work on landed cards, so those still in the air must arrive first.
        area.FinishDeal();
        switch (info.Choice)
        {
            case ActionType.BlackJackHit:
                Room.PlaySound(audio.BlackJackHit);
                break;
            case ActionType.BlackJackStand or ActionType.BlackJackDouble:
                Room.PlaySound(info.Choice == ActionType.BlackJackStand ? audio.BlackJackStand : audio.BlackJackDoubleDown);
                // After a stand or a double the hand shows one total, even when soft.
                area.Complete(info.Hand);
                break;
            case ActionType.BlackJackSplit:
                Room.PlaySound(audio.BlackJackSplit);
                area.Split();
                DealerChat.Set(LogSetType.BlackJackSplit, info);
                break;
        }
    }

    protected override IEnumerable<Decision> Decisions(int step, long ante)
    {
        if (step == InsuranceStep)
        {
            // Insurance costs half the ante: at 100 it is 50, and a player with 40 chips gets no
            // choices at all.
            return Room.CurrentUserSitChip < ante / 2 ? [] :
            [
                new(Localization.Text("BlackJack/Insurance/Decline"), 0, "danger"),
                new(Localization.Text("BlackJack/Insurance/Take"), 1, Amount: ante / 2),
            ];
        }
        return _turn is not { } turn ? [] :
        [
            new(Localization.Text("BlackJack/Stand"), (int)ActionType.BlackJackStand, "danger"),
            new(Localization.Text("BlackJack/Hit"), (int)ActionType.BlackJackHit),
            Raise(0, "BlackJack/Double", ActionType.BlackJackDouble, "gold"),
            Raise(1, "BlackJack/Split", ActionType.BlackJackSplit, ""),
        ];

        // Entry 0 is the double and 1 the split in both Buttons and IsFree. The price shows only
        // when the choice is allowed and not free; a disallowed one is still listed, but disabled.
        Decision Raise(int entry, string key, ActionType choice, string look) =>
            new(Localization.Text(key), (int)choice, look, turn.Buttons[entry] && !turn.IsFree[entry] ? ante : null)
            {
                IsAllowed = turn.Buttons[entry],
                Badge = turn.IsFree[entry] ? Localization.Text("BlackJack/Free") : null,
            };
    }

    void TurnChange(BlackJackMarkTurn turn, double elapsed)
    {
        var (time, area) = (new TurnTime(_turnTimeOut, elapsed), Area(turn.SitNo));
        // Must run before _turn is set, since it clears that field and closes the window of the
        // turn before.
        TurnHide();
        _turn = turn;
        DealerChat.MarkTurn(turn.SitNo, _turnTimeOut);
        // The marker takes its width from the landed cards, so the deal has to finish before Run.
        area.FinishDeal();
        _marker.Run(area.Hands[turn.Hand], time);
        if (!IsOwn(turn.SitNo)) return;
        Room.PlaySound(Audio._audio.MarkTurn);
        // Fractions are cut, and at least one second remains: 0.4 gives 1.
        OpenWindow(Math.Max(1, (int)time.Left), TurnStep);
    }

    void TurnHide()
    {
        _turn = null;
        _marker.Stop();
        // Leaves a betting or insurance window open, as those have other steps.
        if (Step == TurnStep) BetStop();
    }
}
