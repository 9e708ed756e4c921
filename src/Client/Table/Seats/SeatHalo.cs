/*
 * Strokes the same circle twice: a wide, strongly blurred line in the given colour, then a thin,
 * nearly sharp one mixed with white as its bright core.
 */
using Avalonia.Media.Imaging;

namespace Vell.Client;

/// <summary>A ring of coloured light round a seat's disc.</summary>
sealed class SeatHalo : Painting
{
    const float Radius = 70;

    readonly uint _colour;

    public SeatHalo(Color colour) : base(hasClearEdges: true)
    {
        _colour = colour.ToUInt32();
        // The wide stroke ends at 70 + 17 = 87 from the middle, which leaves 29 on each side for
        // its blur to run out.
        Width = 232;
        Height = 232;
        MayLag = true;
        RenderOptions.SetBitmapInterpolationMode(this, BitmapInterpolationMode.None); // it is soft anyway
    }

    protected override string Subject => $"{_colour}";

    protected override void Paint(Easel canvas, float width, float height)
    {
        using var glow = Paints.Line(_colour, 34).Blurred(13);
        using var core = Paints.Line(Paints.Mix(_colour, 0xFFFFFFFF, 0.55f), 5).Blurred(1);
        canvas.DrawCircle(width / 2, height / 2, Radius, glow);
        canvas.DrawCircle(width / 2, height / 2, Radius, core);
    }
}
