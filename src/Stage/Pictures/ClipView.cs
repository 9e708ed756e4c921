using Avalonia.Media.Imaging;
using Avalonia.Platform;
using SkiaSharp;

namespace Vell.Stage;

/// <summary>Plays an animated WebP or GIF, decoding each frame when it is due.</summary>
public class ClipView : PlayingView
{
    SKCodec? _codec;
    double[] _frameEnds = [];
    int _shown;

    public ClipView() => this.WhenGone(Close);

    public override double Duration => _frameEnds.LastOrDefault();

    /// <summary>Shows the first frame of a file; false, and nothing shown, when the file is no picture.</summary>
    public bool Open(byte[] file)
    {
        Close();
        using var data = SKData.CreateCopy(file);
        _codec = SKCodec.Create(data);
        if (_codec is null) return false;
        var milliseconds = 0;
        _frameEnds = [.. _codec.FrameInfo.Select(frame => (milliseconds += frame.Duration) / 1000.0)];
        Source = new WriteableBitmap(new(_codec.Info.Width, _codec.Info.Height), new(96, 96), PixelFormat.Bgra8888, AlphaFormat.Premul);
        Rewind();
        return true;
    }

    public void Close()
    {
        _codec?.Dispose();
        (_codec, _frameEnds, _shown, Source) = (null, [], -1, null);
        Rewind();
    }

    protected override void ShowAt(double seconds)
    {
        if (_codec is null || Source is not WriteableBitmap bitmap) return;
        var due = Array.FindIndex(_frameEnds, end => seconds < end);
        if (due < 0) due = Math.Max(0, _frameEnds.Length - 1);
        if (due == _shown) return;

        // A frame may hold only what changed: building on the one that is shown saves decoding all before it.
        using var pixels = bitmap.Lock();
        var prior = _shown >= 0 && _shown < due && CanBuildOnShown(_codec, due) ? _shown : -1;
        _codec.GetPixels(Raster.Info(pixels.Size.Width, pixels.Size.Height), pixels.Address, pixels.RowBytes, new SKCodecOptions(due, prior));
        _shown = due;
        Raster.Forget(bitmap);
        InvalidateVisual();
    }

    bool CanBuildOnShown(SKCodec codec, int due) =>
        codec.GetFrameInfo(due, out var next) && next.RequiredFrame >= 0 && next.RequiredFrame <= _shown
        && codec.GetFrameInfo(_shown, out var shown) && shown.DisposalMethod != SKCodecAnimationDisposalMethod.RestorePrevious;
}
