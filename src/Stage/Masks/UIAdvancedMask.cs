using Avalonia.Input;
using Avalonia.Interactivity;
using Avalonia.Media.Imaging;
using SkiaSharp;

namespace Vell.Stage;

/// <summary>
/// Cuts elements with a picture that is stretched over the rectangle of <see cref="Frame"/>, and lets clicks pass where they are cut away.
/// A target may be the frame itself or lie anywhere else on the screen.
/// </summary>
public sealed class UIAdvancedMask(Control frame)
{
    /// <summary>The longest side of the picture that is made for a target.</summary>
    const int MostPixels = 512;

    readonly List<Control> _targets = [];

    public Control Frame => frame;
    public IImage? texture { get; set; }

    /// <summary>Multiplied into the mask's value.</summary>
    public double alpha { get; set; } = 1;

    /// <summary>How much red, green, blue and alpha count towards the value.</summary>
    public SKColorF ChannelWeights { get; set; } = new(0, 0, 0, 1);

    public bool UseRedAsAlpha
    {
        get => ChannelWeights.Red > 0;
        set => ChannelWeights = value ? new(1, 0, 0, 0) : new(0, 0, 0, 1);
    }

    public bool flippedAlpha { get; set; }

    /// <summary>The picture's edge goes on beyond the frame along this axis; otherwise the value there is that of the outside.</summary>
    public bool forceClampX { get; set; }

    /// <inheritdoc cref="forceClampX"/>
    public bool forceClampY { get; set; }

    /// <summary>What lies outside the frame shows instead of being cut away.</summary>
    public bool InvertOutsides { get; set; }

    public bool maskOnRaycast { get; set; } = true;

    /// <summary>For a frame that moves against its targets. Set it before they are added.</summary>
    public bool updateEveryFrame { get; set; }

    /// <summary>From an element's own coordinates to the frame's, in which it runs from (0, 0) at the bottom left to (1, 1) at the top right.</summary>
    public static Matrix? MatrixOn(Control frame, Visual from) =>
        frame.Bounds is { Width: > 0, Height: > 0 } size && from.TransformToVisual(frame) is { } toFrame
            ? toFrame * Matrix.CreateScale(1 / size.Width, -1 / size.Height) * Matrix.CreateTranslation(0, 1)
            : null;

    public void AddTarget(Control target)
    {
        // The toolkit stretches a mask over all that an element draws, so that must be its rectangle, no more and no less.
        target.ClipToBounds = true;
        (target as Panel)?.Background ??= Brushes.Transparent;

        _targets.Add(target);
        target.SizeChanged += (_, _) => Update();
        target.WhileShown(() => FollowPointer(target));
        if (!updateEveryFrame) return;

        Job? updating = null;
        target.WhileShown(() => updating = Clock.EachFrame(_ => Update()), () => updating?.Cancel());
    }

    /// <summary>After the picture, an option or a place has changed. Without a picture nothing is cut.</summary>
    public void Update()
    {
        foreach (var target in _targets)
        {
            target.OpacityMask = Paint(target) is { } cut ? new ImageBrush(cut) { Stretch = Stretch.Fill } : null;
        }
    }

    /// <summary>How much shows at a point of an element, from 0 to 1.</summary>
    public double ValueAt(Visual element, Point point)
    {
        if (texture is null || MatrixOn(frame, element) is not { } matrix) return 1;

        using var pixel = new SKBitmap(1, 1, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(pixel);
        Draw(new Easel(canvas), Matrix.CreateTranslation(point.X - 0.5, point.Y - 0.5) * matrix, texture);
        return pixel.GetPixel(0, 0).Alpha / 255.0;
    }

    public bool IsRaycastLocationValid(Visual element, Point point) => !maskOnRaycast || ValueAt(element, point) > 128 / 255.0;

    internal static SKMatrix ToSkia(Matrix m) =>
        new((float)m.M11, (float)m.M21, (float)m.M31, (float)m.M12, (float)m.M22, (float)m.M32, 0, 0, 1);

    // The toolkit finds what is hit by shape alone, so the target steps aside while the pointer is over a part that is cut away.
    IDisposable FollowPointer(Control target) => TopLevel.GetTopLevel(target)!.AddDisposableHandler(InputElement.PointerMovedEvent,
        (_, move) => target.IsHitTestVisible = IsRaycastLocationValid(target, move.GetPosition(target)), RoutingStrategies.Tunnel, true);

    Bitmap? Paint(Control target)
    {
        if (texture is null || target.Bounds is not { Width: >= 1, Height: >= 1 } size || MatrixOn(frame, target) is not { } matrix) return null;

        var width = (int)Math.Min(size.Width, MostPixels);
        var height = (int)Math.Min(size.Height, MostPixels);
        return Raster.Paint(width, height, canvas => Draw(canvas, Matrix.CreateScale(size.Width / width, size.Height / height) * matrix, texture));
    }

    /// <summary>Fills the canvas with white of the mask's value.</summary>
    void Draw(Easel canvas, Matrix toFrame, IImage picture)
    {
        canvas.Clear(SKColors.White.WithAlpha((byte)(InvertOutsides ? 255 * Math.Clamp(alpha, 0, 1) : 0)));
        if (!toFrame.TryInvert(out var fromFrame)) return;

        var image = picture.ToSkia();
        var upright = new SKMatrix(1f / image.Width, 0, 0, 0, -1f / image.Height, 1, 0, 0, 1);
        using var shader = image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear), upright);
        using var filter = ValueFilter();
        using var paint = new Ink { Shader = shader, ColorFilter = filter, BlendMode = SKBlendMode.Src };

        const float Far = 100;
        var covered = SKRect.Inflate(SKRect.Create(1, 1), forceClampX ? Far : 0, forceClampY ? Far : 0);
        canvas.SetMatrix(ToSkia(fromFrame));
        canvas.DrawRect(covered, paint);
        GC.KeepAlive(image);
    }

    SKColorFilter ValueFilter()
    {
        var strength = (float)alpha;
        var gain = flippedAlpha ? -strength : strength;
        var weights = ChannelWeights;
        return SKColorFilter.CreateColorMatrix(
        [
            0, 0, 0, 0, 1,
            0, 0, 0, 0, 1,
            0, 0, 0, 0, 1,
            gain * weights.Red, gain * weights.Green, gain * weights.Blue, gain * weights.Alpha, flippedAlpha ? strength : 0,
        ]);
    }
}
