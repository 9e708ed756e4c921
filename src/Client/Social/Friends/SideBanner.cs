namespace Vell.Client;

/// <summary>
/// News of a friend that slides in at the edge, where it hides the least, at a table over the chat unless a panel is open there. It leaves the
/// game usable, and goes after ten seconds.
/// </summary>
public class SideBanner : View
{
    const double SlideSeconds = 0.3, StaySeconds = 10, Way = 640, Edge = 32, Highest = 132, Lowest = 780, OtherBanner = 100, OpeningSeconds = 0.5;

    Job? _leaving;
    double _top;

    public SideBanner()
    {
        IsVisible = false;
        ZIndex = Depth.Dialogs - 1;
        FreePlace.KeepFree(this);
        this.WhileShown(() => PopupView.TopChanged += MakeWay, () => PopupView.TopChanged -= MakeWay);
    }

    double Outside => Classes.Contains("atTable") ? -Way : Way;

    public void Hide()
    {
        if (_leaving is null) return;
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
        IsHitTestVisible = false; // on its way it takes no press that was meant for what it passes
        Opacity = 0;
        this.FadeIn(SlideSeconds);
        _top = FreeTop(null);
        this.Y = Bounds.Y - _top;
        this.MoveXTo(0, SlideSeconds).From(Outside).Ease(Ease.OutCubic).OnEnd(() => IsHitTestVisible = true);
        Audio.PlayOneShot(Audio._audio.Notification);
        _leaving = this.After(StaySeconds, Hide);
    }

    /// <summary>Once another screen has come up under it.</summary>
    void MakeWay() => this.After(OpeningSeconds, () =>
    {
        if (_leaving is null) return;
        _top = FreeTop(_top);
        this.MoveYTo(Bounds.Y - _top, SlideSeconds);
    });

    /// <summary>How far its upper edge is to lie from that of the screen.</summary>
    /// <param name="now">Where it lies already, if it does.</param>
    double FreeTop(double? now)
    {
        UpdateLayout();
        if (Classes.Contains("atTable") && PopupView.Top is null) return Bounds.Y;
        var taken = GameWindow.Current is { } window ? FreePlace.TakenIn(window, [this]) : [];
        foreach (var other in ((Panel)Parent!).Children.OfType<SideBanner>().Where(other => other != this && other.IsShown))
            taken.Add((new Rect(0, other._top, Scaled.CanvasSize.Width, other.Bounds.Height + Edge), OtherBanner));
        return FreePlace.Find(Bounds.Size, new(Bounds.X, Highest), new(0, Lowest - Highest), now is { } top ? new(Bounds.X, top) : null, taken).Y;
    }

    void Interrupt()
    {
        _leaving?.Cancel();
        _leaving = null;
        this.KillTweens();
    }
}
