namespace Vell.Client;

/// <summary>A part of the felt that all seats bet on.</summary>
/// <param name="Tint">A key of the palette.</param>
/// <param name="Pays">Printed under its name.</param>
public sealed record BetField(Point Middle, Size Size, string Tint, string Pays)
{
    /// <summary>The height that name and odds take.</summary>
    public const double Heading = 68;

    /// <summary>The key of a line at its foot that says when it wins.</summary>
    public string? NoteKey { get; init; }

    /// <summary>Too low for a heading: its name is at the left end, and its odds at the right.</summary>
    public bool IsStrip => Size.Height < 110;
}
