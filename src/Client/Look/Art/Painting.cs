using System.Diagnostics.CodeAnalysis;
using Avalonia.Media.Imaging;
using Avalonia.Platform;
using Avalonia.Skia;
using Avalonia.Threading;
using SkiaSharp;

namespace Vell.Client;

/// <summary>
/// Still art painted once by code, in the pixels it has in the window: however rich it is, a frame costs one copy. Equal paintings share
/// their bitmap. All that a frame is the first to show is painted at once, by all cores. The frame waits a little for it, but not for scenery,
/// which is large and never changes.
/// </summary>
public abstract class Painting : Control
{
    const double SceneryArea = 300_000, PatienceOfFrame = 0.008;

    static readonly RecentCache<(Type, Size, double, string?), Task<Bitmap>> Painted = new(capacity: 64 << 20);
    static readonly List<Task> InWork = [];
    static readonly List<Painting> Changed = [];
    static double? _patience;

    Task<Bitmap>? _wanted;
    Bitmap? _shown;
    Rect _place;

    /// <param name="hasClearEdges">Its bitmap then needs no smoothed edges, which halves the cost of turning and scaling it.</param>
    protected Painting(bool hasClearEdges = false) => RenderOptions.SetEdgeMode(this, hasClearEdges ? EdgeMode.Aliased : EdgeMode.Unspecified);

    /// <summary>For what changes in the midst of motion: it may show a frame late instead of holding the frame up.</summary>
    public bool MayLag { get; set; }

    /// <summary>Less than 1 for what is out of focus.</summary>
    protected virtual double Detail => 1;

    /// <summary>How far shadows and glows reach beyond the bounds.</summary>
    protected virtual double Bleed => 0;

    /// <summary>All that the picture depends on besides its size. A painting without one must read no property while it paints.</summary>
    protected virtual string? Subject => null;

    /// <summary>Its subject never changes and is no property of the toolkit, so another thread may paint it.</summary>
    protected virtual bool IsFixed => Subject is null;

    bool HasPlace => Bounds.Width >= 1 && Bounds.Height >= 1;

    /// <summary>Art is never mirrored, not even where people read from right to left.</summary>
    protected override bool BypassFlowDirectionPolicies => true;

    /// <summary>Begins scenery before its screen is built.</summary>
    public static void Prepare<T>(double width, double height) where T : Painting, new() => Prepare(new T { Width = width, Height = height });

    /// <param name="twin">Has the subject, width and height of the one that will be shown.</param>
    public static void Prepare(Painting twin) => twin.Find(new Size(twin.Width, twin.Height), GameWindow.Current?.Pixels ?? 1);

    /// <summary>Lets go of the bitmaps of a kind of art whose screen has closed. Those that are still shown stay.</summary>
    public static void Forget<T>() where T : Painting => Painted.Forget(key => key.Item1 == typeof(T));

    /// <summary>Waits for the scenery in work, and tells whether there was any.</summary>
    public static bool Finish()
    {
        Task[] work = [.. InWork];
        InWork.Clear();
        Task.WaitAll(work);
        return work.Length > 0;
    }

    /// <summary>The painting as a picture of its own, without what reaches beyond its bounds.</summary>
    public Bitmap ToBitmap(int width, int height) => Raster.Paint(width, height, canvas => Paint(canvas, width, height));

    /// <summary>The painting as a part of another.</summary>
    public void PaintInto(Easel canvas, SKRect place)
    {
        canvas.Save();
        canvas.Translate(place.Location);
        Paint(canvas, place.Width, place.Height);
        canvas.Restore();
    }

    public override void Render(DrawingContext context)
    {
        if (!HasPlace) return;
        foreach (var other in Changed.Where(other => other is { HasPlace: true, IsEffectivelyVisible: true })) other.Begin();
        Changed.Clear();
        Begin();
        if (IsReady(_wanted))
        {
            var pixels = GetValue(Scaled.PixelsProperty);
            _shown = _wanted.Result;
            var bleed = WholeBleed(pixels);
            _place = new Rect(new Point(-bleed, -bleed), _shown.PixelSize.ToSize(pixels));
        }
        else InWork.Add(_wanted.ContinueWith(_ => Dispatcher.UIThread.Post(InvalidateVisual), TaskContinuationOptions.ExecuteSynchronously));
        if (_shown is null) DrawMeanwhile(context);
        else context.DrawImage(_shown, _place); // the old one stays until the new one is ready
    }

