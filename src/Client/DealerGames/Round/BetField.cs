namespace Vell.Client;

/// <summary>A part of the felt that all seats bet on.</summary>
/// <param name="Tint">A key of the palette.</param>
/// <param name="Pays">Printed under its name.</param>
public sealed record BetField(Point Middle, Size Size, string Tint, string Pays)
{
    /// <summary>The height that name and odds take.</summary>
    public const double Heading = 68;

    /// <summary>Where the stack of the seat in front lies, from the middle.</summary>
    public static readonly Point Front = new(0, -Heading / 2);

    /// <summary>The key of a line at its foot that says when it wins.</summary>
    public string? NoteKey { get; init; }

    /// <summary>The other seats have small piles down both edges, in the order in which they sit round the table.</summary>
    public (Point Place, double Scale) Place(int slot, int seats)
    {
        var front = seats / 2;
        if (slot == front) return Size.Height < 170 ? (Middle + Front - new Point(0, 14), TrioBet.SmallestScale) : (Middle + Front - new Point(0, 10), 1);
        var (side, row) = slot < front ? (1, slot) : (-1, seats - 1 - slot);
        var scale = Math.Min(0.7, Size.Width / 380);
        var pitch = (Size.Height - Heading - (NoteKey is null ? 20 : 60)) / front;
        return (Middle + Front + new Point(side * (Size.Width / 2 - 62 * scale), ((front - 1) / 2.0 - row) * pitch - 12 * scale), scale);
    }
}
