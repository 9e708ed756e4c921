/*
 * Turns table events into changes of one GameLogDto. Record is the way in: Apply matches the
 * event's type and record to a writer, and only when that reports success does Record move the
 * log's step. Seat writers go through At, which finds the seat by number, while cards and hands of
 * the board or dealer go to the log itself. Inc adds to a slot where several events may count, and
 * Set replaces its value.
 */
namespace Vell.Client;

/// <summary>Writes what happens at the table into the record of its round.</summary>
sealed class LogRecorder(GameLogDto log)
{
    public const int Showdown = 4;

    /// <summary>Returns false when the event is none of this round's: its seat does not play, or its card lies face down.</summary>
    /// <param name="step">The street that the round has reached; -1 leaves it.</param>
    public bool Record(LogSetType type, object record, int step)
    {
        // Streets 0 to 2 keep their number and everything else, -1 included, writes to the fourth
        // slot. A false result leaves both steps untouched.
        if (!Apply(type, record, street: step is >= 0 and <= 2 ? step : 3)) return false;
        // A win moves the round to the showdown whatever step the caller passed, even -1.
        if (type is LogSetType.Winners or LogSetType.DefaultWinner) step = Showdown;
        if (step == -1) return true;
        // The selected step follows the round only while it stands at the newest one, so a reader
        // who went back to an earlier street stays there. The comparison needs the old log.Step
        // and must come before it is overwritten.
        if (log.SelectedStep == log.Step) log.SelectedStep = step;
        log.Step = step;
        return true;
    }

    /// <summary>
    /// Both the type and the record's class choose the case, because BlackJackBet and
    /// BlackJackWinners each arrive with two kinds of record. A pair without a case throws. Cases
    /// that use At return false for an unknown seat, while those that use Each return true even if
    /// no seat matched.
    /// </summary>
    bool Apply(LogSetType type, object record, int street) => (type, record) switch
    {
        (LogSetType.TrioBet, TrioBetInfo bet) => Stake(bet, spots: 5),
        (LogSetType.CasinoHoldem_Bet, TrioBetInfo bet) => Stake(bet, spots: 2),
        (LogSetType.CaribbeanHoldem_Bet, TrioBetInfo bet) => Stake(bet, spots: 1),
        (LogSetType.TrioChoice, TrioBetInfo choice) => At(choice.SitNo, seat => seat.Inc(choice.LogT, choice.Bet[0])),
        (LogSetType.TrioWinners, IEnumerable<TrioBetInfo> results) => Pay(results, result => result.Bet.Length >= 7 ? 5 : 4),
        (LogSetType.CasinoHoldem_Winners, IEnumerable<TrioBetInfo> results) => Pay(results, _ => 3),
        (LogSetType.CaribbeanHoldem_Winners, IEnumerable<TrioBetInfo> results) => Pay(results, _ => 2),
        (LogSetType.AllInWar, IEnumerable<AllInWarInfo> shown) => Open(shown),
        (LogSetType.DealHoles, DealHolesInfo deal) => Deal(deal),
        (LogSetType.PlayerAction, PlayerActionInfo action) => At(action.SitNo, seat => Act(seat, action, street)),
        (LogSetType.TableCard, TableCardInfo cards) => Lay(cards),
        (LogSetType.Winners, WinnersInfo pot) => Each(pot.Winner, Win),
        (LogSetType.DefaultWinner, DefaultWinnerInfo winner) => At(winner.SitNo, seat => seat.Inc(LogT.WinChip, winner.ChipWon)),
        (LogSetType.JackPotWinner, JackpotWinnerInfo prize) => Each(prize.Sits, sitNo => Award(sitNo, prize.Reward / prize.Sits.Length)),
        (LogSetType.JackpotBetWinners, JackpotBetWinners prize) => Each(prize.Sits, winner => Award(winner.SitNo, prize.Reward)),
        (LogSetType.KingJackpotWinner, long[] king) => Each([(int)king[0]], sitNo => Award(sitNo, king[3])),
        (LogSetType.OverBet, OverBetInfo back) => At(back.SitNo, seat => seat.Inc(LogT.Bet_1 + street, -back.OverBet)),
        (LogSetType.SitOut, SitOutInfo leaver) => At(leaver.SitNo, seat => seat.IsSitOut = true),
        (LogSetType.SetHand, HandSetter hand) => Rank(hand),
        (LogSetType.SeedInfo, SeedInfo seeds) => Reveal(seeds),
        (LogSetType.BlackJackDealHoles, BlackJackDealHoles deal) => Each(deal.Sits, Deal),
        (LogSetType.BlackJackCard, BlackJackCard card) => card.Card != Card.Hidden && Draw(card),
        (LogSetType.BlackJackSplit, BlackJackChoiceInfo split) => At(split.SitNo, seat => seat.Cards = seat.Cards[0].Split(',')[..2]),
        (LogSetType.BlackJackBet, BlackJackInsuranceInfo bet) => At(bet.SitNo, seat => seat.Inc(LogT.Bet_6, bet.Bet)),
        (LogSetType.BlackJackBet, BlackJackChoiceInfo bet) => At(bet.SitNo, seat => seat.Inc(LogT.Bet_7, bet.IsFree ? 0 : bet.Bet)),
        (LogSetType.BlackJackWinners, IEnumerable<BlackJackInsuranceInfo> results) =>
            Each(results, result => At(result.SitNo, seat => seat.Inc(LogT.Win_6, Math.Max(0, result.Bet)))),
        (LogSetType.BlackJackWinners, IEnumerable<TrioBetInfo> results) => Each(results, PayHands),
        (LogSetType.BaccaratCard, BlackJackCard card) => DrawForSide(card),
        _ => throw new ArgumentException($"A {record.GetType().Name} is no record of {type}."),
    };

