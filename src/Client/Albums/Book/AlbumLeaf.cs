using SkiaSharp;

namespace Vell.Client;

/// <summary>The page that turns over an <see cref="AlbumBook"/>. Its left edge lies in the fold.</summary>
public sealed class AlbumLeaf : Painting
{
    public AlbumLeaf() : base(hasClearEdges: true)
    {
        this.Pivot = new Point(0, 0.5);
        IsVisible = IsHitTestVisible = false;
    }

    protected override double Bleed => 2;

    /// <summary>From 0, flat on the right, to 1, flat on the left; at either end it is hidden.</summary>
    public void TurnTo(double share)
    {
        IsVisible = share is > 0 and < 1;
        this.AngleY = 180 * share;
        this.ScaleY = 1 + 0.08 * double.SinPi(share);
    }

    protected override void Paint(Easel canvas, float width, float height)
    {
        var sheet = SKRect.Create(width, height);
        using (var paper = Paints.Across(0, width, 0xFF3A1C7C, 0xFF9A70E8, 0xFF8A5CE0, 0xFF7448CC)) canvas.DrawRoundRect(sheet, 14, 14, paper);
        using (var edge = Paints.Line(0xFFF2DDB4, 3)) canvas.DrawRoundRect(SKRect.Inflate(sheet, -1.5f, -1.5f), 14, 14, edge);
        using var frame = Paints.Line(0x90FFE9A8, 2.5f);
        canvas.DrawRoundRect(SKRect.Inflate(sheet, -width / 28, -width / 28), 20, 20, frame);
    }
}
