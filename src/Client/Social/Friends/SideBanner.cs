namespace Vell.Client;

/// <summary>News of a friend that slides in at the edge, at a table over the chat, leaves the game usable, and goes after ten seconds.</summary>
public class SideBanner : View
{
    const double SlideSeconds = 0.3, StaySeconds = 10, Way = 640;

    Job? _leaving;

    public SideBanner()
    {
        IsVisible = false;
        ZIndex = Depth.Dialogs - 1;
    }

    double Outside => Classes.Contains("atTable") ? -Way : Way;

    public void Hide()
    {
        if (!IsHitTestVisible) return;
        Interrupt();
        IsHitTestVisible = false;
        this.MoveXTo(Outside, SlideSeconds);
        this.FadeOut(SlideSeconds).OnComplete(OnLeft);
    }

    protected virtual void OnLeft() { }

    protected void SlideIn()
    {
        Interrupt();
        Classes.Set("atTable", Values.Scripts.Room is not null);
        Classes.Set("second", Parent is Panel layer && layer.Children.OfType<SideBanner>().Any(other => other != this && other.IsShown));
        IsHitTestVisible = true;
        Opacity = 0;
        this.FadeIn(SlideSeconds);
        this.MoveXTo(0, SlideSeconds).From(Outside).Ease(Ease.OutCubic);
        Audio.PlayOneShot(Audio._audio.Notification);
        _leaving = this.After(StaySeconds, Hide);
    }

    void Interrupt()
    {
        _leaving?.Cancel();
        this.KillTweens();
    }
}
