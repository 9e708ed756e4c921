namespace Vell.Client;

/// <summary>Where things lie on the table screen, from the middle of the canvas with y up.</summary>
public static class TableLayout
{
    public const int MostSeats = 9;
    const double BoardPitch = 130;

    /// <summary>Where cards come from and where they go at the end of a hand.</summary>
    public static readonly Point DealSpot = new(0, 330);
    public static readonly Point TablePot = new(0, 230), Rake = new(150, 160), Prize = new(730, 390);
    public static readonly Point FoldLeft = new(-110, 250), FoldRight = new(110, 250);

    /// <summary>The viewer's seat stands to the left of the middle, to leave room for the viewer's cards.</summary>
    static readonly SeatPlace Own = new(new(-136, -250), new(-240, -120), new(-110, -146)) { Win = new(-300, -232) };
    static readonly SeatPlace Bottom = new(new(0, -250), new(-150, -120), new(110, -150)) { Win = new(-170, -232) };

    // Clockwise from the top; the left half is their mirror image.
    static readonly Dictionary<int, SeatPlace[]> RightHalf = new()
    {
        [3] = [Place(690, 160, 470, 60, 450, 190)],
        [5] = [Place(440, 356, 400, 130, 290, 220), Place(716, -70, 500, -40, 550, 60)],
        [7] = [Place(330, 378, 250, 192, 390, 196), Place(742, 170, 520, 100, 560, 10), Place(590, -176, 410, -90, 320, -150)],
        [9] =
        [
            Place(248, 386, 250, 192, 348, 212), Place(588, 304, 420, 140, 510, 136),
            Place(764, 44, 554, 34, 584, -50), Place(540, -192, 380, -96, 470, -66),
        ],
    };

    public static bool Has(int seats) => RightHalf.ContainsKey(seats);

    /// <summary>The screen slot of a seat, clockwise from the top right, when the seat <paramref name="ringIndex"/> is at the bottom.</summary>
    public static int Slot(int sitNo, int seats, int ringIndex) => (sitNo + seats + seats / 2 - ringIndex) % seats;

    public static SeatPlace Seat(int slot, int seats, bool isViewer = false) => Around(RightHalf[seats], slot, isViewer ? Own : Bottom);

    internal static SeatPlace Around(SeatPlace[] rightHalf, int slot, SeatPlace bottom) =>
        slot == rightHalf.Length ? bottom : slot < rightHalf.Length ? rightHalf[slot] : rightHalf[2 * rightHalf.Length - slot].Mirrored;

    public static Point BoardCard(int index) => new((index - 2) * BoardPitch, 54);

    public static double OwnCardsX(int count) => count <= 2 ? 112 : 140 + 31 * Math.Max(0, count - 4);

    /// <summary>The viewer's cards lie in a fan beside the seat.</summary>
    public static (Point Place, double Angle, double Scale) OwnCard(int index, int count)
    {
        var fromMiddle = index - (count - 1) / 2.0;
        return count <= 2 ? (new(OwnCardsX(count) + 108 * fromMiddle, -276), -11 * fromMiddle, 1.24)
            : (new(OwnCardsX(count) + 62 * fromMiddle, -272 - 4 * fromMiddle * fromMiddle), -7 * fromMiddle, 1.1);
    }

    static SeatPlace Place(double x, double y, double potX, double potY, double dealerX, double dealerY) =>
        new(new(x, y), new(potX, potY), new(dealerX, dealerY));
}
