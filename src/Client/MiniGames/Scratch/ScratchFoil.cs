/*
 * Paints a slanted silver gradient and a row of five-pointed stars on it, as many as the height
 * goes into the width. One star path serves them all and is moved along between drawings.
 */
using SkiaSharp;

namespace Vell.Client;

/// <summary>Silver foil, stamped with stars.</summary>
sealed class ScratchFoil : Painting
{
    protected override void Paint(Easel canvas, float width, float height)
    {
        using (var foil = Paints.Along(default, new(width, height), 0xFFF4F6FC, 0xFFAEB6CC, 0xFFE6EAF6, 0xFF8E98B4, 0xFFC8CEE0))
            canvas.DrawRoundRect(0, 0, width, height, 18, 18, foil);

        var (count, reach) = ((int)Math.Round(width / height), height * 0.27f);
        using var star = new SKPath();
        // Ten points, 36 degrees apart from the top, alternate between full and 0.45 reach.
        star.AddPoly([.. Enumerable.Range(0, 10).Select(tip => (Reach: tip % 2 == 0 ? reach : reach * 0.45f, Turn: tip / 5f))
            .Select(tip => new SKPoint(tip.Reach * float.SinPi(tip.Turn), height / 2 - tip.Reach * float.CosPi(tip.Turn)))]);
        using var stamp = Paints.Down(height * 0.25f, height * 0.75f, 0x90606A8C, 0xA0FFFFFF);
        // Half a step back, so a width of 600 with three stars puts them at 100, 300 and 500.
        star.Offset(-width / count / 2, 0);
        for (var i = 0; i < count; i++)
        {
            star.Offset(width / count, 0);
            canvas.DrawPath(star, stamp);
        }
    }
}
