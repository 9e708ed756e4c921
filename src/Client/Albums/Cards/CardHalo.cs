/*
 * Paints a blurred, rounded glow behind a card or pack. Colour is also the Subject, which tells
 * one picture from another.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>The light round a card or a pack.</summary>
public sealed class CardHalo() : Painting(hasClearEdges: true)
{
    public const uint Gold = 0xFFFFC53A, Blue = 0xFF009DFF;

    public static readonly StyledProperty<uint> ColourProperty = AvaloniaProperty.Register<CardHalo, uint>(nameof(Colour), Gold);

    public uint Colour { get => GetValue(ColourProperty); set => SetValue(ColourProperty, value); }

    protected override double Bleed => 56;
    protected override double Detail => 0.25;
    protected override string Subject => $"{Colour}";

    protected override void Paint(Easel canvas, float width, float height)
    {
        // The rectangle reaches 8 past each edge and the blur spreads further still, so Bleed must
        // stay well above 8.
        using var light = Paints.Fill(Colour).Blurred(16);
        canvas.DrawRoundRect(SKRect.Create(-8, -8, width + 16, height + 16), 28, 28, light);
    }
}
