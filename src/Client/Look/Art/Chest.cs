/*
 * Paints a treasure chest in a space of 240 by 210, the light and dark of its wood mixed from
 * Lacquer. Paint lays the shadow, then the lid, either shut or open with its heap, and then the
 * front, which must come later because it covers the foot of both. Gold picks what the heap is
 * made of: pieces drawn here or chips drawn by ChipStack. A random generator with a fixed seed
 * scatters the heap, so the same settings give the same picture.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>An open treasure chest, heaped with chips or gold; Lacquer is its colour. Best a little wider than high.</summary>
public class Chest : Painting
{
    public static readonly StyledProperty<Color> LacquerProperty = AvaloniaProperty.Register<Chest, Color>(nameof(Lacquer), Color.Parse("#8A1838"));
    public static readonly StyledProperty<bool> GoldProperty = AvaloniaProperty.Register<Chest, bool>(nameof(Gold));
    public static readonly StyledProperty<bool> IsShutProperty = AvaloniaProperty.Register<Chest, bool>(nameof(IsShut));

    public Color Lacquer { get => GetValue(LacquerProperty); set => SetValue(LacquerProperty, value); }
    public bool Gold { get => GetValue(GoldProperty); set => SetValue(GoldProperty, value); }

    public bool IsShut { get => GetValue(IsShutProperty); set => SetValue(IsShutProperty, value); }

    protected override double Bleed => 20;
    /// <summary>
    /// Must hold every property that Paint reads, since paintings of equal type, size and subject
    /// share a bitmap: one left out would bring up a picture with the wrong setting.
    /// </summary>
    protected override string Subject => $"{Lacquer}{Gold}{IsShut}";

    protected override void Paint(Easel canvas, float width, float height)
    {
        canvas.Scale(width / 240, height / 210);
        var main = Lacquer.ToUInt32();
        uint dark = Paints.Mix(main, 0xFF000000, 0.64f), light = Paints.Mix(main, 0xFFFFFFFF, 0.28f);
        using (var shadow = Paints.Fill(0xB0060018).Blurred(8)) canvas.DrawOval(120, 200, 112, 14, shadow);

        if (IsShut) ShutLid(canvas, light, main, dark);
        else OpenLid(canvas, main, dark);

        // The front with its bands and lock.
        using var front = SKPath.ParseSvgPathData("M12,108H228L218,190Q217,200 206,200H34Q23,200 22,190Z");
        using (var wood = Paints.Down(104, 204, light, main, dark)) canvas.DrawPath(front, wood);
        canvas.Save();
        // Boards, bands, foot and dusk reach beyond the front; the clip trims them to its slanted
        // sides. The Restore must come before the brim, which juts out to 6 and 234.
        canvas.ClipPath(front);
        using (var board = Paints.Line(0x50000010, 2))
        {
            canvas.DrawLine(0, 140, 240, 140, board);
            canvas.DrawLine(0, 170, 240, 170, board);
        }
        foreach (var x in new[] { 12, 62, 158, 208 })
            using (var band = Paints.Across(x, x + 20, 0xFFFFF0A8, 0xFFF0B030, 0xFF9A5A0A)) canvas.DrawRect(x, 100, 20, 110, band);
        // Each rivet sits in the middle of its band, 10 to the right of the band's left edge, so
        // the two lists must change together.
        foreach (var x in new[] { 22, 72, 168, 218 })
            foreach (var y in new[] { 130, 176 })
            {
                using (var hole = Paints.Fill(0x90502800)) canvas.DrawCircle(x, y + 1.2f, 4.6f, hole);
                using var rivet = Paints.Pool(x - 1, y - 1.5f, 5, 1, 0xFFFFFFE8, 0xFFFFD65A, 0xFFB9710F);
                canvas.DrawCircle(x, y, 4, rivet);
            }
        using (var foot = Paints.Down(186, 200, 0xFFF8CC54, 0xFF9A5A0A)) canvas.DrawRect(0, 188, 240, 14, foot);
        using (var dusk = Paints.Down(150, 204, 0x00100020, 0x70100020)) canvas.DrawRect(0, 100, 240, 110, dusk);
        canvas.Restore();
        using (var brim = Paints.Down(102, 118, 0xFFFFFBE0, 0xFFFFCF50, 0xFFB9710F)) canvas.DrawRoundRect(6, 102, 228, 15, 6, 6, brim);
        using (var line = Paints.Line(0x80502800, 1.2f)) canvas.DrawRoundRect(6, 102, 228, 15, 6, 6, line);
        using (var shadow = Paints.Fill(0x80100020).Blurred(3)) canvas.DrawRoundRect(96, 108, 48, 52, 12, 12, shadow);
        using (var plate = Paints.Down(104, 156, 0xFFFFF9D8, 0xFFFFCF50, 0xFFC8811A)) canvas.DrawRoundRect(96, 104, 48, 50, 12, 12, plate);
        using (var stone = Paints.Pool(115, 122, 20, 1, 0xFFE8FFFF, 0xFF40C8FF, 0xFF0A50B0)) canvas.DrawCircle(120, 129, 14, stone);
        using (var line = Paints.Line(0xA0502800, 1.5f))
        {
            canvas.DrawCircle(120, 129, 14, line);
            canvas.DrawRoundRect(96, 104, 48, 50, 12, 12, line);
        }
    }

    /// <summary>
    /// Repeats the band positions of the front, so that the bands run on from lid to front; move
    /// them in both places.
    /// </summary>
    static void ShutLid(Easel canvas, uint light, uint main, uint dark)
    {
        using var lid = SKPath.ParseSvgPathData("M12,106V84C12,46 36,30 64,30H176C204,30 228,46 228,84V106Z");
        using (var wood = Paints.Down(30, 120, light, main, dark)) canvas.DrawPath(lid, wood);
        canvas.Save();
        canvas.ClipPath(lid);
        using (var board = Paints.Line(0x50000010, 2))
        {
            canvas.DrawLine(0, 52, 240, 52, board);
            canvas.DrawLine(0, 78, 240, 78, board);
        }
        foreach (var x in new[] { 12, 62, 158, 208 })
            using (var band = Paints.Across(x, x + 20, 0xFFFFF0A8, 0xFFF0B030, 0xFF9A5A0A)) canvas.DrawRect(x, 20, 20, 90, band);
        using (var gleam = Paints.Down(30, 66, 0x00FFFFFF, 0x70FFFFFF, 0x00FFFFFF)) canvas.DrawRect(0, 30, 240, 36, gleam);
        canvas.Restore();
        using (var edge = Paints.Down(30, 104, 0xFFFFF6C8, 0xFFF8CC54, 0xFFB9710F).Stroked(5)) canvas.DrawPath(lid, edge);
    }

    void OpenLid(Easel canvas, uint main, uint dark)
    {
        // The lid leans back: its velvet lining, then the gold edge.
        using var lid = SKPath.ParseSvgPathData("M20,104L14,52C14,18 48,4 120,4C192,4 226,18 226,52L220,104Z");
        using (var lining = Paints.Pool(120, 96, 130, 0.8f, main, dark, Paints.Mix(main, 0xFF000000, 0.85f))) canvas.DrawPath(lid, lining);
        using (var glow = Paints.Pool(120, 104, 110, 0.75f, 0xE0FFE890, 0x60FFB040, 0x00FF9020)) canvas.DrawPath(lid, glow);
        using (var edge = Paints.Down(0, 104, 0xFFFFF6C8, 0xFFF8CC54, 0xFFB9710F).Stroked(9)) canvas.DrawPath(lid, edge);
        using (var line = Paints.Line(0x90502800, 1.2f)) canvas.DrawPath(lid, line);

        // The heap, from the back to the front and highest in the middle.
        var dice = new Random(11);
        for (var row = 0; row < 5; row++)
            for (var i = 0; i < 6; i++)
            {
                // From -1 at the left to 1 at the right, odd rows half a step on so that pieces
                // cover the gaps of the row behind: row 0 runs from -1 to 0.82, row 1 from -0.82
                // to 1.
                var across = (i + row % 2 * 0.5f - 2.75f) / 2.75f;
                // The parabola lifts the middle and leaves the ends down, by up to 44 in row 0 but
                // only 16 in row 4, which starts 20 lower and reaches 16 further to each side.
                float x = 120 + across * (58 + row * 4), y = 92 + row * 5 - (1 - across * across) * (44 - row * 7) - dice.Next(6);
                canvas.Save();
                canvas.Translate(x, y);
                canvas.RotateDegrees(dice.Next(-28, 29));
                canvas.Scale(0.29f);
                // Million is index 6, so Next(6) picks among kinds 6 to 11, from the million down
                // to the 500. Both ways draw at radius 100, which the scale above makes 29.
                if (Gold) Piece(canvas); else ChipStack.Chip(canvas, ChipStack.Million + dice.Next(6), dice.Next(60));
                canvas.Restore();
            }
    }

    /// <summary>One leaning piece of gold of radius 100 round the origin.</summary>
    static void Piece(Easel canvas)
    {
        using (var side = Paints.Across(-100, 100, 0xFF8A4A08, 0xFFF0B030, 0xFF8A4A08)) canvas.DrawOval(0, 18, 100, 62, side);
        using (var top = Paints.Down(-62, 62, 0xFFFFF9D0, 0xFFFFD24A, 0xFFF0A01E)) canvas.DrawOval(0, 0, 100, 62, top);
        using (var rim = Paints.Line(0xC0A85C08, 6)) canvas.DrawOval(0, 0, 74, 44, rim);
    }
}
