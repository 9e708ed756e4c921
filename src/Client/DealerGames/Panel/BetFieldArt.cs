using SkiaSharp;

namespace Vell.Client;

/// <summary>A <see cref="BetField"/> as it is printed on the felt.</summary>
public sealed class BetFieldArt() : Painting(hasClearEdges: true)
{
    public const float Corner = 30;

    public Color Tint { get; init; }

    /// <summary>Only the light of a field that asks for a bet or has won, to be laid over a plain one.</summary>
    public bool IsLit { get; init; }

    protected override double Bleed => IsLit ? 20 : 3;
    protected override string Subject => $"{Tint}{IsLit}";

    protected override void Paint(Easel canvas, float width, float height)
    {
        var (outer, tint) = (new SKRect(0, 0, width, height), Tint.ToUInt32());
        if (IsLit)
        {
            Draw(outer, Corner, Paints.Line(0xFFFFD24A, 10).Blurred(6));
            Draw(outer, Corner, Paints.Line(0xFFFFF3C0, 4));
            return;
        }
        Draw(outer, Corner, Paints.Down(0, height, Paints.Mix(tint, 0xFF0C0322, 0.12f) & 0xF0FFFFFF, Paints.Mix(tint, 0xFF0C0322, 0.62f) & 0xD0FFFFFF));
        Draw(outer, Corner, Paints.Down(0, height, 0xE0FFE9A8, 0xA0FFE9A8).Stroked(3));
        Draw(SKRect.Inflate(outer, -7, -7), Corner - 7, Paints.Line(0x40FFE9A8, 1.5f));

        void Draw(SKRect area, float corner, Ink paint)
        {
            using (paint) canvas.DrawRoundRect(area, corner, corner, paint);
        }
    }
}
