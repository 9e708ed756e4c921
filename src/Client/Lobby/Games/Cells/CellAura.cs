/*
 * Paints around a card either a dark shadow set 6 lower or, if IsGold, a centred golden halo and a
 * rim over the card's edge.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>What lies around a game's card: its shadow or, for the one in the middle, a gold rim that glows.</summary>
public sealed class CellAura : Painting
{
    public static readonly StyledProperty<bool> IsGoldProperty = AvaloniaProperty.Register<CellAura, bool>(nameof(IsGold));

    public bool IsGold { get => GetValue(IsGoldProperty); set => SetValue(IsGoldProperty, value); }

    protected override double Bleed => 30;

    protected override string Subject => $"{IsGold}";

    protected override void Paint(Easel canvas, float width, float height)
    {
        using var card = new SKRoundRect(SKRect.Create(width, height), CellGround.Radius);
        canvas.Save();
        // Keeps the blur outside the card. The clip is set before the shift, so it stays on the
        // card while the shadow moves down.
        canvas.ClipRoundRect(card, SKClipOperation.Difference);
        canvas.Translate(0, IsGold ? 0 : 6);
        using (var halo = Paints.Fill(IsGold ? 0xE0FFB030 : 0xE0060018).Blurred(IsGold ? 11 : 9)) canvas.DrawRoundRect(card, halo);
        canvas.Restore();
        if (!IsGold) return;

        // A stroke 6 wide on an edge drawn in by 2 reaches 1 outside the card and 5 inside.
        card.Deflate(2, 2);
        using var rim = Paints.Down(0, height, Paints.Gold).Stroked(6);
        canvas.DrawRoundRect(card, rim);
    }
}
