namespace Vell.Client;

/// <summary>
/// News of a friend that slides in at the edge, where it hides the least, at a table over the chat. It leaves the game usable, and goes after
/// ten seconds.
/// </summary>
public class SideBanner : View
{
    const double SlideSeconds = 0.3, StaySeconds = 10, Way = 640, Edge = 32, Highest = 132, Lowest = 780, OtherBanner = 100, OpeningSeconds = 0.5;

    Job? _leaving;

    public SideBanner()
    {
        IsVisible = false;
        ZIndex = Depth.Dialogs - 1;
        this.WhileShown(() => PopupView.TopChanged += MakeWay, () => PopupView.TopChanged -= MakeWay);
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
        this.Y = Classes.Contains("atTable") ? 0 : -FreeHeight(null);
        this.MoveXTo(0, SlideSeconds).From(Outside).Ease(Ease.OutCubic);
        Audio.PlayOneShot(Audio._audio.Notification);
        _leaving = this.After(StaySeconds, Hide);
    }

    /// <summary>Once another screen has come up under it.</summary>
    void MakeWay() => this.After(OpeningSeconds, () =>
    {
        if (IsHitTestVisible && !Classes.Contains("atTable")) this.MoveYTo(-FreeHeight(-this.Y), SlideSeconds);
    });

    /// <param name="now">Where it hangs already, if it does.</param>
    double FreeHeight(double? now)
    {
        UpdateLayout();
        var taken = GameWindow.Current is { } window ? FreePlace.TakenIn(window, [this]) : [];
        foreach (var other in ((Panel)Parent!).Children.OfType<SideBanner>().Where(other => other != this && other.IsShown))
            taken.Add((new Rect(0, -other.Y, Scaled.CanvasSize.Width, other.Bounds.Height + Edge), OtherBanner));
        var best = new Point(Scaled.CanvasSize.Width - Edge - Bounds.Width, Highest);
        return FreePlace.Find(Bounds.Size, best, new(0, Lowest - Highest), now is { } height ? new(best.X, height) : null, taken).Y;
    }

    void Interrupt()
    {
        _leaving?.Cancel();
        this.KillTweens();
    }
}
