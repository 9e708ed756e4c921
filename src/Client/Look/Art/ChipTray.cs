/*
 * Paints eight rows of chips on edge in a tray, each row from the bottom up. It reads no property
 * and names no Subject, so the base class takes it as fixed and lets another thread paint it; a
 * property read here would need a Subject. Each row gets its chips first and then one strip of
 * shade that rounds them into a tube.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>The dealer's chips, lying in rows in a sunk tray.</summary>
public class ChipTray : Painting
{
    static readonly (uint Main, uint Spot, int Count)[] Rows =
    [
        (0xFF20232E, 0xFFFFD34D, 13), (0xFF8A1838, 0xFFF4C84A, 16), (0xFF14AAB2, 0xFFFFF2B8, 11), (0xFFEE4E95, 0xFFFDF6E6, 15), (0xFFEDC034, 0xFF2B2E3B, 17),
        (0xFF9148D8, 0xFFFDF6E6, 14), (0xFF343846, 0xFFF4D27A, 16), (0xFF27AA60, 0xFFFDF6E6, 12),
    ];

    protected override double Bleed => 16;

    protected override void Paint(Easel canvas, float width, float height)
    {
        using (var shadow = Paints.Fill(0x90000010).Blurred(7)) canvas.DrawRoundRect(SKRect.Create(0, 7, width, height), 16, 16, shadow);
        using (var rim = Paints.Down(0, height, Paints.Gold)) canvas.DrawRoundRect(SKRect.Create(width, height), 16, 16, rim);
        using (var well = Paints.Down(0, height, 0xFF08020C, 0xFF2A1020)) canvas.DrawRoundRect(SKRect.Create(5, 5, width - 10, height - 10), 12, 12, well);
        // Room for 18 chips, while the longest of the Rows has 17 and so stops short of the top.
        float room = (width - 24) / Rows.Length, chip = (height - 22) / 18;
        for (var i = 0; i < Rows.Length; i++)
        {
            var (main, spot, count) = Rows[i];
            float x = 12 + i * room + 2, w = room - 4;
            for (var n = 0; n < count; n++)
            {
                var y = height - 11 - (n + 1) * chip;
                using (var side = Paints.Fill(main)) canvas.DrawRect(x, y, w, chip, side);
                // The marks shift by 0 to 0.24 of the width from chip to chip; the last then ends
                // at 0.94, still on the chip.
                using (var mark = Paints.Fill(spot))
                    for (var m = 0; m < 3; m++) canvas.DrawRect(x + (m * 0.28f + (n * 5 + i) % 7 * 0.04f) * w, y, w * 0.14f, chip, mark);
                using var gap = Paints.Fill(0x70000000);
                canvas.DrawRect(x, y + chip - 1, w, 1, gap);
            }
            using (var tube = Paints.Across(x, x + w, 0xC0000010, 0x20FFFFFF, 0x60FFFFFF, 0x00000000, 0xC0000010))
                canvas.DrawRect(x, height - 11 - count * chip, w, count * chip, tube);
        }
        using var fall = Paints.Line(0xB0000010, 9).Blurred(5);
        canvas.DrawRoundRect(SKRect.Create(5, 6, width - 10, height - 6), 12, 12, fall);
    }
}
