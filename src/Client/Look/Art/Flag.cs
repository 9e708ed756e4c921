/*
 * Draws the flag that Artwork finds for the code in Of, stretched to the bounds; a code without a
 * flag gives a globe in a centred square, and a null or empty one nothing at all.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>A country's flag with round corners, by ISO code; a globe for a code that names none.</summary>
public class Flag : Painting
{
    public static readonly StyledProperty<string?> OfProperty = AvaloniaProperty.Register<Flag, string?>(nameof(Of));

    public string? Of { get => GetValue(OfProperty); set => SetValue(OfProperty, value); }

    protected override string Subject => Of ?? "";

    protected override void Paint(Easel canvas, float width, float height)
    {
        var place = SKRect.Create(width, height);
        if (Artwork.Flag(Of) is not { } flag)
        {
            if (!string.IsNullOrEmpty(Of)) canvas.DrawImage(Artwork.SkiaPicture("🌍"), place.AspectFit(new SKSize(1, 1)), Paints.Smooth);
            return;
        }
        using var shape = new SKRoundRect(place, 3);
        // The clip cuts off the outer half of this line, so 1 of its 2 remains.
        using var edge = Paints.Line(0x50FFFFFF, 2);
        canvas.ClipRoundRect(shape);
        canvas.DrawImage(flag, place, Paints.Smooth);
        canvas.DrawRoundRect(shape, edge);
    }
}
