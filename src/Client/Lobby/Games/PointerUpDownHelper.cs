/*
 * Reports presses, releases and drags on its child through four callbacks, without marking any
 * event as handled. Press notes where the pointer went down, Move turns that into at most one
 * drag, and Release reports the end and clears both fields for the next press.
 */
using Avalonia.Input;
using Avalonia.Interactivity;

namespace Vell.Client;

/// <summary>Tells of presses and drags on its child, also when the child (a slider, say) handles them itself.</summary>
public class PointerUpDownHelper : Decorator
{
    const double DragDistance = 10;

    Point? _pressedAt;
    bool _dragging;

    public PointerUpDownHelper()
    {
        // Tunnelling brings the press here before the child gets it.
        AddHandler(PointerPressedEvent, (_, e) => Press(e), RoutingStrategies.Tunnel);
        AddHandler(PointerMovedEvent, (_, e) => Move(e), RoutingStrategies.Tunnel, handledEventsToo: true);
        // A slider marks the release as handled, so without handledEventsToo it would not be heard
        // here.
        AddHandler(PointerReleasedEvent, (_, e) => Release(e), RoutingStrategies.Bubble, handledEventsToo: true);
    }

    public Action<PointerEventArgs>? OnPointerUpEvent { get; set; }
    public Action<PointerEventArgs>? OnPointerDownEvent { get; set; }
    public Action<PointerEventArgs>? OnDragStarted { get; set; }
    public Action<PointerEventArgs>? OnDragEnded { get; set; }

    void Press(PointerEventArgs e)
    {
        (_pressedAt, _dragging) = (e.GetPosition(this), false);
        OnPointerDownEvent?.Invoke(e);
    }

    void Move(PointerEventArgs e)
    {
        // With a press at (0, 0), a move to (6, 7) is about 9.2 away and still a click; (6, 8) is
        // exactly 10 and starts the drag.
        if (_dragging || _pressedAt is not { } start || !e.Properties.IsLeftButtonPressed || Point.Distance(start, e.GetPosition(this)) < DragDistance) return;
        _dragging = true;
        OnDragStarted?.Invoke(e);
    }

    void Release(PointerEventArgs e)
    {
        // The release is told before the end of the drag, and both before the state is cleared.
        OnPointerUpEvent?.Invoke(e);
        if (_dragging) OnDragEnded?.Invoke(e);
        (_pressedAt, _dragging) = (null, false);
    }
}
