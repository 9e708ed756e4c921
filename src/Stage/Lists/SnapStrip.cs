using Avalonia.Input;
using Avalonia.Layout;

namespace Vell.Stage;

/// <summary>
/// Its children in a row that comes to rest with one of them in the middle: pages, or with a <see cref="Pitch"/> a carousel. It sets their position.
/// </summary>
public class SnapStrip : Panel
{
    /// <summary>Units a second from which a drag that ends goes on to the next child.</summary>
    const double Flick = 60;

    readonly DragGesture _drag;
    Tween? _snap;
    double _wheelFreeAt;

    public SnapStrip()
    {
        (ClipToBounds, Background) = (true, Brushes.Transparent);
        _drag = new DragGesture(this, () => IsScrollable && Last > 0 ? Orientation : null)
        {
            Dragged = distance =>
            {
                _snap?.Kill();
                MoveTo(Place + distance / Step);
            },
            Released = speed => GoTo((int)(speed > Flick ? Math.Ceiling(Place) : speed < -Flick ? Math.Floor(Place) : Math.Floor(Place + 0.5))),
        };
    }

    /// <summary>Another child was chosen; it is on its way to the middle.</summary>
    public event Action<int>? IndexChanged;
    public event Action? Moved;
    /// <summary>It has glided to its rest.</summary>
    public event Action? Settled;

    public Orientation Orientation { get; set; } = Orientation.Horizontal;
    /// <summary>From one child's middle to the next; unless set, each child is a page as large as the strip.</summary>
    public double? Pitch { get; set; }
    /// <summary>How much larger the child in the middle is: 0.2 for a fifth.</summary>
    public double MiddleGrowth { get; set; }
    /// <summary>How much higher the child in the middle stands.</summary>
    public double MiddleLift { get; set; }
    public double SnapSeconds { get; set; } = 0.5;
    /// <summary>Whether the player can move it.</summary>
    public bool IsScrollable { get; set; } = true;

    public int Index { get; private set; }
    /// <summary>What is in the middle now: 1.5 is halfway between the second child and the third.</summary>
    public double Place { get; private set; }

    /// <summary>Held by the player, or not yet at its rest.</summary>
    public bool IsMoving => _drag.IsDragging || Place != Index;

    int Last => Math.Max(0, Children.Count - 1);
    double Step => Pitch ?? Orientation.Along(Bounds.Size);

    public void GoTo(int index, bool instant = false, bool notify = true)
    {
        var before = Index;
        Index = Math.Clamp(index, 0, Last);
        _snap?.Kill();
        if (instant) MoveTo(Index);
        else _snap = Tween.Value(Place, Index, SnapSeconds, MoveTo).Ease(Ease.OutCubic).On(this).OnComplete(Settle);
        if (notify && Index != before) IndexChanged?.Invoke(Index);
    }

    public void Next() => GoTo(Index + 1);

    public void Previous() => GoTo(Index - 1);

    protected override void OnPointerWheelChanged(PointerWheelEventArgs e)
    {
        if (!IsScrollable) return;
        e.Handled = true;
        // A touch pad sends dozens of small turns for one stroke.
        if (Clock.RealNow < _wheelFreeAt) return;
        _wheelFreeAt = Clock.RealNow + 0.25;
        GoTo(Index - Math.Sign(e.Delta.X + e.Delta.Y));
    }

    protected override Size ArrangeOverride(Size size)
    {
        foreach (var child in Children)
        {
            var length = Pitch is null ? Orientation.Along(size) : Orientation.Along(child.DesiredSize);
            child.Arrange(new Rect(size).CenterRect(new Rect(Orientation.SizeOf(length, Orientation.Across(size)))));
        }
        (Index, Place) = (Math.Min(Index, Last), Math.Min(Place, Last));
        PlaceChildren(Pitch ?? Orientation.Along(size));
        return size;
    }

    /// <param name="offset">How many places it stands after the middle.</param>
    protected virtual void PlaceChild(Control child, double offset, double step)
    {
        var nearness = Math.Max(0, 1 - Math.Abs(offset));
        child.Position = Orientation.PositionOf(offset * step) + new Point(0, MiddleLift * nearness);
        if (MiddleGrowth != 0) (child.Scale, child.ZIndex) = (1 + MiddleGrowth * nearness, nearness > 0.5 ? 1 : 0);
    }

    void MoveTo(double place)
    {
        Place = Math.Clamp(place, 0, Last);
        PlaceChildren(Step);
        Moved?.Invoke();
    }

    void Settle()
    {
        Place = Index;
        Settled?.Invoke();
    }

    void PlaceChildren(double step)
    {
        for (var i = 0; i < Children.Count; i++) PlaceChild(Children[i], i - Place, step);
    }
}
