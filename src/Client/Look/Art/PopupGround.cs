using Avalonia.Media.Immutable;
using SkiaSharp;

namespace Vell.Client;

/// <summary>The body of a popup: a barely visible quilt, brighter towards the top, in a gold rim, with its shadow.</summary>
public class PopupGround : Painting
{
    const float Radius = 40, Stitch = 56;

    static readonly ImmutableSolidColorBrush Cloth = new(0xFF2D186C);
    static readonly ImmutablePen Rim = new(0xFFF3B93A, 4);

    protected override double Bleed => 80;

    // Painted at once although it is large: a popup cannot wait for its ground.
    protected override string Subject => "";

    // A busy computer may take a while, and what is written on it must be legible at once.
    protected override void DrawMeanwhile(DrawingContext context) =>
        context.DrawRectangle(Cloth, Rim, new Rect(Bounds.Size).Deflate(2), Radius - 2, Radius - 2);

    protected override void Paint(Easel canvas, float width, float height)
    {
        using (var shadow = Paints.Fill(0xD0060018).Blurred(20)) canvas.DrawRoundRect(0, 20, width, height, Radius, Radius, shadow);
        using (var rim = Paints.Down(0, height, 0xFFFFF3B8, 0xFFF3B93A, 0xFFB06A12, 0xFFFFD766)) canvas.DrawRoundRect(0, 0, width, height, Radius, Radius, rim);
        using var inside = new SKRoundRect(new SKRect(4, 4, width - 4, height - 4), Radius - 4);
        canvas.ClipRoundRect(inside);
        using (var cloth = Paints.Down(0, height, 0xFF46299A, 0xFF2D186C, 0xFF1F0F50)) canvas.DrawPaint(cloth);
        using var line = Paints.Line(0x1ACBB0FF, 1.5f);
        using var shade = Paints.Line(0x30080020, 1.5f);
        for (var x = -height; x < width; x += Stitch)
        {
            foreach (var (paint, drop) in new[] { (shade, 1.5f), (line, 0) })
            {
                canvas.DrawLine(x, drop, x + height, height + drop, paint);
                canvas.DrawLine(x, height + drop, x + height, drop, paint);
            }
        }
        using var glow = Paints.Pool(width / 2, 0, width * 0.7f, 0.5f, 0x50B48CFF, 0x00B48CFF);
        canvas.DrawRect(0, 0, width, width * 0.35f, glow);
    }
}
