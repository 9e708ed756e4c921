namespace Vell.Client;

/// <summary>Holds the canvas, and hangs curtains where the window has room to spare on both sides of it.</summary>
public sealed class Proscenium : Panel
{
    /// <summary>Less is what whole pixels leave over.</summary>
    const double Narrowest = 16;

    readonly Curtain _first = new() { MayLag = true }, _second = new() { MayLag = true };
    readonly Scaled _canvas;

    public Proscenium(Control canvas) => Children.AddRange([_first, _second, _canvas = new() { Child = canvas }]);

    protected override Size ArrangeOverride(Size size)
    {
        var density = TopLevel.GetTopLevel(this)?.RenderScaling ?? 1;
        var spare = size - Scaled.CanvasSize * (Scaled.PixelsFor(size, density) / density);
        var isWide = spare.Width > spare.Height;
        var strip = Math.Max(spare.Width, spare.Height) < Narrowest ? default
            : isWide ? size.WithWidth(Math.Ceiling(spare.Width / 2)) : size.WithHeight(Math.Ceiling(spare.Height / 2));
        _first.Arrange(new(strip));
        _second.Arrange(new(new Point(size.Width - strip.Width, size.Height - strip.Height), strip));
        _canvas.Arrange(new(size));
        return size;
    }
}
