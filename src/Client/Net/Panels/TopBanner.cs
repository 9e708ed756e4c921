using Avalonia.Layout;

namespace Vell.Client;

/// <summary>A panel that drops in at the top of the screen, over everything else, and leaves the game below it usable.</summary>
public class TopBanner : View
{
    const double Seconds = 0.3, Drop = 150;

    public TopBanner()
    {
        (IsVisible, ZIndex) = (false, 1000);
        (HorizontalAlignment, VerticalAlignment, Margin) = (HorizontalAlignment.Center, VerticalAlignment.Top, new(0, 32, 0, 0));
    }

    /// <summary>One that is already there stays still.</summary>
    public void SlideIn()
    {
        if (!IsVisible) this.Y = Drop;
        this.KillTweens();
        this.MoveYTo(0, Seconds).Ease(Ease.OutBack);
        this.FadeIn(Seconds);
    }

    public void SlideOut()
    {
        if (!IsVisible) return;
        this.KillTweens();
        this.MoveYTo(Drop, Seconds);
        this.FadeOut(Seconds);
    }
}