    bool Stake(TrioBetInfo bet, int spots) => At(bet.SitNo, seat =>
    {
        foreach (var (spot, chips) in bet.Bet.Take(spots).Index()) seat.Inc(LogSitDto.Slots(spot).Bet, chips);
    });

    /// <summary>
    /// The number of spots is worked out for each result: a trio result with seven or more entries
    /// pays five spots, a shorter one four. Entries beyond that are not written as spot wins.
    /// </summary>
    bool Pay(IEnumerable<TrioBetInfo> results, Func<TrioBetInfo, int> spots)
    {
        // The flag is only ever switched on here, so one set earlier by Open survives.
        log.IsAllinWar |= log.Type == PokerMode.Holdem357;
        return Each(results, result => At(result.SitNo, seat =>
        {
            foreach (var (spot, chips) in result.Bet.Take(spots(result)).Index()) seat.Inc(LogSitDto.Slots(spot).Win, chips);
        }));
    }

    void PayHands(TrioBetInfo result) => At(result.SitNo, seat =>
    {
        // A spot's place in the result differs from its slot in the record, so Entry translates
        // the index into Bet.
        foreach (var spot in (int[])[BlackJackSpot.Main, BlackJackSpot.BustIt, BlackJackSpot.Extra])
            seat.Inc(LogSitDto.Slots(spot).Win, result.Bet[BlackJackSpot.Entry(spot)]);
    });

    bool Open(IEnumerable<AllInWarInfo> shown)
    {
        log.IsAllinWar = true;
        foreach (var hand in shown)
        {
            var cards = string.Join(',', hand.Cards);
            // The dealer's hand is kept on the log. At's answer is ignored, so a hand whose number
            // matches no recorded seat does not stop the others.
            if (hand.SitNo == CardPool.Dealer) log.DealerCards = cards;
            At(hand.SitNo, seat =>
            {
                seat.Cards[0] = cards;
                seat.Set(LogT.IsAllinWar, 1);
                // A negative HandId means none was sent, and the seat keeps the one it has.
                if (hand.HandId >= 0) seat.Set(LogT.HandId, hand.HandId);
            });
        }
        return true;
    }

    bool Deal(DealHolesInfo deal)
    {
        // The dealt seats are stored first, so they stay recorded even when the result is false
        // for empty cards or an unknown seat.
        log.DealtSits = deal.Sits;
        return deal.Cards != "" && At(deal.SitNo, seat => Deal(seat, deal.Cards));
    }

    void Deal(LogSitDto seat, string cards)
    {
        seat.Cards[0] = cards;
        if (log.Type == PokerMode.Trio) seat.Set(LogT.HandId, HandEvaluate.Evaluate(HandEvaluate.ToCardValues(cards), threeCard: true).Id);
        if (log.Type == PokerMode.HighCardFlush) seat.Set(LogT.HandId, HandEvaluate.HighCardFlushEvaluate(HandEvaluate.ToCardValues(cards)).Id);
    }

