/*
 * Paints a tray whose pile of used cards grows with Used. Cards, a whole number, is both the
 * Subject and the count of the loop in Paint, so changes of Used that add or take no card lead to
 * the same bitmap.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>The holder in which the used cards of a shoe pile up.</summary>
public class DiscardTray : Painting
{
    const int MostCards = 12;

    public static readonly StyledProperty<double> UsedProperty = AvaloniaProperty.Register<DiscardTray, double>(nameof(Used));

    /// <summary>0 while it is empty, 1 at the cut card.</summary>
    public double Used { get => GetValue(UsedProperty); set => SetValue(UsedProperty, value); }

    protected override double Bleed => 24;
    protected override string Subject => $"{Cards}";

    /// <summary>
    /// Rounded up, so that the first card out already shows: Used 0.01 gives 1 card, 0.5 gives 6,
    /// and 0 leaves the tray empty.
    /// </summary>
    int Cards => (int)Math.Ceiling(Used * MostCards);

    protected override void Paint(Easel canvas, float width, float height)
    {
        canvas.Scale(width / 120, height / 158);
        using (var shadow = Paints.Fill(0xB0000010).Blurred(9)) canvas.DrawRoundRect(SKRect.Create(2, 12, 118, 156), 18, 18, shadow);
        using (var body = Paints.Down(0, 160, 0xFF8A3A50, 0xFF5A1830, 0xFF34101E)) canvas.DrawRoundRect(SKRect.Create(120, 158), 18, 18, body);
        using (var rim = Paints.Down(0, 160, Paints.Gold).Stroked(4)) canvas.DrawRoundRect(SKRect.Create(2, 2, 116, 154), 16, 16, rim);
        using (var pit = Paints.Down(12, 146, 0xFF12040A, 0xFF2C0C18)) canvas.DrawRoundRect(SKRect.Create(13, 12, 94, 134), 8, 8, pit);

        canvas.Save();
        canvas.Translate(60, 80);
        canvas.Scale(0.46f);
        using (var sign = Paints.Fill(0x50E9A62C)) canvas.DrawPath(PlayingCard.Suits['s'], sign);
        canvas.Restore();

        for (var i = 0; i < Cards; i++)
        {
            using var card = new SKRoundRect(SKRect.Create(19, 34 - i * 2, 82, 108), 7);
            using var edge = Paints.Fill(i % 2 == 0 ? 0xFFFBF7EE : 0xFFB8AEB4);
            canvas.DrawRoundRect(card, edge);
            // Only the top card shows its back; those below are plain edges, each 2 higher than
            // the last. The clip can stay, as nothing is painted after it.
            if (i < Cards - 1) continue;
            canvas.ClipRoundRect(card);
            canvas.DrawImage(Artwork.CardBack, card.Rect, Paints.Smooth);
        }
    }
}
