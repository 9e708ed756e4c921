using System.Runtime.InteropServices;
using Avalonia.Media.Imaging;
using Avalonia.Platform;
using SkiaSharp;

namespace Vell.Stage;

/// <summary>Plays an animated WebP or GIF. Another thread decodes each frame when it is due; the one before stays meanwhile.</summary>
public class ClipView : PlayingView
{
    SKCodec? _codec;
    SKBitmap? _decoded;
    double[] _frameEnds = [];
    int _shown;
    Task? _work;

    public ClipView() => this.WhenGone(Close);

    public override double Duration => _frameEnds.LastOrDefault();

    /// <summary>Shows the first frame of a file; false, and nothing shown, when the file is no picture.</summary>
    public bool Open(byte[] file)
    {
        Close();
        var pin = GCHandle.Alloc(file, GCHandleType.Pinned);
        using var data = SKData.Create(pin.AddrOfPinnedObject(), file.Length, (_, _) => pin.Free());
        _codec = SKCodec.Create(data);
        if (_codec is null) return false;
        var milliseconds = 0;
        _frameEnds = [.. _codec.FrameInfo.Select(frame => (milliseconds += frame.Duration) / 1000.0)];
        _decoded = new(Raster.Info(_codec.Info.Width, _codec.Info.Height));
        Source = new WriteableBitmap(new(_codec.Info.Width, _codec.Info.Height), new(96, 96), PixelFormat.Bgra8888, AlphaFormat.Premul);
        Rewind();
        return true;
    }

    public void Close()
    {
        var (codec, decoded) = (_codec, _decoded);
        (_work ?? Task.CompletedTask).ContinueWith(_ =>
        {
            codec?.Dispose();
            decoded?.Dispose();
        }, TaskContinuationOptions.ExecuteSynchronously);
        _codec = null;
        _decoded = null;
        _work = null;
        _frameEnds = [];
        _shown = -1;
        Source = null;
        Rewind();
    }

    protected override void ShowAt(double seconds)
    {
        if (_codec is not { } codec || _decoded is not { } decoded || _work is not null) return;
        var due = Array.FindIndex(_frameEnds, end => seconds < end);
        if (due < 0) due = Math.Max(0, _frameEnds.Length - 1);
        if (due == _shown) return;

        // A frame may hold only what changed: building on the one that is shown saves decoding all before it.
        var prior = _shown >= 0 && _shown < due && CanBuildOnShown(codec, due) ? _shown : -1;
        _shown = due;
        _work = Task.Run(() => codec.GetPixels(decoded.Info, decoded.GetPixels(), decoded.RowBytes, new SKCodecOptions(due, prior)));
        if (Clock.IsManual) _work.Wait();
        if (_work.IsCompleted) Show(decoded);
        else _work.ContinueWith(_ => Clock.Post(() => Show(decoded)));
    }

    /// <summary>Then looks again: another frame may be due by now.</summary>
    void Show(SKBitmap decoded)
    {
        if (decoded != _decoded || Source is not WriteableBitmap bitmap) return;
        using (var pixels = bitmap.Lock())
        using (var frame = decoded.PeekPixels()) frame.ReadPixels(frame.Info, pixels.Address, pixels.RowBytes);
        _work = null;
        Raster.Forget(bitmap);
        InvalidateVisual();
        ShowAt(Position);
    }

    bool CanBuildOnShown(SKCodec codec, int due) =>
        codec.GetFrameInfo(due, out var next) && next.RequiredFrame >= 0 && next.RequiredFrame <= _shown
        && codec.GetFrameInfo(_shown, out var shown) && shown.DisposalMethod != SKCodecAnimationDisposalMethod.RestorePrevious;
}
