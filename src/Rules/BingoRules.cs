namespace Vell.Rules;

/// <summary>
/// Table bingo. Each hand covers the cells of a five-by-five card that it has shown to the player. The prize starts at five card rewards,
/// and grows by one with each full row, column and diagonal.
/// </summary>
public static class BingoRules
{
    public const int Side = 5, Cells = Side * Side, LeastRewards = 5, MostRewards = LeastRewards + 2 * Side + 2;

    /// <summary>What stands on the card in the place of a playing card that has been dealt.</summary>
    public const string Covered = Card.Hidden;

    /// <summary>A stake on this spot at trio makes the dealer's cards the player's too.</summary>
    public const int SixCardSpot = 2;

    static readonly int[][] Lines =
    [
        .. Enumerable.Range(0, Side).SelectMany(at => new[] { Line(at * Side, 1), Line(at, Side) }), Line(0, Side + 1), Line(Side - 1, Side - 1),
    ];

    /// <summary>The client draws a card to look at, and buys it by its hash.</summary>
    public static string[] Draw(string hash) => [.. Deck.GetCards(hash).Take(Cells).Select(card => card.Value)];

    /// <summary>The cells of each line that is wholly covered.</summary>
    public static int[][] FullLines(string[] cards) => Array.FindAll(Lines, line => line.All(cell => cards.ElementAtOrDefault(cell) == Covered));

    /// <summary>The cards of a hand that count for a player who takes part in it.</summary>
    /// <param name="middle">The board, the dealer's row, or both hands at baccarat and dragon tiger.</param>
    public static IEnumerable<string> Counted(PokerMode mode, List<Card> own, List<Card> middle, bool hasSixCardBet) => (mode switch
    {
        PokerMode.BlackJack or PokerMode.CaribbeanStud or PokerMode.WildCardStud => own,
        PokerMode.HighCardFlush => own is [] ? own : HandEvaluate.HighCardFlushEvaluate(own).Cards,
        PokerMode.Trio when !hasSixCardBet => own,
        _ => own.Concat(middle),
    }).Select(card => card.Value);

    static int[] Line(int first, int step) => [.. Enumerable.Range(0, Side).Select(index => first + index * step)];
}
