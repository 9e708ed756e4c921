using static Vell.Server.Wager;

namespace Vell.Server;

/// <summary>
/// One round of blackjack, without time or network. Blackjack pays 3 to 2 and the dealer stands on every 17.
/// Doubles on 9 to 11 and splits of all but tens are free; for that, a dealer's 22 is a tie.
/// </summary>
sealed class BlackJackRound
{
    readonly Func<Card> _draw;
    readonly BlackJackRatios _ratios;

    public BlackJackRound(IEnumerable<BlackJackSeat> seats, Func<Card> draw, BlackJackRatios ratios)
    {
        (Seats, _draw, _ratios) = ([.. seats], draw, ratios);
        List<Card>[] hands = [.. Seats.Select(seat => seat.Hands[0]), Dealer];
        foreach (var hand in hands.Concat(hands)) hand.Add(draw());
        Seats.ForEach(PassFinishedHands);
    }

    /// <summary>In the order of play.</summary>
    public List<BlackJackSeat> Seats { get; }

    /// <summary>The second card is the hole card.</summary>
    public List<Card> Dealer { get; } = [];

    public bool OffersInsurance => Dealer[0].Rank == Card.Ace;
    public bool DealerPeeks => Dealer[0].BlackJackRank >= 10;
    public bool DealerHasBlackJack => BlackJackValue.IsBlackJack(Dealer);

    /// <summary>The seat that is to play its next hand.</summary>
    public BlackJackSeat? Turn => DealerHasBlackJack ? null : Seats.Find(seat => seat.HandsDone < seat.Hands.Count);

    /// <summary>Makes a choice that the seat in turn may make and has paid for, and tells which cards its hands got.</summary>
    public List<(int Hand, Card Card)> Play(ActionType choice)
    {
        var seat = Turn ?? throw new InvalidOperationException("It is nobody's turn.");
        if (choice is ActionType.BlackJackDouble or ActionType.BlackJackSplit) seat.IsExtraFree = seat.IsFree(choice);
        if (choice == ActionType.BlackJackSplit)
        {
            seat.Hands.Add([seat.Hands[0][1]]);
            seat.Hands[0].RemoveAt(1);
        }
        int[] drawing = choice switch { ActionType.BlackJackStand => [], ActionType.BlackJackSplit => [0, 1], _ => [seat.HandsDone] };
        List<(int Hand, Card Card)> drawn = [.. drawing.Select(hand => (hand, _draw()))];
        foreach (var (hand, card) in drawn) seat.Hands[hand].Add(card);

        if (choice is ActionType.BlackJackStand or ActionType.BlackJackDouble) seat.HandsDone++;
        if (choice == ActionType.BlackJackSplit && seat.Hands[0][0].Rank == Card.Ace) seat.HandsDone = 2;
        PassFinishedHands(seat);
        return drawn;
    }

    /// <summary>The dealer's next card; none when the dealer stands, or when no bet depends on it.</summary>
    public Card? DealerDraws()
    {
        if (BlackJackValue.Of(Dealer).Best >= BlackJackValue.DealerStands || !Seats.Exists(WaitsForDealer)) return null;
        Dealer.Add(_draw());
        return Dealer[^1];
    }

    /// <summary>What the stake on a spot wins on top of itself, or <see cref="Lost"/> or <see cref="Returned"/>.</summary>
    public long Winnings(BlackJackSeat seat, int spot)
    {
        var stake = spot == BlackJackSpot.Extra && seat.IsExtraFree ? seat.Bet : seat.Stakes[spot];
        if (stake == 0) return Lost;
        return spot switch
        {
            BlackJackSpot.Main when seat.HasBlackJack => DealerHasBlackJack ? Returned : stake + stake / 2,
            BlackJackSpot.Main => Showdown(seat.Hands[0], stake),
            BlackJackSpot.Extra when seat.IsExtraFree => Math.Max(Lost, Showdown(seat.Hands[^1], stake)),
            BlackJackSpot.Extra => Showdown(seat.Hands[^1], stake),
            BlackJackSpot.Insurance => DealerHasBlackJack ? 2 * stake : Lost,
            BlackJackSpot.BustIt => stake * BlackJackSideBets.BustIt(Dealer, _ratios),
            _ => stake * BlackJackSideBets.OfDeal(spot, seat.Hands[0][0], seat.Hands[0][1], Dealer[0], _ratios),
        };
    }

    public bool Wins(List<Card> hand) => Showdown(hand, 1) > 0;

    long Showdown(List<Card> hand, long stake)
    {
        var (own, dealer) = (BlackJackValue.Of(hand), BlackJackValue.Of(Dealer));
        if (own.IsBust || DealerHasBlackJack) return Lost;
        if (dealer.Best == own.Best || dealer.Best == BlackJackValue.DealerTies) return Returned;
        return dealer.IsBust || own.Best > dealer.Best ? stake : Lost;
    }

    static bool WaitsForDealer(BlackJackSeat seat) =>
        seat.Stakes[BlackJackSpot.BustIt] > 0 || !seat.HasBlackJack && seat.Hands.Exists(hand => !BlackJackValue.Of(hand).IsBust);

    static void PassFinishedHands(BlackJackSeat seat)
    {
        while (seat.HandsDone < seat.Hands.Count && BlackJackValue.Of(seat.Hands[seat.HandsDone]).Best >= BlackJackValue.Limit) seat.HandsDone++;
    }
}
