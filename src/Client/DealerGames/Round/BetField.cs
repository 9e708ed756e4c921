namespace Vell.Client;

/// <summary>A part of the felt that all seats bet on.</summary>
/// <param name="Tint">A key of the palette.</param>
/// <param name="Pays">Printed under its name.</param>
public sealed record BetField(Point Middle, Size Size, string Tint, string Pays)
{
    /// <summary>The height that name and odds take.</summary>
    public const double Heading = 80;

    /// <summary>What the one and the other take at the ends of a strip.</summary>
    public const double StripEnd = 140;

    /// <summary>The key of a line at its foot that says when it wins.</summary>
    public string? NoteKey { get; init; }

    /// <summary>Too low for a heading: its name is at the left end, and its odds at the right.</summary>
    public bool IsStrip => Size.Height < 110;

    /// <summary>The nearest place where chips of this scale cover neither name nor odds.</summary>
    public Point Clear(Point place, double scale)
    {
        var (aside, above, below) = (44 * scale, 54 * scale, 32 * scale);
        var way = place - Middle;
        var width = Size.Width / 2 - aside - (IsStrip ? StripEnd : 0);
        var (lowest, highest) = (below - Size.Height / 2, Size.Height / 2 - above - (IsStrip ? 0 : Heading));
        return Middle + new Point(Math.Max(-width, Math.Min(width, way.X)), Math.Max(lowest, Math.Min(highest, way.Y)));
    }
}
