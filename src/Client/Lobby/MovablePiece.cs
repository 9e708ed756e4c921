namespace Vell.Client;

/// <summary>A part of a screen that slides and fades in and out. Shown again, it comes back only if it was open before, unless it is forced.</summary>
public class MovablePiece : Decorator
{
    bool? _wasOpen, _hidden;

    public bool SetActiveFalseAtEnd { get; set; } = true;
    public Point hidePosition { get; set; }
    public Point toGoPosition { get; set; }
    public bool wasOpenBeforeHide { get => _wasOpen ?? IsVisible; set => _wasOpen = value; }
    public bool isHide { get => _hidden ?? !IsVisible; set => _hidden = value; }

    public void Show(bool instant = false, double duration = 0.3, double setDelay = 0, bool force = false)
    {
        IsVisible = force || wasOpenBeforeHide;
        (isHide, IsHitTestVisible) = (!IsVisible, true);
        Go(toGoPosition, 1, instant, duration)?.Delay(setDelay);
    }

    /// <summary>Hidden at once, it stays in the layout, unseen; either way it takes no more input.</summary>
    public void Hide(bool instant = false, double duration = 0.3)
    {
        if (isHide) return;
        (wasOpenBeforeHide, isHide, IsHitTestVisible) = (IsVisible, true, false);
        Go(hidePosition, 0, instant, duration)?.OnComplete(() => IsVisible &= !SetActiveFalseAtEnd);
    }

    Sequence? Go(Point position, double opacity, bool instant, double duration)
    {
        this.KillTweens();
        if (!instant) return this.Sequence().Append(this.MoveTo(position, duration)).Join(this.FadeTo(opacity, duration));
        (this.Position, Opacity) = (position, opacity);
        return null;
    }
}
