using Avalonia.Media.TextFormatting;

namespace Vell.Stage;

/// <summary>A picture in a line of text, a little higher than the letters. Without an image it takes no room.</summary>
sealed class InlinePicture(IImage? image, int length, TextRunProperties properties) : DrawableTextRun
{
    const double Height = 1.16, AboveBaseline = 0.96, Gap = 0.05;

    public override int Length => length;
    public override ReadOnlyMemory<char> Text { get; } = new string(MarkupParser.SpriteMark[0], length).AsMemory();
    public override TextRunProperties Properties => properties;
    public override double Baseline => AboveBaseline * Em;
    public override Size Size => new(image is null ? 0 : (Height * image.Size.AspectRatio + 2 * Gap) * Em, Height * Em);

    double Em => properties.FontRenderingEmSize;

    public override void Draw(DrawingContext context, Point origin)
    {
        if (image is null) return;
        using (context.PushRenderOptions(Raster.Smooth)) context.DrawImage(image, new Rect(origin, Size).Deflate(new Thickness(Gap * Em, 0)));
    }
}
