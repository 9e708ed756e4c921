/*
 * Holds the chip places that Position reads for bet spots: BetSpots picks a table by PositionType,
 * the slot picks the row and potIndex the point. Slots run clockwise from the right, so the middle
 * row belongs to the seat turned to the bottom. TablePlaces.Spot then stretches and shifts the
 * point: (425, 127) lands at (476, 167.24) in its Rings frame. An index past the end throws inside
 * Position, which reports it and answers with the centre.
 */
using Points = System.Collections.Generic.IReadOnlyList<Vell.Client.TablePoint>;

namespace Vell.Client;

// The bet spots of the dealer games: by slot, then by bet index.
public static partial class RoomPos
{
    /// <summary>
    /// The left rows mirror the places, not the bet order: bet 1 is (367, 100) on the right but
    /// (-380, 170) on the left, the mirror of bet 2.
    /// </summary>
    public static readonly IReadOnlyList<Points> TrioPot =
    [
        [(425, 127), (367, 100), (380, 170), (492, 118)],
        [(335, -39), (270, -45), (317, 16), (395, -72)],
        [(0, -30), (-105, -110), (105, -110), (0, -120)],
        [(-335, -39), (-317, 16), (-270, -45), (-395, -72)],
        [(-425, 127), (-380, 170), (-367, 100), (-492, 118)],
    ];

    public static readonly IReadOnlyList<Points> HighCardFlushPot =
    [
        [(445, 70), (355, 10), (495, 150), (460, -20)],
        [(0, -55), (-150, -55), (150, -55), (0, -135)],
        [(-445, 70), (-495, 150), (-355, 10), (-460, -20)],
    ];

    public static readonly IReadOnlyList<Points> UltimatePot =
    [
        [(400, -30), (495, 130), (385, 80), (512, 25)],
        [(-115, -100), (115, -100), (0, -40), (0, -160)],
        [(-495, 130), (-400, -30), (-385, 80), (-512, 25)],
    ];

    /// <summary>
    /// The same list as UltimatePot, so a change there moves both. Static fields are set in textual
    /// order; above UltimatePot this would be null.
    /// </summary>
    public static readonly IReadOnlyList<Points> WildCardStudPot = UltimatePot;

    /// <summary>
    /// Bets 4 and 5 share one point in each row.
    /// </summary>
    public static readonly IReadOnlyList<Points> HoldemBonusPot =
    [
        [(471, 25), (444, 102), (485, 144), (512, 93), (407, -10), (407, -10)],
        [(-65, -95), (57.5, -95), (152.5, -95), (246, -95), (-175, -75), (-175, -75)],
        [(-478, 40), (-379, 53), (-334, 13), (-403, 0), (-511, 100), (-511, 100)],
    ];

    public static readonly IReadOnlyList<Points> RidemPot =
    [
        [(472, 37), (380, -30), (526, 120), (366, 54), (426, 115), (426, 115)],
        [(0, -130), (-155, -111), (155, -111), (-61, -37), (62, -37), (62, -37)],
        [(-475, 35), (-530, 125), (-380, -30), (-427, 116), (-366, 52), (-366, 52)],
    ];

    public static readonly IReadOnlyList<Points> BlackJackPot =
    [
        [(470, 40), (370, -40), (350, 65), (410, 130), (530, 140), (330, 130), (407, 80)],
        [(0, -120), (-150, -90), (-60, -10), (60, -10), (150, -90), (0, 0), (0, -35)],
        [(-475, 40), (-535, 140), (-413, 130), (-351, 65), (-370, -40), (-330, 130), (-407, 80)],
    ];

    public static readonly IReadOnlyList<Points> CasinoHoldemPot =
    [
        [(475, 7), (400, 95), (530, 95)],
        [(40, -85), (-142, -85), (184, -85)],
        [(-530, 95), (-400, 95), (-475, 7)],
    ];

    public static readonly IReadOnlyList<Points> CaribbeanStudPot =
    [
        [(470, 0), (425, 85), (535, 105)],
        [(-95, -115), (0, -35), (95, -115)],
        [(-535, 105), (-425, 85), (-470, 0)],
    ];

    public static readonly IReadOnlyList<Points> CaribbeanHoldemPot =
    [
        [(415, 150), (505, 135)],
        [(335, -5), (415, -50)],
        [(0, -45), (0, -130)],
        [(-335, -5), (-415, -50)],
        [(-415, 150), (-505, 135)],
    ];

    /// <summary>
    /// The viewer's spots lie 100 to the right of the others', 95 at the last.
    /// </summary>
    public static readonly IReadOnlyList<Points> Holdem357Pot = SharedSpots(
        own: [(-425, -115), (-100, -115), (200, -115), (510, -115)],
        others: [(-525, -115), (-200, -115), (100, -115), (415, -115)]);

    public static readonly IReadOnlyList<Points> DragonTigerPot = SharedSpots(
        own: [(-320, 10), (450, 10), (50, -70), (50, -170)],
        others: [(-450, 10), (320, 10), (-50, -70), (-50, -170)]);

    public static readonly IReadOnlyList<Points> BaccaratPot = SharedSpots(
        own: [(-255, -60), (355, -60), (-475, 35), (575, 35), (50, -80)],
        others: [(-355, -60), (255, -60), (-575, 35), (475, 35), (-50, -80)]);

    /// <summary>
    /// Index 3 is 7 / 2, the slot at the bottom. The other six slots share one list, so their chips
    /// fall on the same places.
    /// </summary>
    static Points[] SharedSpots(Points own, Points others) => [others, others, others, own, others, others, others];
}
