using SkiaSharp;

namespace Vell.Client;

/// <summary>Cards or pictures one below the other, smeared as on a reel at speed. Its ends meet.</summary>
sealed class ReelStrip(string[] symbols) : Painting
{
    const int Cell = 128;

    static readonly Dictionary<string, IImage> Painted = [];

    /// <param name="symbols">Cards or emoji, with spaces between them.</param>
    public static IImage Of(string symbols)
    {
        if (Painted.TryGetValue(symbols, out var known)) return known;
        var each = symbols.Split(' ');
        return Painted[symbols] = new ReelStrip(each).ToBitmap(Cell, Cell * 6 / 5 * each.Length);
    }

    protected override void Paint(Easel canvas, float width, float height)
    {
        var step = height / symbols.Length;
        using var blur = SKImageFilter.CreateBlur(0.5f, step * 0.07f);
        using var smear = new Ink { ImageFilter = blur };
        canvas.SaveLayer(smear);
        for (var i = -1; i <= symbols.Length; i++)
        {
            var symbol = symbols[(i + symbols.Length) % symbols.Length];
            var place = SKRect.Create(width * 0.09f, (i + 0.03f) * step, width * 0.82f, step * 0.94f);
            if (char.IsAscii(symbol[0])) new PlayingCard { Of = symbol }.PaintInto(canvas, place);
            else new Picture { Of = symbol }.PaintInto(canvas, place);
        }
        canvas.Restore();
    }
}
