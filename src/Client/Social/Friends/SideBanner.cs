using Avalonia.Layout;

namespace Vell.Client;

/// <summary>News of a friend that slides in at the right edge, leaves the game usable, and goes after ten seconds.</summary>
public class SideBanner : View
{
    const double SlideSeconds = 0.3, StaySeconds = 10, Way = 640;

    Job? _leaving;

    public SideBanner()
    {
        IsVisible = false;
        ZIndex = Depth.Dialogs - 1;
        HorizontalAlignment = HorizontalAlignment.Right;
        VerticalAlignment = VerticalAlignment.Top;
    }

    public void Hide()
    {
        if (!IsHitTestVisible) return;
        Interrupt();
        IsHitTestVisible = false;
        this.MoveXTo(Way, SlideSeconds);
        this.FadeOut(SlideSeconds).OnComplete(OnLeft);
    }

    protected virtual void OnLeft() { }

    protected void SlideIn()
    {
        Interrupt();
        IsHitTestVisible = true;
        Opacity = 0;
        this.FadeIn(SlideSeconds);
        this.MoveXTo(0, SlideSeconds).From(Way).Ease(Ease.OutCubic);
        Audio.PlayOneShot(Audio._audio.Notification);
        _leaving = this.After(StaySeconds, Hide);
    }

    void Interrupt()
    {
        _leaving?.Cancel();
        this.KillTweens();
    }
}
