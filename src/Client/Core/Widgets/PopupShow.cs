namespace Vell.Client;

/// <summary>A notice that pops up round its child, stays for a moment and goes again.</summary>
public class PopupShow : Border
{
    public PopupShow() => (IsVisible, IsHitTestVisible) = (false, false);

    public double showScale { get; set; } = 1;

    /// <summary>Two are enough for a word; a sentence wants more.</summary>
    public double StaySeconds { get; set; } = 2;

    public bool isShowing { get; private set; }

    /// <summary>Without this, showing it while it is up takes it away.</summary>
    public bool RestartAnimOnNewPopup { get; set; }

    public void Show()
    {
        if (isShowing && !RestartAnimOnNewPopup)
        {
            HideAnim();
            return;
        }
        Hide();
        isShowing = IsVisible = true;
        this.Sequence().Append(this.ScaleTo(showScale, 0.5).Ease(Ease.OutBack)).Insert(StaySeconds, this.ScaleTo(0, 0.5).Ease(Ease.InBack)).OnComplete(Hide);
    }

    public void HideAnim()
    {
        isShowing = false;
        this.KillTweens();
        this.ScaleTo(0, 0.3).OnComplete(Hide);
    }

    public void Hide()
    {
        this.KillTweens();
        (isShowing, IsVisible, this.Scale) = (false, false, 0);
    }
}
