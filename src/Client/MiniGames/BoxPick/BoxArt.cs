/*
 * Paints one of two shapes in the control's own coordinates, chosen by the constructor's flag.
 * Parts that stick out, the bow above the lid and the plate beside the box, rely on Bleed for
 * their room.
 */
namespace Vell.Client;

/// <summary>A part of a gift box on its lift: the lid, or the box with the column under it.</summary>
sealed class BoxArt(bool isLid) : Painting
{
    /// <summary>
    /// The box keeps this height whatever the control's height is; the column takes the rest, 440
    /// of 600.
    /// </summary>
    const float BoxHeight = 160;

    /// <summary>
    /// The bow reaches about 42 above the top edge and the plate 30 past each side.
    /// </summary>
    protected override double Bleed => 50;
    protected override string Subject => $"{isLid}";

    protected override void Paint(Easel canvas, float width, float height)
    {
        using var paper = Paints.Across(0, width, 0xFF8A1458, 0xFFF0489C, 0xFFD82C84, 0xFF7A1050);
        using var ribbon = Paints.Across(width * 0.4f, width * 0.6f, Paints.Gold);
        if (isLid)
        {
            using var bow = Paints.Down(-44, 0, Paints.Gold).Stroked(13);
            foreach (var side in (float[])[-1, 1]) canvas.DrawOval(width / 2 + side * 32, -18, 30, 17, bow);
            canvas.DrawRoundRect(0, 0, width, height, 10, 10, paper);
            canvas.DrawRect(width * 0.4f, 0, width * 0.2f, height, ribbon);
            return;
        }

        using (var column = Paints.Across(width * 0.3f, width * 0.7f, 0xFF1A0C48, 0xFF8A78D8, 0xFF3A2888, 0xFF140838))
            canvas.DrawRect(width * 0.3f, BoxHeight, width * 0.4f, height - BoxHeight, column);
        canvas.DrawRoundRect(0, 0, width, BoxHeight, 8, 8, paper);
        canvas.DrawRect(width * 0.4f, 0, width * 0.2f, BoxHeight, ribbon);
        // Painted last and begun 2 units higher, so the plate covers the seam between box and
        // column.
        using var plate = Paints.Down(BoxHeight, BoxHeight + 26, Paints.Gold);
        canvas.DrawRoundRect(-30, BoxHeight - 2, width + 60, 28, 14, 14, plate);
    }
}
