namespace Vell.Client;

/// <summary>When things happen in a hand, in seconds from the message that starts them.</summary>
public static class HandTimeline
{
    public const double CardFlight = 0.4, BoardFlight = 0.2, Spreading = 0.3;

    /// <summary>From a new street to the ranking of the hands: by then its cards can be read.</summary>
    public const double StreetShown = 1;

    public const double DealerNamed = 0.3, DealerShown = 0.5;

    const double DealPace = 0.075, FlipPace = 0.05;

    /// <summary>One card a seat, round after round: card k of a seat leaves at its delay plus k round times.</summary>
    public static IEnumerable<(int SitNo, double Delay, double RoundTime)> Deal(IReadOnlyList<int> sits) =>
        sits.Select((sitNo, place) => (sitNo, place * DealPace, sits.Count * DealPace));

    /// <summary>1 for the flop, 2 for the turn, 3 for the river, and alike in the dealer games; none for cards of another kind.</summary>
    public static int? Street(string type) => type switch
    {
        "flop" or "first" or "hand3" => 1,
        "street" or "last" or "hand5" => 2,
        "river" or "hand7" => 3,
        _ => null,
    };

    public static int StreetOfBoard(int cards, PokerMode mode) =>
        ModeFacts.Of(mode) is var facts && facts.IsStaged ? cards / 2 : Math.Max(0, cards + 1 - facts.FlopSize);

    public static IEnumerable<BoardStep> Board(string type, string[] cards, PokerMode mode) => type switch
    {
        "flop" or "first" or "dealer" => cards.Select((card, index) => Step(index, card, mode)),
        "last" => cards.Select((card, index) => Step(index, card, mode)).Skip(1),
        "street" or "river" => cards.Take(1).Select(card => Step(Street(type)!.Value + ModeFacts.Of(mode).FlopSize - 2, card, mode)),
        "hand3" or "hand5" or "hand7" => cards.Select((card, place) =>
            new BoardStep(place + type switch { "hand3" => 0, "hand5" => 3, _ => 5 }, card, null, place * BoardFlight, place * BoardFlight)),
        _ => [],
    };

    /// <summary>The ticking starts 8.25 s before the turn ends.</summary>
    public static double Warning(double turnLength, double elapsed = 0) => Math.Max(0, turnLength - 8.25 - elapsed);

    static BoardStep Step(int index, string card, PokerMode mode)
    {
        if (mode == PokerMode.CaribbeanStud)
        {
            var leavesAt = index == 0 ? 0 : 0.65 + index * 0.1;
            return new(index, card, null, leavesAt + BoardFlight + 0.02, leavesAt);
        }
        var spreads = ModeFacts.Of(mode) is var facts && (facts.BoardIsDealers || facts.FlopSize > 1 && index < facts.FlopSize);
        return spreads ? new(index, card, Spreading, 2 * Spreading + index * FlipPace) : new(index, card, null, 2 * BoardFlight);
    }
}
