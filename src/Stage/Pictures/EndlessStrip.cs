namespace Vell.Stage;

/// <summary>A picture repeated along the view and scrolling without end: as high as the view, or as wide when it is vertical.</summary>
public class EndlessStrip : SpriteView
{
    Job? _frames;

    public EndlessStrip() => this.WhileShown(UpdateFrames, UpdateFrames);

    public bool IsVertical { get; set; }

    /// <summary>Units a second, to the right or down.</summary>
    public double Speed
    {
        get;
        set
        {
            field = value;
            UpdateFrames();
        }
    }

    /// <summary>How far it has scrolled.</summary>
    public double Offset
    {
        get;
        set
        {
            field = value;
            InvalidateVisual();
        }
    }

    protected override Rect PlaceOf(IImage image) => new(Bounds.Size);

    protected override void DrawPicture(DrawingContext context, IImage image, Rect place, Rect shown)
    {
        var step = IsVertical ? place.Width / image.Size.AspectRatio : place.Height * image.Size.AspectRatio;
        using var clip = context.PushClip(place);
        using var seamless = context.PushRenderOptions(Raster.Seamless);
        for (var at = Offset - Math.Ceiling(Offset / step) * step; at < (IsVertical ? place.Height : place.Width); at += step)
        {
            context.DrawImage(image, IsVertical ? new Rect(0, at, place.Width, step) : new Rect(at, 0, step, place.Height));
        }
    }

    void UpdateFrames()
    {
        _frames?.Cancel();
        if (Speed != 0 && this.IsShown) _frames = Clock.EachFrame(seconds => Offset += Speed * seconds);
    }
}
