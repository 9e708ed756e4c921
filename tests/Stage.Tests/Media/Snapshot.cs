/*
 * Shows one control in a headless window and reads single pixels of it, and makes the striped
 * pictures that tests use as sprites. The constructor shows the window; after that each read
 * through the indexer captures a new frame, so a test may change the control between two reads.
 * Dispose closes the window.
 */
using Avalonia.Headless;
using Avalonia.Media.Imaging;
using SkiaSharp;

namespace Vell.Stage.Tests;

/// <summary>A small black window around one control, whose pixels a test can read.</summary>
sealed class Snapshot : IDisposable
{
    public Snapshot(Control content, double width = 100, double height = 100)
    {
        Window = new() { Width = width, Height = height, Background = Brushes.Black, Content = content, FontSize = 20 };
        Window.FontFamily = new("avares://Vell.Art/fonts#Open Sans, avares://Vell.Art/fonts#Cairo");
        Window.Show();
    }

    public Window Window { get; }

    public Color this[int x, int y]
    {
        get
        {
            using var frame = Window.CaptureRenderedFrame()!;
            using var pixels = frame.ToSkia().PeekPixels();
            return Color.FromUInt32((uint)pixels.GetPixelColor(x, y));
        }
    }

    /// <summary>A square picture of upright stripes, each ten pixels wide.</summary>
    public static Bitmap Stripes(params Color[] colors) => new(new MemoryStream(StripesFile(colors)));

    public static byte[] StripesFile(params Color[] colors)
    {
        using var pixels = new SKBitmap(colors.Length * 10, colors.Length * 10);
        // Stripe i covers x from 10i to 10i + 9, so three colours give a picture of 30 by 30
        // pixels.
        for (var i = 0; i < colors.Length; i++) pixels.Erase(colors[i].ToUInt32(), SKRectI.Create(i * 10, 0, 10, pixels.Height));
        return pixels.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }

    public void Dispose() => Window.Close();
}
