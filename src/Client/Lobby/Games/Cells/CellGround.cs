/*
 * Paints the card's ground in layers, from back to front: a body shaded out of Colour, the rays, a
 * dark patch for the text and a pale rim. Rays and patch are clipped to the card; the rim comes
 * after the clip is lifted.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>The card behind a game: its colour, lit from the middle by rays and dark where the text stands.</summary>
public sealed class CellGround : Painting
{
    /// <summary>
    /// CellAura uses it too, so that halo and card share their corners.
    /// </summary>
    public const float Radius = 44;

    public static readonly StyledProperty<Color> ColourProperty = AvaloniaProperty.Register<CellGround, Color>(nameof(Colour));

    const int RayCount = 18;

    public Color Colour { get => GetValue(ColourProperty); set => SetValue(ColourProperty, value); }

    protected override string Subject => Colour.ToString();

    protected override void Paint(Easel canvas, float width, float height)
    {
        var (colour, x, y) = (Colour.ToUInt32(), width / 2, height * 0.33f);
        using var card = new SKRoundRect(SKRect.Create(width, height), Radius);
        using (var body = Paints.Pool(x, y, height * 0.74f, 1, Paints.Mix(colour, 0xFFFFF4C0, 0.62f), Paints.Mix(colour, 0xFFFFFFFF, 0.06f),
            Paints.Mix(colour, 0xFF14052E, 0.48f), Paints.Mix(colour, 0xFF100428, 0.86f))) canvas.DrawRoundRect(card, body);

        canvas.Save();
        // The ray tips lie a whole width from the middle, beyond the card's sides at half a width,
        // and must be cut off.
        canvas.ClipRoundRect(card);
        using var rays = new SKPath();
        // Each ray is a triangle from the centre. With 18 of them the step is 20 degrees, so 0.2
        // to either side makes a ray 8 degrees wide and a gap of 12.
        for (var i = 0; i < RayCount; i++) rays.AddPoly([new(x, y), Tip(i - 0.2f), Tip(i + 0.2f)]);
        using (var light = Paints.Pool(x, y * 0.8f, width * 0.72f, 0.86f, 0x90FFF0B0, 0x40FFE9A0, 0x00FFE9A0)) canvas.DrawPath(rays, light);
        using (var floor = Paints.Pool(x, height * 0.575f, width * 0.5f, 0.13f, 0x90100428, 0x00100428)) canvas.DrawRect(0, height * 0.5f, width, 100, floor);
        canvas.Restore();

        card.Deflate(2, 2);
        using var rim = Paints.Down(0, height, 0xC0FFFFFF, 0x40FFFFFF, 0x30FFFFFF).Stroked(4);
        canvas.DrawRoundRect(card, rim);

        // Ray 0 points straight up, since y grows downwards, and 4.5 points right.
        SKPoint Tip(float ray) => new(x + width * MathF.Sin(ray * MathF.Tau / RayCount), y - width * MathF.Cos(ray * MathF.Tau / RayCount));
    }
}
