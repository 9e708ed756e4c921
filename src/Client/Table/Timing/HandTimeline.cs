namespace Vell.Client;

/// <summary>When things happen in a hand, in seconds from the message that starts them.</summary>
public static class HandTimeline
{
    public const double CardFlight = 0.4, BoardFlight = 0.2, Spreading = 0.3;

    /// <summary>From a new street to the ranking of the hands: by then its cards can be read.</summary>
    public const double StreetShown = 1;

    const double DealPace = 0.075, FlipPace = 0.05;

    /// <summary>One card a seat, round after round: card k of a seat leaves at its delay plus k round times.</summary>
    public static IEnumerable<(int SitNo, double Delay, double RoundTime)> Deal(IReadOnlyList<int> sits) =>
        sits.Select((sitNo, place) => (sitNo, place * DealPace, sits.Count * DealPace));

    /// <summary>1 for the flop, 2 for the turn, 3 for the river; none for cards of another kind.</summary>
    public static int? Street(string type) => type switch { "flop" => 1, "street" => 2, "river" => 3, _ => null };

    public static int StreetOfBoard(int cards) => Math.Max(0, cards - 2);

    public static IEnumerable<BoardStep> Board(int street, string[] cards) => street == 1
        ? cards.Select((card, index) => new BoardStep(index, card, Spreading, 2 * Spreading + index * FlipPace))
        : cards.Take(1).Select(card => new BoardStep(street + 1, card, null, 2 * BoardFlight));

    /// <summary>The ticking starts 8.25 s before the turn ends.</summary>
    public static double Warning(double turnLength, double elapsed = 0) => Math.Max(0, turnLength - 8.25 - elapsed);
}
