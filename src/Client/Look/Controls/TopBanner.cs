using Avalonia.Layout;

namespace Vell.Client;

/// <summary>
/// A panel that drops in over everything else and leaves the game below it usable: it hangs where the screen on top has neither keys nor
/// figures, and looks for another place when that changes.
/// </summary>
public class TopBanner : View
{
    const double Seconds = 0.3, Drop = 150, Gap = 16, Edge = 16, Lowest = 740, LookSeconds = 0.5, OtherBanner = 100;

    static readonly List<TopBanner> Hanging = [];

    static Job? _lookout;

    Tween? _slide;
    Point? _place;
    Job? _leaving;

    public TopBanner()
    {
        (IsVisible, ZIndex) = (false, 1000);
        (HorizontalAlignment, VerticalAlignment) = (HorizontalAlignment.Left, VerticalAlignment.Top);
        SizeChanged += (_, _) => LineUp();
        DetachedFromVisualTree += (_, _) => GiveWay();
        FreePlace.KeepFree(this);
    }

    protected bool IsDueToLeave => _leaving is not null;

    /// <summary>One that is already there stays still.</summary>
    public void SlideIn()
    {
        if (!IsVisible) _place = null;
        if (!Hanging.Contains(this)) Hanging.Add(this);
        _lookout ??= Clock.Every(LookSeconds, LineUp, realTime: true);
        this.KillTweens();
        this.FadeIn(Seconds);
        if (_place is { } place) SlideTo(place);
        LineUp();
    }

    public void SlideOut()
    {
        _leaving?.Cancel();
        _leaving = null;
        if (!Hanging.Contains(this)) return;
        GiveWay();
        if (!IsVisible) return;
        this.KillTweens();
        this.MoveYTo(this.Y + Drop, Seconds);
        this.FadeOut(Seconds);
    }

    static void LineUp()
    {
        if (Hanging.Count == 0 || GameWindow.Current is not { } window) return;
        var taken = FreePlace.TakenIn(window, Hanging);
        var isEmpty = taken.Count == 0; // the screen is only just coming
        foreach (var banner in Hanging.Where(banner => banner is { IsVisible: true, Bounds.Width: > 0 }))
        {
            var size = banner.Bounds.Size;
            var best = new Point((Scaled.CanvasSize.Width - size.Width) / 2, Edge);
            var reach = new Size(best.X - Edge, Lowest - Edge);
            var place = isEmpty && banner._place is { } kept ? kept : FreePlace.Find(size, best, reach, banner._place, taken);
            taken.Add((new Rect(place, size).Inflate(Gap), OtherBanner));
            banner.HangAt(place);
        }
    }

    void HangAt(Point place)
    {
        if (place == _place) return;
        if (_place is null) (this.X, this.Y) = (place.X, Drop - place.Y);
        _place = place;
        SlideTo(place);
    }

    /// <summary>On its way it takes no press that was meant for what it passes.</summary>
    void SlideTo(Point place)
    {
        _slide?.Kill();
        IsHitTestVisible = false;
        _slide = this.Sequence().Append(this.MoveXTo(place.X, Seconds)).Join(this.MoveYTo(-place.Y, Seconds).Ease(Ease.OutBack))
            .OnEnd(() => IsHitTestVisible = true);
    }

    void GiveWay()
    {
        if (!Hanging.Remove(this)) return;
        LineUp();
        if (Hanging.Count > 0) return;
        _lookout?.Cancel();
        _lookout = null;
    }

    /// <summary>Takes the place of the time that was set before.</summary>
    protected void LeaveAfter(double seconds)
    {
        _leaving?.Cancel();
        _leaving = this.After(seconds, SlideOut);
    }
}
