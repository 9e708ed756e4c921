using Avalonia.Controls.Primitives;
using Avalonia.Input;
using Avalonia.Interactivity;
using Avalonia.Layout;
using Avalonia.VisualTree;

namespace Vell.Stage;

/// <summary>Dragging along one axis with mouse or finger. A press stays a press until it has moved a little; then what was pressed lets go.</summary>
public sealed class DragGesture
{
    const double Threshold = 12;
    /// <summary>Seconds after which a pointer that has not moved counts as standing.</summary>
    const double Memory = 0.1;

    readonly Control _surface;
    readonly Func<Orientation?> _axis;
    readonly Queue<(double Time, double Place)> _trail = [];
    Point? _pressed;
    double _place;

    /// <param name="axis">None while there is nothing to drag.</param>
    public DragGesture(Control surface, Func<Orientation?> axis)
    {
        (_surface, _axis) = (surface, axis);
        surface.AddHandler(InputElement.PointerPressedEvent, Press, RoutingStrategies.Tunnel);
        surface.AddHandler(InputElement.PointerReleasedEvent, (_, _) => Release(), RoutingStrategies.Tunnel);
        surface.PointerMoved += Move;
        surface.PointerCaptureLost += (_, _) => { if (IsDragging) Release(); };
    }

    public bool IsDragging { get; private set; }
    public Action? Pressed { get; init; }
    /// <summary>How far the view goes towards the end of its content.</summary>
    public required Action<double> Dragged { get; init; }
    /// <summary>With the speed at that moment, in units a second.</summary>
    public required Action<double> Released { get; init; }

    void Press(object? sender, PointerPressedEventArgs e)
    {
        var dragsItself = (e.Source as Visual)?.GetSelfAndVisualAncestors().Any(at => at is RangeBase and not ProgressBar or TextBox or ToggleSwitch) == true;
        _pressed = e.Properties.IsLeftButtonPressed && !dragsItself ? e.GetPosition(_surface) : null;
        Pressed?.Invoke();
    }

    void Move(object? sender, PointerEventArgs e)
    {
        if (_pressed is not { } pressed || !e.Properties.IsLeftButtonPressed || _axis() is not { } axis) return;
        var way = pressed - e.GetPosition(_surface);
        var place = axis.Along(way);
        if (!IsDragging)
        {
            if (Math.Abs(place) < Math.Max(Threshold, Math.Abs(axis.Across(way)))) return;
            e.Pointer.Capture(_surface);
            (IsDragging, _place) = (true, 0);
            _trail.Clear();
        }
        e.Handled = true;
        Forget();
        _trail.Enqueue((Clock.RealNow, place));
        Dragged(place - _place);
        _place = place;
    }

    void Release()
    {
        _pressed = null;
        if (!IsDragging) return;
        IsDragging = false;
        Forget();
        Released(_trail.TryPeek(out var first) ? (_place - first.Place) / Math.Max(0.01, Clock.RealNow - first.Time) : 0);
    }

    void Forget()
    {
        while (_trail.TryPeek(out var oldest) && oldest.Time < Clock.RealNow - Memory) _trail.Dequeue();
    }
}
