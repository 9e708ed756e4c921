using System.Runtime.CompilerServices;
using Avalonia.Media.Imaging;
using Avalonia.Platform;
using SkiaSharp;

namespace Vell.Stage;

/// <summary>The pixels behind an image. What is made from an image is made once, and lives as long as the image.</summary>
public static class Raster
{
    /// <summary>How far a halo reaches beyond its image, as a part of the image's size.</summary>
    internal const float HaloReach = 0.25f;

    internal static readonly RenderOptions Smooth = new() { BitmapInterpolationMode = BitmapInterpolationMode.MediumQuality };

    /// <summary>For pictures side by side: smoothed edges would leave seams between them.</summary>
    internal static readonly RenderOptions Seamless = new() { EdgeMode = EdgeMode.Aliased };

    static readonly Vector Dpi = new(96, 96);
    static readonly ConditionalWeakTable<IImage, SKImage> Images = [];
    static readonly ConditionalWeakTable<IImage, Bitmap> Halos = [];
    static readonly ConditionalWeakTable<Bitmap, Dictionary<PixelSize, Task<Bitmap>>> Reductions = [];

    extension(IImage image)
    {
        public SKImage ToSkia() => Images.GetValue(image, Copy);

        /// <summary>The image with its colours multiplied by the tint, after they were drained by <paramref name="grey"/> (0 to 1).</summary>
        public IImage Tinted(Color? tint, double grey = 0) =>
            (tint ?? Colors.White) == Colors.White && grey <= 0 ? image : new TintedImage(image, tint ?? Colors.White, (float)grey);

        /// <summary>A bitmap in fewer pixels, made once by another thread; nothing for an image that is none. For the main thread.</summary>
        internal Task<Bitmap>? ReducedTo(PixelSize size)
        {
            const int MostSizes = 6;
            if (((image as Sprite)?.Bitmap ?? image as Bitmap) is not { } bitmap || bitmap is WriteableBitmap or RenderTargetBitmap) return null;
            var known = Reductions.GetOrCreateValue(bitmap);
            if (known.TryGetValue(size, out var work)) return work;
            if (known.Count == MostSizes) known.Clear();
            return known[size] = Task.Run(() => Reduce(bitmap, size));
        }

        /// <summary>The blurred white outline of the image.</summary>
        internal Bitmap Halo() => Halos.GetValue(image, Blur);
    }

    /// <summary>A bitmap painted with Skia, on any thread.</summary>
    public static Bitmap Paint(int width, int height, Action<Easel> paint)
    {
        using var pixels = new SKBitmap(Info(width, height));
        using var canvas = new SKCanvas(pixels);
        canvas.Clear();
        paint(new Easel(canvas));
        return ToBitmap(pixels, new PixelRect(0, 0, width, height));
    }

    /// <summary>Drops what was made from an image whose pixels have changed.</summary>
    internal static void Forget(IImage image)
    {
        Images.Remove(image);
        Halos.Remove(image);
    }

    internal static SKImageInfo Info(int width, int height) => new(width, height, SKColorType.Bgra8888, SKAlphaType.Premul);

    internal static Bitmap ToBitmap(SKBitmap pixels, PixelRect part) =>
        new(PixelFormat.Bgra8888, AlphaFormat.Premul, pixels.GetAddress(part.X, part.Y), part.Size, Dpi, pixels.RowBytes);

    static SKImage Copy(IImage image)
    {
        var bitmap = (image as Sprite)?.Bitmap ?? image as Bitmap;
        var size = bitmap?.PixelSize ?? PixelSize.FromSize(image.Size, 1);
        using var drawn = new RenderTargetBitmap(size);
        using (var context = drawn.CreateDrawingContext()) context.DrawImage(image, new Rect(size.ToSize(1)));
        return PixelsOf(drawn);
    }

    /// <summary>On any thread.</summary>
    static SKImage PixelsOf(Bitmap bitmap)
    {
        var size = bitmap.PixelSize;
        using var copy = new WriteableBitmap(size, Dpi, PixelFormat.Bgra8888, AlphaFormat.Premul);
        using var pixels = copy.Lock();
        bitmap.CopyPixels(pixels);
        GC.KeepAlive(bitmap);
        return SKImage.FromPixelCopy(Info(size.Width, size.Height), pixels.Address, pixels.RowBytes);
    }

    /// <summary>The toolkit's own way hands Skia a target that may be collected before it is filled.</summary>
    static Bitmap Reduce(Bitmap bitmap, PixelSize size)
    {
        using var whole = PixelsOf(bitmap);
        var smooth = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear);
        return Paint(size.Width, size.Height, canvas => canvas.DrawImage(whole, SKRect.Create(size.Width, size.Height), smooth));
    }

    static Bitmap Blur(IImage image)
    {
        const int Inner = 64, Margin = (int)(Inner * HaloReach), Outer = Inner + 2 * Margin;
        using var white = SKColorFilter.CreateBlendMode(SKColors.White, SKBlendMode.SrcIn);
        using var wider = SKImageFilter.CreateDilate(3, 3);
        using var blur = SKImageFilter.CreateBlur(4, 4, wider);
        using var paint = new Ink { ColorFilter = white, ImageFilter = blur };
        var place = SKRect.Create(Margin, Margin, Inner, Inner);
        return Paint(Outer, Outer, canvas => canvas.DrawImage(image.ToSkia(), place, new SKSamplingOptions(SKFilterMode.Linear), paint));
    }
}
