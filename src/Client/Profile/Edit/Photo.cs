/*
 * Turns a file into a bitmap fit for the cropper, or into the key of an error text. The stream is
 * first copied under a size limit, then the picture's dimensions are checked, and only then is it
 * decoded and scaled down. In each result either Picture or ErrorKey is set.
 */
using Avalonia.Media.Imaging;
using SkiaSharp;

namespace Vell.Client;

/// <summary>A picture file of the player's, read for the cropper, or the key of the words that say why it cannot be.</summary>
sealed record Photo(Bitmap? Picture, string? ErrorKey = null)
{
    const int MostBytes = 30 << 20, MostPixels = 60_000_000, LongestSide = 2400, MostOblong = 20;

    static Photo NoPicture => new(null, "UserProfile/ImageTypeError");

    static Photo TooLarge => new(null, "UserProfile/ImageHugeError");

    /// <summary>Slow: for a worker thread.</summary>
    public static Photo Read(Stream file)
    {
        var bytes = new MemoryStream();
        var buffer = new byte[1 << 16];
        for (int read; (read = file.Read(buffer)) > 0; bytes.Write(buffer, 0, read))
        {
            // Asked before the write, so no more than MostBytes are ever gathered.
            if (bytes.Length + read > MostBytes) return TooLarge;
        }
        return Read(bytes.ToArray());
    }

    public static Photo Read(byte[] bytes)
    {
        using var data = SKData.CreateCopy(bytes);
        using var unread = SKImage.FromEncodedData(data); // upright, however the camera was held
        if (unread is null) return NoPicture;
        var shorter = Math.Min(unread.Width, unread.Height);
        var longer = Math.Max(unread.Width, unread.Height);
        // Checked before ToRasterImage unpacks the pixels. The product is a long, as 60,000 by
        // 60,000 would overflow an int.
        if ((long)shorter * longer > MostPixels) return TooLarge;
        if (shorter < ProfileRules.PictureSide) return new(null, "UserProfile/ImageSizeError");
        // Whole division: 20.9 to 1 counts as 20 and passes, 21 to 1 does not.
        if (longer / shorter > MostOblong) return TooLarge;
        using var image = unread.ToRasterImage(ensurePixelData: true);
        if (image is null) return NoPicture;

        // 4800 by 3600 is halved to 2400 by 1800, if that leaves PictureSide or more. For oblong
        // pictures the lower limit wins, and the longer side may stay above LongestSide. The limit
        // of 1 prevents enlarging.
        var scale = Math.Clamp((double)LongestSide / longer, (double)ProfileRules.PictureSide / shorter, 1);
        var size = new SKSizeI((int)Math.Round(image.Width * scale), (int)Math.Round(image.Height * scale));
        return new(Raster.Paint(size.Width, size.Height, canvas => canvas.DrawImage(image, SKRect.Create(size), Paints.Smooth)));
    }
}
