/*
 * Paints the current image in a fixed order: the glow, then the clips for fill and shape, then the
 * fading masks, then the picture. Each clip or mask stays pushed until Render returns, so it cuts
 * what is drawn after it. DrawPicture chooses between nine sliced cells, a copy already reduced to
 * the size on screen, and the full image, cropped to what shows.
 */
using Avalonia.Media.Imaging;
using Avalonia.Threading;
using Avalonia.VisualTree;

namespace Vell.Stage;

public partial class SpriteView
{
    public override void Render(DrawingContext context)
    {
        // The negated comparison also turns away a Fill that is NaN.
        if (Image is null || !(Fill > 0) || Bounds.Width <= 0 || Bounds.Height <= 0) return;
        var place = PlaceOf(Image);
        var shown = place.Intersect(new Rect(Bounds.Size));
        using var smooth = IsReduced(Image, place) ? context.PushRenderOptions(Raster.Smooth) : default;
        // Drawn before the clips, so a partly filled picture keeps its whole glow.
        if (Glow.A > 0) context.DrawImage(Image.Halo().Tinted(Glow), shown.Inflate(new Thickness(shown.Width, shown.Height) * Raster.HaloReach));

        using var fill = Fill < 1 ? PushFill(context, shown) : default;
        using var shape = PushShape(context, shown);
        using var across = SoftEdge > 0 ? context.PushOpacityMask(IsRound ? RoundFade(shown) : Fade(shown.Width, 1, 0), shown) : default;
        using var down = SoftEdge > 0 && !IsRound ? context.PushOpacityMask(Fade(shown.Height, 0, 1), shown) : default;
        DrawPicture(context, Image.Tinted(Tint, Grey), place, shown);
    }

    /// <summary>Where the whole picture lies; it may reach beyond the view.</summary>
    protected virtual Rect PlaceOf(IImage image) =>
        new Rect(Bounds.Size).CenterRect(new Rect(SliceInUse == default ? Stretch.CalculateSize(Bounds.Size, image.Size) : Bounds.Size));

    /// <summary>
    /// The reduced copy holds the whole picture, so it serves only when nothing is cropped.
    /// Otherwise the shown part is mapped back to image units: a 200x200 image placed as 100x100 at
    /// (0, -25) in a 100x50 view is read from (0, 50), 200x100 large.
    /// </summary>
    protected virtual void DrawPicture(DrawingContext context, IImage image, Rect place, Rect shown)
    {
        if (SliceInUse != default) DrawSliced(context, image, place);
        else if (place == shown && IsReduced(image, place) && Reduced(image, place.Size) is { } reduced)
            context.DrawImage(reduced, new Rect(place.Position, reduced.PixelSize.ToSize(GetValue(Scaled.PixelsProperty))));
        else context.DrawImage(image, shown.Translate(-(Vector)place.Position) * (image.Size / place.Size), shown);
    }

    static bool IsReduced(IImage image, Rect place) => place.Width < image.Size.Width * 0.75;

    /// <summary>The picture in the pixels that it has here, once another thread has made it. To scale it in every frame takes ten times as long.</summary>
    Bitmap? Reduced(IImage image, Size size)
    {
        // Inside a Viewbox the size known here is not the size on screen.
        if (this.FindAncestorOfType<Viewbox>() is not null) return null;
        var work = image.ReducedTo(PixelSize.FromSize(size, GetValue(Scaled.PixelsProperty)));
        if (work is null or { IsCompletedSuccessfully: true }) return work?.Result;
        // Until then the caller draws the full image; the repaint comes back here for the finished
        // copy.
        work.ContinueWith(_ => Dispatcher.UIThread.Post(InvalidateVisual), TaskContinuationOptions.OnlyOnRanToCompletion);
        return null;
    }

