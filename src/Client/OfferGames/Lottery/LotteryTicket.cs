/*
 * Paints the ticket from back to front: a blurred shadow, the notched paper with its gloss, then a
 * dark field with a rim and two rows of stars. The type decides both the colours and how many
 * stars are printed; the rest stay faint.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>A ticket of eight stars. As many are printed in its colour as it has eighths of the jackpot to win.</summary>
public sealed class LotteryTicket(LotteryType type) : Painting(hasClearEdges: true)
{
    const int Columns = 4, Stars = 8;
    const float Notch = 9;

    static readonly (uint Light, uint Deep)[] Colours =
        [(0xFF7CF08A, 0xFF0E8A3E), (0xFF84E4FF, 0xFF1266C0), (0xFFFF9AD0, 0xFFC01470), (0xFFFFE98A, 0xFFD98A10)];

    protected override double Bleed => 16;
    protected override string Subject => $"{type}";

    protected override void Paint(Easel canvas, float width, float height)
    {
        var (light, deep) = Colours.Ratio((int)type);
        var whole = SKRect.Create(width, height);
        using (var shadow = Paints.Fill(0xA0060018).Blurred(7)) canvas.DrawRoundRect(2, 8, width - 4, height, 16, 16, shadow);

        // The clip must hold for the paper and gloss alone. The shadow is drawn before it, or its
        // soft edge would be cut off, and Restore lifts it before the field is drawn.
        canvas.Save();
        using (var paper = new SKRoundRect(whole, 16)) canvas.ClipRoundRect(paper);
        // For a height of 160 the notches sit at 18, 41.4 and so on down to 135, six on each side;
        // the next, at 158.4, would be too near the lower edge.
        for (var y = 2 * Notch; y < height - Notch; y += 2.6f * Notch)
        {
            foreach (var x in (float[])[0, width])
            {
                using var notch = new SKPath();
                notch.AddCircle(x, y, Notch);
                // Each circle is centred on the edge, so taking it out of the clip bites half a
                // disc from the paper.
                canvas.ClipPath(notch, SKClipOperation.Difference);
            }
        }

        using (var paper = Paints.Down(0, height, Paints.Mix(light, 0xFFFFFFFF, 0.55f), light, deep)) canvas.DrawPaint(paper);
        using (var gloss = Paints.Along(new(0, 0), new(width, height), 0x60FFFFFF, 0x00FFFFFF, 0x30FFFFFF, 0x00FFFFFF)) canvas.DrawPaint(gloss);
        canvas.Restore();

        var field = SKRect.Inflate(whole, -2.2f * Notch, -14);
        using (var ground = Paints.Fill(0xD0200A40)) canvas.DrawRoundRect(field, 10, 10, ground);
        using (var rim = Paints.Down(field.Top, field.Bottom, Paints.Gold).Stroked(3)) canvas.DrawRoundRect(field, 10, 10, rim);
        // The shift doubles the count with each type: 0 prints one star, 1 two, 2 four and 3 all
        // eight.
        for (var place = 0; place < Stars; place++) PaintStar(canvas, field, place, isPrinted: place < 1 << (int)type);
    }

    static void PaintStar(Easel canvas, SKRect field, int place, bool isPrinted)
    {
        // Place 5 gives row 1, column 1, the second star of the lower row.
        var (row, column) = Math.DivRem(place, Columns);
        var cell = new SKSize(field.Width / Columns, field.Height * Columns / Stars);
        var middle = new SKPoint(field.Left + (column + 0.5f) * cell.Width, field.Top + (row + 0.5f) * cell.Height + 2);
        using var star = AlbumCard.Star(middle.X, middle.Y, Math.Min(cell.Width, cell.Height) * 0.4f);
        using var ink = isPrinted ? Paints.Down(middle.Y - 20, middle.Y + 20, 0xFFFFF9D2, 0xFFFFD24A, 0xFFF0931A) : Paints.Fill(0x38FFFFFF);
        canvas.DrawPath(star, ink);
    }
}