    /// <summary>What stands there while the first picture is in work.</summary>
    protected virtual void DrawMeanwhile(DrawingContext context) { }

    protected abstract void Paint(Easel canvas, float width, float height);

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        var property = change.Property;
        if (property != BoundsProperty && property != Scaled.PixelsProperty && !property.OwnerType.IsSubclassOf(typeof(Painting))) return;
        _wanted = null;
        Changed.Add(this);
        InvalidateVisual();
    }

    [MemberNotNull(nameof(_wanted))]
    void Begin() => _wanted ??= Find(Bounds.Size, GetValue(Scaled.PixelsProperty));

    bool IsReady(Task work)
    {
        if (work.IsCompleted || MayLag || IsScenery(Bounds.Size)) return work.IsCompleted;
        if (Clock.IsManual) return work.Wait(Timeout.Infinite);
        if (_patience is null)
        {
            _patience = Clock.RealNow + PatienceOfFrame;
            Dispatcher.UIThread.Post(() => _patience = null); // once this frame is done, however long it takes
        }
        // To wait for the task itself would keep a core busy that could paint.
        var left = _patience.Value - Clock.RealNow;
        return left > 0 && ((IAsyncResult)work).AsyncWaitHandle.WaitOne(TimeSpan.FromSeconds(left));
    }

    bool IsScenery(Size size) => IsFixed && size.Width * size.Height >= SceneryArea;

    double WholeBleed(double pixels) => Math.Ceiling(Bleed * pixels) / pixels;

    Task<Bitmap> Find(Size size, double pixels)
    {
        var (bleed, subject) = (WholeBleed(pixels), Subject);
        var whole = PixelSize.FromSize(size.Inflate(new Thickness(bleed)), pixels);
        return Painted.Get((GetType(), size, pixels, subject), 4L * whole.Width * whole.Height, () =>
        {
            Action<Easel> paint = canvas => Paint(canvas, (float)size.Width, (float)size.Height);
            if (!IsFixed) paint = Recorded(paint, new Rect(size).Inflate(bleed));
            var work = Task.Run(() => Draw(paint, whole, pixels, bleed));
            InWork.RemoveAll(task => task.IsCompleted);
            InWork.Add(work);
            return work;
        });
    }

    /// <summary>The strokes as they are now, to be played once by a thread that may read no properties.</summary>
    static Action<Easel> Recorded(Action<Easel> paint, Rect area)
    {
        using var recorder = new SKPictureRecorder();
        paint(new Easel(recorder.BeginRecording(area.ToSKRect())));
        var strokes = recorder.EndRecording();
        return canvas =>
        {
            using (strokes) canvas.DrawPicture(strokes);
        };
    }

    Bitmap Draw(Action<Easel> paint, PixelSize whole, double pixels, double bleed)
    {
        var bitmap = new WriteableBitmap(whole, new Vector(96, 96), PixelFormat.Bgra8888, AlphaFormat.Premul);
        using var locked = bitmap.Lock();
        var format = new SKImageInfo(whole.Width, whole.Height, SKColorType.Bgra8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(format, locked.Address, locked.RowBytes);
        // What is out of focus is painted small and enlarged once, here, instead of in every frame.
        using var sketch = Detail < 1 ? SKSurface.Create(format.WithSize(Lessened(whole.Width), Lessened(whole.Height))) : null;
        var canvas = new Easel((sketch ?? surface).Canvas);
        surface.Canvas.Clear();
        canvas.Scale((float)(pixels * Detail));
        canvas.Translate((float)bleed, (float)bleed);
        paint(canvas);
        using var small = sketch?.Snapshot();
        if (small is not null) new Easel(surface.Canvas).DrawImage(small, format.Rect, new SKSamplingOptions(SKFilterMode.Linear));
        return bitmap;

        int Lessened(int length) => (int)Math.Ceiling(length * Detail);
    }
}