    void Deal(BlackJackDealHolesInfo hand)
    {
        // Face-down cards are left out, so the record holds only known ones; a card turned up
        // later is appended by Draw.
        var cards = string.Join(',', hand.Cards.Where(card => card != Card.Hidden));
        // In blackjack the dealer's hand lives in log.Cards, not log.DealerCards, and Draw appends
        // to the same place.
        if (hand.SitNo == CardPool.Dealer) log.Cards = cards;
        At(hand.SitNo, seat => seat.Cards[0] = cards);
    }

    bool Lay(TableCardInfo cards)
    {
        // Caribbean stud replaces the stored cards with what arrives; the other games add each
        // street to the cards already there.
        log.Cards = log.Type == PokerMode.CaribbeanStud ? cards.Cards : Append(log.Cards, cards.Cards);
        if (cards.HandId >= 0) log.HandId = cards.HandId;
        return true;
    }

    void Win(Winner winner) => At(winner.SitNo, seat =>
    {
        // Cards[1] holds the winning hand beside the hole cards in Cards[0]. Chips are added, so a
        // seat that wins two pots of 200 and 50 shows 250, while cards and hand come from the last
        // one.
        seat.Cards[1] = winner.Cards;
        seat.Set(LogT.HandId, winner.HandId);
        seat.Inc(LogT.WinChip, winner.ChipWon);
    });

    void Award(int sitNo, long prize) => At(sitNo, seat => seat.Set(LogT.WinJackpot, prize));

    bool Rank(HandSetter hand)
    {
        if (hand.SitNo == CardPool.Dealer) log.HandId = hand.HandId;
        return hand.SitNo == CardPool.Dealer || At(hand.SitNo, seat =>
        {
            seat.Set(LogT.HandId, hand.HandId);
            seat.Cards[1] = hand.Cards;
        });
    }

    bool Reveal(SeedInfo seeds)
    {
        (log.Seed, log.SortedSits) = (seeds.RoomSeed[0], seeds.SortedSits);
        // Single throws if a recorded seat has no client seed or more than one, so the seeds must
        // cover every seat in the log.
        return Each(log.Sits, seat => seat.Seed = seeds.ClientSeed.Single(seed => seed.SitNo == seat.SitNo).Seed);
    }

    bool Draw(BlackJackCard card)
    {
        if (card.SitNo == CardPool.Dealer) log.Cards = Append(log.Cards, card.Card);
        return card.SitNo == CardPool.Dealer || At(card.SitNo, seat => seat.Cards[card.Hand] = Append(seat.Cards[card.Hand], card.Card));
    }

    bool DrawForSide(BlackJackCard card)
    {
        // Hand picks the side: 0 goes to log.Cards and any other value to log.DealerCards.
        if (card.Hand == 0) log.Cards = Append(log.Cards, card.Card);
        else log.DealerCards = Append(log.DealerCards, card.Card);
        return true;
    }

    bool At(int sitNo, Action<LogSitDto> write)
    {
        // An unknown seat number gives false, which makes Record drop the event. Seat numbers must
        // be unique in the log, since SingleOrDefault throws on two matches.
        if (log.Sits.SingleOrDefault(seat => seat.SitNo == sitNo) is not { } found) return false;
        write(found);
        return true;
    }

    static void Act(LogSitDto seat, PlayerActionInfo action, int street)
    {
        seat.IsAllin |= action.Action == ActionType.Allin;
        seat.IsFold |= action.Action == ActionType.Fold;
        // In poker the Win slots hold the action's code for each street, not winnings. Adding the
        // street relies on the Win and Bet slots being numbered consecutively.
        seat.Set(LogT.Win_1 + street, (long)action.Action);
        // An action without chips leaves the street's earlier amount; one with chips replaces it.
        if (action.ActionChip > 0) seat.Set(LogT.Bet_1 + street, action.ActionChip);
    }

    static bool Each<T>(IEnumerable<T> entries, Action<T> write)
    {
        foreach (var entry in entries) write(entry);
        return true;
    }

    /// <summary>
    /// The comma goes only between two non-empty parts: "" and "Ah" give "Ah", "Ah" and "Kd" give
    /// "Ah,Kd".
    /// </summary>
    static string Append(string cards, string more) => cards == "" || more == "" ? cards + more : $"{cards},{more}";
}
