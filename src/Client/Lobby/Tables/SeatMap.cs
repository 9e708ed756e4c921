/*
 * Paints a table from the three numbers in Table: a shadow, a rail, a cloth in the felt colour and
 * a trim, then the seats on top. The seats are spread evenly along a path just inside the rail,
 * starting at the bottom middle, and the first ones are lit up to the number taken. They show how
 * many are taken, not which.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>A little table in the colour of its game, with the taken seats lit.</summary>
public sealed class SeatMap : Painting
{
    public static readonly StyledProperty<(uint Felt, int Taken, int Seats)> TableProperty =
        AvaloniaProperty.Register<SeatMap, (uint, int, int)>(nameof(Table));

    const float Seat = 10;
    /// <summary>
    /// Larger tables are drawn with 10 seats, so 10 taken of 12 looks full.
    /// </summary>
    const int MostSeats = 10;

    public (uint Felt, int Taken, int Seats) Table { get => GetValue(TableProperty); set => SetValue(TableProperty, value); }

    protected override double Bleed => 8;
    protected override string Subject => Table.ToString();

    protected override void Paint(Easel canvas, float width, float height)
    {
        var (felt, taken, seats) = Table;
        // The inset leaves room for the seats: their path runs 11 from the edge and their radius
        // is 9, so they stay inside the picture.
        var rail = new SKRect(Seat, Seat, width - Seat, height - Seat);
        var cloth = SKRect.Inflate(rail, -6, -6);
        using (var shadow = Paints.Fill(0xA0060018).Blurred(4)) Oval(rail with { Top = rail.Top + 5, Bottom = rail.Bottom + 5 }, shadow);
        using (var leather = Paints.Down(rail.Top, rail.Bottom, 0xFF7A3A58, 0xFF3A1228)) Oval(rail, leather);
        using (var light = Paints.Pool(width / 2, height * 0.42f, width * 0.45f, 0.6f, felt, Paints.Mix(felt, 0xFF000010, 0.55f))) Oval(cloth, light);
        using (var trim = Paints.Down(cloth.Top, cloth.Bottom, Paints.Gold).Stroked(1.5f)) Oval(cloth, trim);

        using var rim = new SKPath();
        rim.AddRoundRect(SKRect.Inflate(rail, -1, -1), rail.Height / 2, rail.Height / 2);
        using var way = new SKPathMeasure(rim);
        // Tries each whole step along the path and keeps the one nearest the bottom middle, so the
        // first seat does not depend on where the path begins.
        var bottom = Enumerable.Range(0, (int)way.Length).MinBy(at => SKPoint.Distance(way.GetPosition(at), new(width / 2, height)));
        for (int seat = 0, count = Math.Min(seats, MostSeats); seat < count; seat++)
        {
            // Seats stand a count-th of the path apart, a quarter for four seats; the remainder
            // wraps positions past the end back to the start. With no seats the loop does not run,
            // so nothing is divided by zero.
            var place = way.GetPosition((bottom + way.Length * seat / count) % way.Length);
            using var face = seat < taken ? Paints.Down(place.Y - Seat, place.Y + Seat, 0xFFFFF3B8, 0xFFFFC737, 0xFFE8860F) : Paints.Fill(0xFF1B0C48);
            using var edge = Paints.Line(seat < taken ? 0xFF6A3204 : 0xFF9483C8, 1.5f);
            canvas.DrawCircle(place, Seat - 1, face);
            canvas.DrawCircle(place, Seat - 1, edge);
        }

        void Oval(SKRect place, Ink paint) => canvas.DrawRoundRect(place, place.Height / 2, place.Height / 2, paint);
    }
}
