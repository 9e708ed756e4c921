/*
 * Paints a rounded card in layers, from the back to the front: shadow, flat colour, light,
 * darkened lower part, rim. The three in the middle fill the whole canvas and get their round
 * corners from the clip alone. PaintLight adds the glow and, with HasRays, the rays, both around
 * the spot that Light names. Subject puts each setting that Paint reads into one text, so a new
 * setting belongs there too.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>What something on sale stands on, from a tile to a whole stage: a strong colour, lit where its picture is, dark where its words are.</summary>
public sealed class SaleGround : Painting
{
    public static readonly StyledProperty<Color> ColourProperty = AvaloniaProperty.Register<SaleGround, Color>(nameof(Colour), Color.FromUInt32(0xFF6A28C0));
    public static readonly StyledProperty<Point> LightProperty = AvaloniaProperty.Register<SaleGround, Point>(nameof(Light), new(0.5, 0.3));
    public static readonly StyledProperty<bool> HasRaysProperty = AvaloniaProperty.Register<SaleGround, bool>(nameof(HasRays));
    public static readonly StyledProperty<bool> IsBestProperty = AvaloniaProperty.Register<SaleGround, bool>(nameof(IsBest));

    /// <summary>
    /// An even count keeps wide and narrow rays alternating where the circle closes.
    /// </summary>
    const int RayCount = 18;

    public SaleGround() => IsHitTestVisible = false;

    public Color Colour { get => GetValue(ColourProperty); set => SetValue(ColourProperty, value); }

    /// <summary>The brightest spot, in parts of width and height.</summary>
    public Point Light { get => GetValue(LightProperty); set => SetValue(LightProperty, value); }

    public bool HasRays { get => GetValue(HasRaysProperty); set => SetValue(HasRaysProperty, value); }

    /// <summary>In a gold rim.</summary>
    public bool IsBest { get => GetValue(IsBestProperty); set => SetValue(IsBestProperty, value); }

    /// <summary>Set it before it is shown.</summary>
    public float Radius { get; set; } = 28;

    /// <summary>
    /// Room beyond the bounds for the shadow, which lies 8 lower than the card and is blurred.
    /// </summary>
    protected override double Bleed => 30;
    protected override string Subject => $"{Colour} {Light} {HasRays} {IsBest} {Radius}";

    protected override void Paint(Easel canvas, float width, float height)
    {
        var whole = SKRect.Create(width, height);
        using (var shadow = Paints.Fill(0xA0060018).Blurred(8)) canvas.DrawRoundRect(0, 8, width, height, Radius, Radius, shadow);

        canvas.Save();
        using (var shape = new SKRoundRect(whole, Radius)) canvas.ClipRoundRect(shape);
        canvas.DrawColor(Colour.ToUInt32());
        // On a tile of 400 by 300, a Light of (0.5, 0.3) puts the middle at (200, 90), with a
        // reach of 240.
        PaintLight(canvas, new(width * (float)Light.X, height * (float)Light.Y), Math.Max(width, height) * 0.6f);
        using (var ground = Paints.Down(height * 0.35f, height, 0x00100428, 0x78100428, 0xC8100428)) canvas.DrawPaint(ground);
        // The clip must end before the rim is drawn: a stroke of 5 on an outline 1 inside the edge
        // reaches 1.5 past it, and would be cut.
        canvas.Restore();

        using var rim = IsBest
            ? Paints.Down(0, height, 0xFFFFF3B8, 0xFFF3B93A, 0xFFB06A12, 0xFFFFD766)
            : Paints.Down(0, height, 0xC0E0D0FF, 0x607B5CE0, 0x50503AA8);
        rim.Style = SKPaintStyle.Stroke;
        rim.StrokeWidth = IsBest ? 5 : 3;
        canvas.DrawRoundRect(SKRect.Inflate(whole, -1, -1), Radius, Radius, rim);
    }

    void PaintLight(Easel canvas, SKPoint middle, float reach)
    {
        using (var glow = Paints.Pool(middle.X, middle.Y, reach, 1, 0x58FFFFFF, 0x00FFFFFF, 0x58000020)) canvas.DrawPaint(glow);
        if (!HasRays) return;

        using var light = Paints.Pool(middle.X, middle.Y, reach, 1, 0x70FFE08A, 0x28FFD060, 0x00FFD060);
        var circle = SKRect.Create(middle.X - reach, middle.Y - reach, 2 * reach, 2 * reach);
        // The rays start 20 degrees apart, the even ones 10 wide and the odd ones 6: the first
        // runs from 4 to 14 degrees, the second from 24 to 30.
        for (var ray = 0; ray < RayCount; ray++) canvas.DrawArc(circle, ray * 360f / RayCount + 4, ray % 2 == 0 ? 10 : 6, useCenter: true, light);
    }
}
