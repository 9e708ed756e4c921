using Avalonia.Layout;

namespace Vell.Client;

/// <summary>A panel that drops in at the top of the screen, over everything else, and leaves the game below it usable. Several hang below each other.</summary>
public class TopBanner : View
{
    const double Seconds = 0.3, Drop = 150, Gap = 16, BarHeight = 84;

    static readonly List<TopBanner> Hanging = [];

    Tween? _slide;

    Job? _leaving;

    public TopBanner()
    {
        (IsVisible, ZIndex) = (false, 1000);
        (HorizontalAlignment, VerticalAlignment, Margin) = (HorizontalAlignment.Center, VerticalAlignment.Top, new(0, 32, 0, 0));
        SizeChanged += (_, _) => LineUp();
        DetachedFromVisualTree += (_, _) => GiveWay();
    }

    protected bool IsDueToLeave => _leaving is not null;

    /// <summary>One that is already there stays still.</summary>
    public void SlideIn()
    {
        if (!IsVisible) this.Y = Drop;
        if (!Hanging.Contains(this)) Hanging.Add(this);
        this.KillTweens();
        this.FadeIn(Seconds);
        LineUp();
    }

    public void SlideOut()
    {
        _leaving?.Cancel();
        _leaving = null;
        if (!IsVisible) return;
        this.KillTweens();
        this.MoveYTo(Drop, Seconds);
        this.FadeOut(Seconds);
        GiveWay();
    }

    static void LineUp()
    {
        var y = PopupView.Top is PageView { Middle.Count: > 0 } ? -BarHeight : 0.0; // the bar's tabs stay free
        foreach (var banner in Hanging)
        {
            banner._slide?.Kill();
            banner._slide = banner.MoveYTo(y, Seconds).Ease(Ease.OutBack);
            y -= banner.Bounds.Height + Gap;
        }
    }

    void GiveWay()
    {
        if (Hanging.Remove(this)) LineUp();
    }

    /// <summary>Takes the place of the time that was set before.</summary>
    protected void LeaveAfter(double seconds)
    {
        _leaving?.Cancel();
        _leaving = this.After(seconds, SlideOut);
    }
}
