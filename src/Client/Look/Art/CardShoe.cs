/*
 * Paints a card shoe whose visible deck shrinks as Used grows from 0 to 1. Used becomes a whole
 * number of vanished card edges, and that number is the Subject, so small changes of Used that
 * cost no edge lead to the same bitmap. Paint works in a fixed space of 140 by 190, from back to
 * front, each layer covering part of the one before.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>The box the dealer draws from: the deck leans in it, the next card looks out at the foot.</summary>
public class CardShoe : Painting
{
    const int MostEdges = 17;

    public static readonly StyledProperty<double> UsedProperty = AvaloniaProperty.Register<CardShoe, double>(nameof(Used));

    /// <summary>0 while it is full, 1 at the cut card.</summary>
    public double Used { get => GetValue(UsedProperty); set => SetValue(UsedProperty, value); }

    protected override double Bleed => 24;
    protected override string Subject => $"{EdgesGone}";

    /// <summary>
    /// The cast rounds down, and 4 of the 17 edges stay at the cut card: Used 0.5 gives 6 gone and
    /// 11 left, Used 1 gives 13 gone.
    /// </summary>
    int EdgesGone => (int)(Used * (MostEdges - 4));

    protected override void Paint(Easel canvas, float width, float height)
    {
        canvas.Scale(width / 140, height / 190);
        using (var shadow = Paints.Fill(0xB0000010).Blurred(9)) canvas.DrawRoundRect(SKRect.Create(2, 12, 138, 160), 18, 18, shadow);

        using (var shape = new SKRoundRect(SKRect.Create(22, 90, 96, 98), 8))
        {
            using (var shadow = Paints.Fill(0x90000010).Blurred(5)) canvas.DrawRoundRect(SKRect.Create(22, 96, 96, 96), 8, 8, shadow);
            canvas.Save();
            canvas.ClipRoundRect(shape);
            // The image starts at 54 but the clip only at 90, and the body painted next hides all
            // down to 158, so just the foot of the card shows.
            canvas.DrawImage(Artwork.CardBack, SKRect.Create(22, 54, 96, 134), Paints.Smooth);
            canvas.Restore();
        }
        using (var body = Paints.Down(0, 160, 0xFF8A3A50, 0xFF5A1830, 0xFF34101E)) canvas.DrawRoundRect(SKRect.Create(140, 158), 18, 18, body);
        using (var rim = Paints.Down(0, 160, Paints.Gold).Stroked(4)) canvas.DrawRoundRect(SKRect.Create(2, 2, 136, 154), 16, 16, rim);

        // The deck, edge on.
        using (var pit = Paints.Fill(0xFF12040A)) canvas.DrawRoundRect(SKRect.Create(16, 14, 108, 78), 8, 8, pit);
        for (var i = EdgesGone; i < MostEdges; i++)
        {
            using var edge = Paints.Fill(i % 2 == 0 ? 0xFFFBF7EE : 0xFFB8AEB4);
            // Edge 16 is the nearest and 98 wide; each one behind it is 0.7 narrower and moved
            // 0.35 to the right, which keeps the deck centred.
            canvas.DrawRect(21 + (16 - i) * 0.35f, 34 + i * 3.3f, 98 - (16 - i) * 0.7f, 3.3f, edge);
        }
        using (var shade = Paints.Down(14, 92, 0xB0000010, 0x30000010, 0x00000000)) canvas.DrawRoundRect(SKRect.Create(16, 14, 108, 78), 8, 8, shade);

        // The lip with its sign.
        using (var lip = Paints.Down(92, 154, 0xFF9A4058, 0xFF4A1428)) canvas.DrawRoundRect(SKRect.Create(6, 92, 128, 60), 10, 10, lip);
        using (var light = Paints.Line(0xA0FFD9C8, 2)) canvas.DrawLine(14, 93, 126, 93, light);
        canvas.Translate(70, 122);
        canvas.Scale(0.42f);
        using var gold = Paints.Down(-50, 50, 0xFFFFF3B0, 0xFFE9A62C);
        canvas.DrawPath(PlayingCard.Suits['s'], gold);
    }
}
