/*
 * Draws an image through a colour matrix that mixes in grey and then multiplies by the tint. Draw
 * works out the matrix and the source in pixels, and hands both to an Operation, which paints them
 * later on the Skia canvas.
 */
using Avalonia.Rendering.SceneGraph;
using Avalonia.Skia;
using SkiaSharp;

namespace Vell.Stage;

/// <summary>Recolours an image while it is drawn, so that a tint may change with every frame.</summary>
sealed class TintedImage(IImage image, Color tint, float grey) : IImage
{
    public Size Size => image.Size;

    public void Draw(DrawingContext context, Rect sourceRect, Rect destRect)
    {
        var pixels = image.ToSkia();
        // The source comes in the image's units, which may differ from its pixels: at 200 pixels
        // for a width of 100, x = 10 becomes 20.
        var part = sourceRect * new Vector(pixels.Width / Size.Width, pixels.Height / Size.Height);
        context.Custom(new Operation(pixels, part, destRect, [.. Row(0, tint.R), .. Row(1, tint.G), .. Row(2, tint.B), 0, 0, 0, tint.A / 255f, 0]));
    }

    /// <summary>
    /// The weights add up to 1 before the tint. Grey 0.5 gives red the row 0.65, 0.295, 0.055; grey
    /// 0 leaves only the channel itself.
    /// </summary>
    float[] Row(int channel, byte level)
    {
        float[] row = [0.3f * grey, 0.59f * grey, 0.11f * grey, 0, 0];
        row[channel] += 1 - grey;
        return Array.ConvertAll(row, share => share * level / 255);
    }

    sealed class Operation(SKImage pixels, Rect part, Rect bounds, float[] matrix) : ICustomDrawOperation
    {
        public Rect Bounds => bounds;

        public bool HitTest(Point point) => bounds.Contains(point);

        /// <summary>
        /// Never equal, so a new tint is not mistaken for the old drawing.
        /// </summary>
        public bool Equals(ICustomDrawOperation? other) => false;

        public void Dispose() { }

        public void Render(ImmediateDrawingContext context)
        {
            using var lease = context.TryGetFeature<ISkiaSharpApiLeaseFeature>()?.Lease();
            // Without Skia as the renderer there is no canvas, and nothing is drawn.
            if (lease is null) return;
            using var filter = SKColorFilter.CreateColorMatrix(matrix);
            using var paint = new Ink { ColorFilter = filter, Color = SKColors.White.WithAlpha((byte)(255 * lease.CurrentOpacity)) };
            new Easel(lease.SkCanvas).DrawImage(pixels, part.ToSKRect(), bounds.ToSKRect(),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Nearest), paint);
        }
    }
}
