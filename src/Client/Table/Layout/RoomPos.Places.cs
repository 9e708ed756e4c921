/*
 * Lists the fixed points from which Position and BoardCards build the table screen. Position takes
 * the king lists in the four king modes, otherwise the seats that Seats picks for the mode, and
 * indexes them with the slot. A list under a size key therefore needs that many points, clockwise
 * from the right, with the bottom seat at index size / 2. A size without a key throws there, is
 * reported and gives the centre; TablePlaces.Has uses that report to tell whether a table exists.
 */
using BySize = System.Collections.Generic.IReadOnlyDictionary<int, System.Collections.Generic.IReadOnlyList<Vell.Client.TablePoint>>;
using Points = System.Collections.Generic.IReadOnlyList<Vell.Client.TablePoint>;

namespace Vell.Client;

public static partial class RoomPos
{
    // Seats, dealer buttons and bet stacks: by table size, then by slot.
    public static readonly BySize Sit = new Dictionary<int, Points>
    {
        [3] = [(700, 0), (-200, -320), (-700, 0)],
        [5] = [(400, 350), (700, 0), (-200, -320), (-700, 0), (-400, 350)],
        [7] = [(350, 350), (650, 200), (700, -100), (-200, -320), (-700, -100), (-650, 200), (-350, 350)],
        [9] = [(350, 350), (600, 225), (710, 0), (580, -220), (-200, -320), (-580, -220), (-710, 0), (-600, 225), (-350, 350)],
    };

    /// <summary>
    /// Seven is the one size here, so a king mode at another size is reported as having no place.
    /// </summary>
    public static readonly BySize Sit_KingOfTable =
        new Dictionary<int, Points> { [7] = [(600, 250), (750, 0), (550, -250), (-200, -320), (-600, -250), (-750, 0), (-600, 250)] };

    public static readonly BySize Sit_Holdem357 =
        new Dictionary<int, Points> { [7] = [(660, 200), (750, -75), (425, -300), (0, -340), (-425, -300), (-750, -75), (-660, 200)] };

    public static readonly BySize Sit_Baccarat = Sit_Holdem357;

    public static readonly BySize Sit_DragonTiger =
        new Dictionary<int, Points> { [7] = [(700, 165), (675, -100), (400, -300), (0, -360), (-400, -300), (-675, -100), (-700, 165)] };

    /// <summary>
    /// Serves Caribbean hold'em too. It has no size key, and its five points fit the slots of a
    /// five-seat table.
    /// </summary>
    public static readonly Points SitForTrio = [(700, 130), (575, -160), (-200, -320), (-575, -160), (-700, 130)];

    /// <summary>
    /// Also serves modes with seats of their own, so it must cover their sizes; TablePlaces.Has
    /// tests the seats alone.
    /// </summary>
    public static readonly BySize Dealer = new Dictionary<int, Points>
    {
        [3] = [(500, 15), (-280, -145), (-500, 15)],
        [5] = [(430, 170), (550, 40), (-280, -145), (-550, 40), (-430, 170)],
        [7] = [(390, 180), (580, 50), (530, -120), (-280, -140), (-530, -120), (-580, 50), (-390, 180)],
        [9] = [(320, 220), (460, 165), (550, -50), (425, -165), (-100, -160), (-425, -165), (-550, -50), (-460, 165), (-320, 220)],
    };

    public static readonly BySize Dealer_KingOfTable =
        new Dictionary<int, Points> { [7] = [(500, 120), (575, -40), (400, -150), (-130, -150), (-420, -150), (-575, -40), (-500, 120)] };

    /// <summary>
    /// Outside dealer games TablePlaces.BetOf sets the bottom slot's x to -190: at seven seats
    /// (-90, -85) ends at (-190, -70).
    /// </summary>
    public static readonly BySize Pot = new Dictionary<int, Points>
    {
        [3] = [(490, -30), (-90, -85), (-490, -30)],
        [5] = [(300, 180), (450, -80), (-90, -85), (-450, -80), (-300, 180)],
        [7] = [(250, 200), (450, 100), (470, -70), (-90, -85), (-470, -70), (-450, 100), (-250, 200)],
        [9] = [(230, 200), (430, 130), (480, 0), (430, -115), (-150, -100), (-430, -115), (-480, 0), (-430, 130), (-230, 200)],
    };

    public static readonly BySize Pot_KingOfTable =
        new Dictionary<int, Points> { [7] = [(375, 190), (530, 30), (415, -100), (-90, -85), (-415, -100), (-530, 30), (-375, 190)] };

    // Board cards, in card order.
    public static readonly Points TableCard = [(-260, 0), (-130, 0), (0, 0), (130, 0), (260, 0)];
    public static readonly Points TrioTableCard = [(-130, 60), (0, 60), (130, 60)];
    public static readonly Points HighCardFlushCard = [(-195, 60), (-130, 60), (-65, 60), (0, 60), (65, 60), (130, 60), (195, 60)];
    /// <summary>
    /// BoardCard widens the pitch of 65, by 1.65 to 107.25 when the dealer has hole cards.
    /// </summary>
    public static readonly Points UltimateCard = [(-130, 60), (-65, 60), (0, 60), (65, 60), (130, 60)];
    /// <summary>
    /// This and the next three share UltimateCard's list and must stay below it.
    /// </summary>
    public static readonly Points CasinoHoldemCard = UltimateCard;
    public static readonly Points WildCardStudCard = UltimateCard;
    public static readonly Points CaribbeanStudCard = UltimateCard;
    public static readonly Points CaribbeanHoldemCard = UltimateCard;
    public static readonly Points RidemCard = [(-130, 60), (-50, 60), (130, 60)];
    /// <summary>
    /// Groups of three, two and two cards, 75 apart within a group.
    /// </summary>
    public static readonly Points Holdem357TableCard = [(-350, 70), (-275, 70), (-200, 70), (0, 70), (75, 70), (275, 70), (350, 70)];

    // The label of a bet stack; L is a stack left of the middle.
    public static readonly TablePoint Pot_AmountSize = (100, 45);
    public static readonly TablePoint Pot_AmountSizeFull = (140, 45);
    public static readonly TablePoint Pot_AmountPositionL = (17, 0);
    public static readonly TablePoint Pot_AmountPositionR = (-17, 0);
    /// <summary>
    /// The icon goes on the outer side of the stack and the label inward; R negates L's x.
    /// </summary>
    public static readonly TablePoint Pot_IconPositionL = (-60, 0);
    public static readonly TablePoint Pot_IconPositionR = (60, 0);
}
