/*
 * Turns a finished hand into an entry for the lists of big wins, or into null when there is
 * nothing to list. A jackpot goes first and is named by Jackpot; otherwise Paid gathers the hands
 * that the game's main and side bets paid for, and the rarest of them that the game lists is
 * taken. The small helpers below pair a kind of hand with its cards, and Entry makes the record.
 * Account, id and time are left for the caller to fill in.
 */
namespace Vell.Server;

/// <summary>Finds in a finished hand what makes it worth listing.</summary>
static class SpecialHands
{
    const string FaceDown = "n";
    const int MostCounted = 8;

    /// <summary>The jackpot, or the rarest listed hand that was paid. Cards that nobody saw stay face down, and are not named.</summary>
    public static SpecialWinner? Of(FinishedHand hand, ModeConfig pays)
    {
        if (hand.IsTournament) return null;
        var isSeen = hand.Mode.IsDealerTable() || hand.IsShown;
        // A jackpot counts even if the hand was folded or hidden. Hidden, it is entered as a high
        // card with no cards, which Entry turns into one face-down mark for each card held.
        if (hand.Jackpot > 0) return isSeen ? Entry(hand, Jackpot(hand)) : Entry(hand, (new(HandIds.HighCard), []));
        if (!isSeen || hand.IsFolded || hand.Profit <= 0) return null;

        var paid = Paid(hand, pays).Select(each => Entry(hand, each)).ToList();
        // The kinds come rarest first, so the first that matches a paid hand wins. A paid hand
        // that matches no listed kind gives null.
        return WinnerFilter.Hands(hand.Mode).Select(kind => paid.Find(kind.Matches)).FirstOrDefault(win => win is not null);
    }

    static SpecialWinner Entry(FinishedHand hand, (HandSelectorInfo Kind, List<Card> Cards) shown) => new()
    {
        GameId = hand.Log.Id,
        Mode = hand.Mode,
        MinBuy = hand.Table.Info.MinBuy,
        HandId = shown.Kind.HandId,
        IsTrioMini = shown.Kind.isTrioMini,
        IsStraightFlush = shown.Kind.isStraightFlush,
        IsJackpot = hand.Jackpot > 0,
        WinAmount = hand.Won + hand.Jackpot,
        Cards = string.Join(' ', shown.Cards is [] ? hand.Cards.Select(_ => FaceDown) : shown.Cards.Select(card => card.Value)),
    };

    /// <summary>
    /// The kind is chosen by what the game's jackpot goes by: the number of cards, the straight
    /// within the flush, or the rank. In Trio the best five of six count from a full house up, and
    /// below that the three own cards.
    /// </summary>
    static (HandSelectorInfo, List<Card>) Jackpot(FinishedHand hand) => hand.Mode switch
    {
        PokerMode.BlackJack => Counted(MadeHands.Longest(hand).Cards),
        PokerMode.HighCardFlush => Run(HandEvaluate.HighCardFlushEvaluate([.. hand.Cards, .. hand.Board])),
        PokerMode.Trio when Five([.. hand.Cards, .. hand.Board]) is { Kind.HandId: >= HandIds.FullHouse } six => six,
        PokerMode.Trio => Mini(hand.Cards),
        _ => (new(hand.Rank.Id), hand.Rank.Cards),
    };

    /// <summary>
    /// The numbers given to If are places in the hand's results. If builds a hand only when that
    /// spot paid, so slices such as the first five of the board aren't taken for a bet that didn't
    /// win.
    /// </summary>
    static IEnumerable<(HandSelectorInfo, List<Card>)> Paid(FinishedHand hand, ModeConfig pays)
    {
        var (cards, board) = (hand.Cards, hand.Board);
        return hand.Mode switch
        {
            PokerMode.Trio => [Mini(cards), .. If(2, () => Five([.. cards, .. board]))],
            PokerMode.Ridem => [Five([.. cards, .. board.Take(2)]), .. If(3, () => Mini(cards)), .. If(4, () => Five([.. cards, .. board]))],
            PokerMode.Holdem357 => [.. If(0, () => Mini(board[..3])), .. If(1, () => Five(board[..5])), .. If(2, () => Five(board))],
            PokerMode.HighCardFlush => [(new(hand.Rank.Id), hand.Rank.Cards), .. If(2, () => Run(hand.Rank))],
            PokerMode.HoldemBonus => If(4, () => (new(HoldemBonus.BonusHand(cards, Parse(hand.Log.DealerCards))), cards)),
            PokerMode.BlackJack =>
            [
                .. If(BlackJackSpot.Hot3, () => FirstThree(hand, BlackJackSpot.Hot3, pays.BlackJack.Hot3, lesser: 3)),
                .. If(BlackJackSpot.First3, () => FirstThree(hand, BlackJackSpot.First3, pays.BlackJack.First3, lesser: 1)),
                .. board.Count > 4 ? If(BlackJackSpot.BustIt, () => Counted(board)) : [],
            ],
            PokerMode.DragonTiger => If(3, () => Pair(board)),
            PokerMode.Baccarat => [.. If(2, () => Pair(board)), .. If(3, () => Pair(Parse(hand.Log.DealerCards)))],
            PokerMode.HoldemBet => [],
            _ => [(new(hand.Rank.Id), hand.Rank.Cards)],
        };

        (HandSelectorInfo, List<Card>)[] If(int spotWon, Func<(HandSelectorInfo, List<Card>)> shown) => hand.Results.At(spotWon) > 0 ? [shown()] : [];
    }

    /// <summary>The two best prizes of a side bet on the first three cards have the ids <paramref name="lesser"/> and the next.</summary>
    static (HandSelectorInfo, List<Card>) FirstThree(FinishedHand hand, int spot, int[] odds, int lesser)
    {
        // Winnings over stake give the odds that were paid, which tell the prize. With lesser 3,
        // the last odds in the table give id 4, those before them 3, and others 0.
        var paid = hand.Results[spot] / hand.Stakes[spot];
        var id = paid == odds[^1] ? lesser + 1 : paid == odds[^2] ? lesser : 0;
        var hands = MadeHands.BlackJackHands(hand);
        // After a split the second card dealt is the first of the second hand, so it is fetched
        // from there. The third is the first card on the board.
        return (new(id), [hands[0][0], hands is [_, var split] ? split[0] : hands[0][1], hand.Board[0]]);
    }

    static (HandSelectorInfo Kind, List<Card> Cards) Five(List<Card> cards)
    {
        var rank = HandEvaluate.Evaluate(cards);
        return (new(rank.Id), rank.Cards);
    }

    static (HandSelectorInfo, List<Card>) Mini(List<Card> cards) => (new(HandEvaluate.Evaluate(cards, threeCard: true).Id) { isTrioMini = true }, cards);

    /// <summary>
    /// The id is the length of the run, not a rank; the flag keeps the two apart.
    /// </summary>
    static (HandSelectorInfo, List<Card>) Run(HandResponse flush) => (new(flush.Straight.Count) { isStraightFlush = true }, flush.Straight);

    /// <summary>
    /// Eight cards or more share the id 8.
    /// </summary>
    static (HandSelectorInfo, List<Card>) Counted(List<Card> cards) => (new(Math.Min(MostCounted, cards.Count)), cards);

    /// <summary>
    /// Doesn't check for a pair: callers get here only when the pair bet has paid.
    /// </summary>
    static (HandSelectorInfo, List<Card>) Pair(List<Card> cards) => (new(HandIds.OnePair), cards[..2]);

    static List<Card> Parse(string row) => [.. Card.Split(row).Select(code => new Card(code))];
}
