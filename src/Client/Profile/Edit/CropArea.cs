/*
 * Shows a picture behind a fixed square frame and cuts out what lies in it. Show, Zoom and Move
 * all go through Select, which alone sets Selection, keeps it within the picture and asks for a
 * redraw. Render maps Selection onto the frame, and Crop paints the same part at the upload size.
 * Show must come first, since the rest reads the picture.
 */
using Avalonia.Input;
using Avalonia.Media.Imaging;
using SkiaSharp;

namespace Vell.Client;

/// <summary>A picture that is dragged and zoomed under a fixed square. The square never leaves it, and never holds fewer pixels than are uploaded.</summary>
public sealed class CropArea : Control
{
    const int Side = ProfileRules.PictureSide;
    const double Rim = 40;
    Bitmap _picture = null!;
    Point? _held;

    /// <summary>In pixels of the picture.</summary>
    public Rect Selection { get; private set; }

    /// <summary>
    /// False when the shorter side is just Side, as only one size is then possible. Otherwise Zoom
    /// goes by powers: if Largest is four times Side, a share of 0.5 selects twice Side.
    /// </summary>
    public bool CanZoom => Largest > Side;

    /// <summary>
    /// Must not be below Side, or the clamp in Select throws; Photo.Read refuses smaller pictures.
    /// </summary>
    double Largest => Math.Min(_picture.PixelSize.Width, _picture.PixelSize.Height);

    /// <summary>
    /// Follows the height alone: 500 high gives a square of 420.
    /// </summary>
    Rect Frame => new Rect(Bounds.Size).CenterRect(new(0, 0, Bounds.Height - 2 * Rim, Bounds.Height - 2 * Rim));

    public void Show(Bitmap picture)
    {
        _picture = picture;
        Select(new(picture.PixelSize.Width / 2.0, picture.PixelSize.Height / 2.0), Largest);
    }

    /// <param name="share">0 for as much as fits, 1 for the closest.</param>
    public void Zoom(double share) => Select(Selection.Center, Largest * Math.Pow(Side / Largest, share));

    public void Move(Vector pixels) => Select(Selection.Center + pixels, Selection.Width);

    /// <summary>What was transparent turns violet, since a face has no holes.</summary>
    public Bitmap Crop() => Raster.Paint(Side, Side, canvas =>
    {
        var part = SKRect.Create((float)Selection.X, (float)Selection.Y, (float)Selection.Width, (float)Selection.Height);
        canvas.Clear(Palette.Color("QuietDeep").ToUInt32());
        canvas.DrawImage(_picture.ToSkia(), part, SKRect.Create(Side, Side), Paints.Smooth);
    });

    public override void Render(DrawingContext context)
    {
        var (all, frame) = (new Rect(Bounds.Size), Frame);
        // Screen units for one pixel of the picture: a frame of 420 over a selection of 840 gives
        // 0.5.
        var scale = frame.Width / Selection.Width;
        // Invisible, but it lets the whole area receive the pointer, even where no picture is
        // drawn.
        context.FillRectangle(Brushes.Transparent, all);
        context.DrawImage(_picture, new Rect(frame.TopLeft - Selection.TopLeft * scale, _picture.PixelSize.ToSize(1) * scale));
        // Under the even-odd rule the frame lies in both rectangles and is left out, so only the
        // surroundings are veiled.
        var outside = new GeometryGroup { FillRule = FillRule.EvenOdd, Children = { new RectangleGeometry(all), new RectangleGeometry(frame) } };
        context.DrawGeometry(Palette.Brush("Veil"), null, outside);
        context.DrawEllipse(null, new Pen(Palette.Brush("Ink"), 2, DashStyle.Dash), frame);
        context.DrawRectangle(new Pen(Palette.Brush("InkGold"), 4), frame);
    }

    protected override void OnPointerPressed(PointerPressedEventArgs e) => _held = e.GetPosition(this);

    protected override void OnPointerReleased(PointerReleasedEventArgs e) => _held = null;

    protected override void OnPointerCaptureLost(PointerCaptureLostEventArgs e) => _held = null;

    protected override void OnPointerMoved(PointerEventArgs e)
    {
        if (_held is not { } before) return;
        _held = e.GetPosition(this);
        // Old minus new, since the selection must move left for the picture to follow the hand to
        // the right. At 840 pixels in a frame of 420, a drag of 10 moves it by 20.
        Move((before - _held.Value) * (Selection.Width / Frame.Width));
    }

    void Select(Point centre, double side)
    {
        var size = _picture.PixelSize;
        // The side is settled first because the limits of the corner depend on it: in 1000 by 800,
        // a side of 800 leaves 0 to 200 across and only 0 down.
        side = Math.Clamp(side, Side, Largest);
        Selection = new(Math.Clamp(centre.X - side / 2, 0, size.Width - side), Math.Clamp(centre.Y - side / 2, 0, size.Height - side), side, side);
        InvalidateVisual();
    }
}
