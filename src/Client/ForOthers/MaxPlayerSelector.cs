using Avalonia.Input;

namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.

/// <summary>A handle that is pulled left for five seats and right for nine, and springs back.</summary>
public sealed class MaxPlayerSelector : Decorator
{
    public const double Reach = 75;

    double? _pointerX;

    public event Action<int>? Chosen;

    public void OnDrag(double distance)
    {
        this.KillTweens();
        if (Math.Abs(this.X + distance) <= Reach) this.X += distance;
    }

    public void OnEndDrag()
    {
        this.KillTweens();
        if (this.X == 0) return;
        Chosen?.Invoke(this.X > 0 ? 9 : 5);
        Audio.PlayOneShot(Audio._audio.ButtonClick);
        this.MoveXTo(0, 0.2);
    }

    protected override void OnPointerPressed(PointerPressedEventArgs e) => _pointerX = e.GetPosition(Parent as Visual).X;

    protected override void OnPointerMoved(PointerEventArgs e)
    {
        if (_pointerX is not { } before) return;
        _pointerX = e.GetPosition(Parent as Visual).X;
        OnDrag(_pointerX.Value - before);
    }

    protected override void OnPointerReleased(PointerReleasedEventArgs e)
    {
        _pointerX = null;
        OnEndDrag();
    }
}
