/*
 * Holds fixed layout tables for cards, folds and bet areas, and picks the layout of the viewer's
 * panel by poker mode. Tables for the viewer's and the seats' cards are read by card count first
 * and card index second, with places and turns kept apart, so a count needs entries of the same
 * length in both. Row builds the evenly spaced places.
 */
using ByCount = System.Collections.Generic.IReadOnlyDictionary<int, System.Collections.Generic.IReadOnlyList<Vell.Client.TablePoint>>;
using Points = System.Collections.Generic.IReadOnlyList<Vell.Client.TablePoint>;

namespace Vell.Client;

/// <summary>Where cards lie inside their panels, by the number of cards and then the card's index, and where those panels go.</summary>
public static class Positions
{
    /// <summary>
    /// The middle cards of three and four lie higher than the outer ones, which together with the
    /// turns below makes a fan; five and seven lie flat. Counts 1 and 6 have no entry, so an
    /// indexer lookup for them throws.
    /// </summary>
    public static readonly ByCount CurrentUserCardLocalMove = new Dictionary<int, Points>
    {
        [2] = [(-30, 70), (30, 70)],
        [3] = [(-60, 70), (0, 75), (60, 70)],
        [4] = [(-75, 65), (-25, 75), (25, 75), (75, 65)],
        [5] = Row(5, -120, 60, 65),
        [7] = Row(7, -180, 60, 75),
    };

    /// <summary>Degrees, counter-clockwise.</summary>
    public static readonly IReadOnlyDictionary<int, IReadOnlyList<double>> CurrentUserCardRotate = new Dictionary<int, IReadOnlyList<double>>
    {
        [2] = [10, -10],
        [3] = [10, 0, -10],
        [4] = [15, 5, -5, -15],
        [5] = new double[5],
        [7] = new double[7],
    };

    /// <summary>A seat's cards, face down.</summary>
    public static readonly ByCount SitCardLocalPosition = new Dictionary<int, Points>
    {
        [2] = Row(2, -10, 20, -20),
        [3] = Row(3, -25, 20, -20),
        [4] = Row(4, -25, 20, -20),
        [5] = Row(5, -40, 20, -20),
        [7] = Row(7, -45, 15, -20),
    };

    /// <summary>A seat's cards, shown.</summary>
    public static readonly ByCount SitCardLocalMove = new Dictionary<int, Points>
    {
        [2] = Row(2, -50, 100, 20),
        [3] = Row(3, -60, 60, 20),
        [4] = Row(4, -75, 50, 20),
        [5] = Row(5, -100, 50, 20),
        [7] = Row(7, -120, 40, 20),
    };

    /// <summary>
    /// Six counts from 2, thus 2 to 7, each with as many zeros as cards. It has an entry for 6,
    /// unlike the place tables.
    /// </summary>
    public static readonly IReadOnlyDictionary<int, IReadOnlyList<double>> SitCardLocalRotate =
        Enumerable.Range(2, 6).ToDictionary(count => count, IReadOnlyList<double> (count) => new double[count]);

    public static readonly Points DealerCardLocalMove = [(-35, 0), (35, 0)];
    public static readonly IReadOnlyList<double> DealerCardRotate = [0, 0];

    // A fold, by side (0 left, 1 right) and row (1 top, 0 any other).
    public static readonly IReadOnlyList<TableAngles> SitCardFoldRotateZ = [new(20, 0, -700), new(20, 0, 700)];
    public static readonly IReadOnlyList<TableAngles> SitCardFoldRotate = [new(0, 0, -20), new(0, 0, 20)];
    /// <summary>
    /// The left side's cards move 20 to the right and the right side's 20 to the left, with y at 10
    /// in the top row and -10 in any other.
    /// </summary>
    public static readonly IReadOnlyList<Points> SitCardFoldLocalMove = [[(20, 10), (20, -10)], [(-20, 10), (-20, -10)]];

    /// <summary>Where the dealer's chips come from and lost bets go.</summary>
    public static readonly TablePoint TrioBetFoldPosition = (0, 250);

    /// <summary>
    /// One bet can own several areas, so an entry's position is not its bet: indexes 3 and 4 have
    /// two areas each, 5 and 6 four, and both pairs mirror each other in x. Sizes count from the
    /// centre, so the first area runs from -200 to 200 in x and from 115 to 185 in y.
    /// </summary>
    public static readonly IReadOnlyList<BetPosInfo> BetPos =
    [
        new(0, (0, 150), (200, 35)),
        new(1, (-600, -35), (100, 75)),
        new(2, (600, -35), (100, 75)),
        new(3, (-180, -245), (125, 25)),
        new(3, (-140, -175), (90, 30)),
        new(4, (140, -175), (90, 30)),
        new(4, (180, -245), (125, 25)),
        new(5, (-365, 0), (30, 30)),
        new(5, (-375, -100), (30, 30)),
        new(5, (-300, -80), (15, 20)),
        new(5, (-410, -185), (20, 20)),
        new(6, (365, 0), (30, 30)),
        new(6, (375, -100), (30, 30)),
        new(6, (300, -80), (15, 20)),
        new(6, (410, -185), (20, 20)),
        new(7, (0, -20), (150, 50)),
    ];

    /// <summary>The place of the viewer's own cards.</summary>
    public static TablePoint CurrentUser(PokerMode mode) => mode switch
    {
        PokerMode.Omaha => (75, -315),
        PokerMode.Trio => (25, -400),
        PokerMode.HighCardFlush => (15, -380),
        PokerMode.Ultimate or PokerMode.CasinoHoldem or PokerMode.CaribbeanHoldem => (50, -400),
        PokerMode.HoldemBonus => (75, -380),
        PokerMode.Ridem => (100, -400),
        PokerMode.CaribbeanStud or PokerMode.WildCardStud => (150, -400),
        _ => (0, -315),
    };

    /// <summary>
    /// Modes not named fall to the last arm, so a new mode gets 1.5 without any error.
    /// </summary>
    public static double CurrentUserScale(PokerMode mode) => mode switch
    {
        PokerMode.HighCardFlush => 1.3,
        PokerMode.Holdem357 => 1,
        _ => 1.5,
    };

    public static TablePoint CurrentUserSize(PokerMode mode) => mode switch
    {
        PokerMode.Trio => (225, 50),
        PokerMode.HighCardFlush => (495, 50),
        _ => (200, 50),
    };

    /// <summary>The place of the banner that names the viewer's hand.</summary>
    public static TablePoint HandViewer(PokerMode mode) => mode switch
    {
        PokerMode.Trio => (0, 230),
        PokerMode.HighCardFlush => (0, 250),
        PokerMode.CaribbeanStud or PokerMode.WildCardStud => (0, 220),
        _ => (0, -20),
    };

    /// <summary>
    /// Starts at firstX and does not centre: Row(5, -120, 60, 65) gives x of -120, -60, 0, 60 and
    /// 120, but Row(3, -25, 20, -20) gives -25, -5 and 15. A centred row needs firstX = -step *
    /// (count - 1) / 2.
    /// </summary>
    static TablePoint[] Row(int count, double firstX, double step, double y) =>
        [.. Enumerable.Range(0, count).Select(index => new TablePoint(firstX + index * step, y))];
}