    void DrawSliced(DrawingContext context, IImage image, Rect place)
    {
        var border = SliceInUse;
        // Borders too large for the place shrink together: 20 + 20 in a width of 30 gives 0.75, so
        // 15 each and an empty middle, which the loop skips. Borders that add up to 0 divide to
        // infinity and limit nothing.
        var scale = Math.Min(1, Math.Min(place.Width / (border.Left + border.Right), place.Height / (border.Top + border.Bottom)));
        var (from, to) = (Cells(new Rect(image.Size), border), Cells(place, border * scale));
        using var seamless = context.PushRenderOptions(Raster.Seamless);
        foreach (var (source, target) in from.Zip(to))
        {
            if (target is { Width: > 0, Height: > 0 }) context.DrawImage(image, source, target);
        }
    }

    /// <summary>
    /// Row by row from the top left; Zip relies on the same order for source and target.
    /// </summary>
    static IEnumerable<Rect> Cells(Rect whole, Thickness border)
    {
        double[] x = [whole.Left, whole.Left + border.Left, whole.Right - border.Right, whole.Right];
        double[] y = [whole.Top, whole.Top + border.Top, whole.Bottom - border.Bottom, whole.Bottom];
        return Enumerable.Range(0, 9).Select(i => new Rect(new Point(x[i % 3], y[i / 3]), new Point(x[i % 3 + 1], y[i / 3 + 1])));
    }

    DrawingContext.PushedState PushShape(DrawingContext context, Rect area)
    {
        // With a soft edge, RoundFade's mask does the rounding instead.
        if (IsRound) return SoftEdge > 0 ? default : context.PushClip(new RoundedRect(area, Math.Min(area.Width, area.Height) / 2));
        return CornerRadius == default ? default : context.PushClip(new RoundedRect(area, CornerRadius));
    }

    /// <summary>
    /// Left and Up keep the far side: Left at 0.25 of a width of 200 cuts 150 from the left.
    /// </summary>
    DrawingContext.PushedState PushFill(DrawingContext context, Rect area) => FillDirection switch
    {
        FillDirection.Right => context.PushClip(area.WithWidth(area.Width * Fill)),
        FillDirection.Left => context.PushClip(area.Deflate(new Thickness(area.Width * (1 - Fill), 0, 0, 0))),
        FillDirection.Down => context.PushClip(area.WithHeight(area.Height * Fill)),
        FillDirection.Up => context.PushClip(area.Deflate(new Thickness(0, area.Height * (1 - Fill), 0, 0))),
        _ => context.PushGeometryClip(Sector(area, FillDirection == FillDirection.Clockwise ? Fill : -Fill)),
    };

    static PolylineGeometry Sector(Rect area, double turns)
    {
        const int Steps = 4;
        // Rim points lie at most a quarter turn apart, so the straight lines between them stay at
        // least 0.7 of this reach from the centre, beyond the corners of the area.
        var reach = area.Width + area.Height;
        var rim = Enumerable.Range(0, Steps + 1).Select(i => Math.Tau * turns * i / Steps).Select(angle => new Vector(Math.Sin(angle), -Math.Cos(angle)));
        return new([area.Center, .. rim.Select(direction => area.Center + direction * reach)], true);
    }

    LinearGradientBrush Fade(double length, double x, double y)
    {
        // At most half, so that the two fades meet in the middle and never cross: 20 of 100 gives
        // 0.2, 80 gives 0.5.
        var edge = Math.Min(0.5, SoftEdge / length);
        return new()
        {
            StartPoint = RelativePoint.TopLeft,
            EndPoint = new(x, y, RelativeUnit.Relative),
            GradientStops = [new(Colors.Transparent, 0), new(Colors.White, edge), new(Colors.White, 1 - edge), new(Colors.Transparent, 1)],
        };
    }

    RadialGradientBrush RoundFade(Rect area) =>
        new() { GradientStops = [new(Colors.White, Math.Max(0, 1 - 2 * SoftEdge / area.Width)), new(Colors.Transparent, 1)] };
}
