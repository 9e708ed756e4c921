using static Vell.Rules.PokerMode;

namespace Vell.Client;

/// <summary>Where the history finds the cards of a game.</summary>
/// <param name="HoleCards">How many a seat is dealt.</param>
sealed record LogFamily(int HoleCards, params LogFamily.Hand[] Middle)
{
    public static LogFamily Of(PokerMode mode) => (mode, ModeFacts.Of(mode)) switch
    {
        (BlackJack, _) => new(2, new Hand("Dealer", 2)),
        (Holdem357, _) => new(0, new("Hand3", 3), new("Hand5", 2, Skip: 3), new("Hand7", 2, Skip: 5)),
        (DragonTiger, _) => new(0, new("Dragon", 1), new("Tiger", 1, IsApart: true)),
        (Baccarat, _) => new(0, new("Player", 2), new("Banker", 2, IsApart: true)),
        (_, { DealerHasHoleCards: true }) => new(2, new("Board", 5), new("Dealer", 2, IsApart: true)),
        var (_, facts) => new(mode.HoleCards(), new Hand(facts.BoardIsDealers ? "Dealer" : "Board", facts.BoardSize)),
    };

    /// <summary>With face-down cards for those that are missing.</summary>
    public static string[] FillUp(IEnumerable<string> cards, int count) => [.. cards, .. Enumerable.Repeat(Card.Hidden, Math.Max(0, count - cards.Count()))];

    public static string HandName(long handId, PokerMode mode) => HandEvaluate.HandNameLocalization((int)handId, mode, isMini: mode == Trio);

    /// <summary>Cards in the middle of the table.</summary>
    /// <param name="Count">As many as are dealt at least.</param>
    /// <param name="IsApart">Recorded as <see cref="GameLogDto.DealerCards"/>, not among <see cref="GameLogDto.Cards"/>.</param>
    public sealed record Hand(string Name, int Count, int Skip = 0, bool IsApart = false);
}
