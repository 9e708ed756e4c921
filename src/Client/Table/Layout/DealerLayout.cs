namespace Vell.Client;

/// <summary>Where things lie at a table that is played against the dealer, from the middle of the canvas with y up.</summary>
public static class DealerLayout
{
    const double FrontPitch = 152, RowPitch = 116;

    /// <summary>The middle of the dealer's picture; the table hides its lower edge.</summary>
    public static readonly Point Figure = new(0, 440);

    public static readonly Point Tray = new(0, 338), Print = new(0, 4), Shoe = new(350, 320), Dial = new(400, 338);

    static readonly SeatPlace Own = Place(-136, -262, 0, -92), Front = Place(0, -262, 0, -92);

    // Clockwise from the dealer; the left half is their mirror image. The place of the bet is the middle of the seat's spots.
    static readonly Dictionary<int, (double SpotScale, SeatPlace[] Places)> RightHalf = new()
    {
        [3] = (0.7, [Place(682, -160, 500, -24)]),
        [5] = (0.64, [Place(776, 100, 540, 150), Place(588, -194, 470, -50)]),
        [7] = (0.54, [Place(786, 200, 560, 206), Place(744, -40, 520, 56), Place(586, -208, 476, -88)]),
    };

    public static bool Has(int seats) => RightHalf.ContainsKey(seats);

    public static SeatPlace Seat(int slot, int seats, bool isViewer = false) => TableLayout.Around(RightHalf[seats].Places, slot, isViewer ? Own : Front);

    /// <summary>The seat in front has its spots in one row; the others have theirs smaller, and in two rows when there are more than three.</summary>
    public static (Point Place, double Scale) Spot(int slot, int seats, int spot, int spots)
    {
        var (middle, isFront) = (Seat(slot, seats).Pot, slot == seats / 2);
        var scale = isFront ? 1 : RightHalf[seats].SpotScale;
        var upper = isFront || spots <= 3 ? spots : (spots + 1) / 2;
        var (column, columns, y) = upper == spots ? (spot, spots, 0)
            : spot < upper ? (spot, upper, RowPitch / 2) : (spot - upper, spots - upper, -RowPitch / 2);
        return (middle + new Point((column - (columns - 1) / 2.0) * FrontPitch, y) * scale, scale);
    }

    /// <summary>A card of the row in the middle, which lies lower when the dealer has two cards of his own above it.</summary>
    public static Point BoardCard(int index, ModeFacts facts) => facts switch
    {
        { IsStaged: true } => new((index - 3) * 102 + (index < 3 ? -50 : index < 5 ? 0 : 50), 222),
        { HasSideCard: true } => new((index - 0.5) * 128 + (index == facts.BoardSize - 1 ? 76 : 0), 176),
        _ => new((index - (facts.BoardSize - 1) / 2.0) * (facts.BoardSize > 5 ? 100 : 128), facts.DealerHasHoleCards ? 62 : 176),
    };

    public static Point DealerCard(int index) => new((index - 0.5) * 96, 220);

    public static Point DealerHandName(ModeFacts facts) => facts.DealerHasHoleCards ? new(230, 220) : new(0, 66);

    static SeatPlace Place(double x, double y, double spotsX, double spotsY) => new(new(x, y), new(spotsX, spotsY), default);
}
