/*
 * Joins a DragGesture to a Glide for a ScrollViewer once its IsOn property changes: dragging
 * shifts the offset directly, letting go hands the speed to the glide, and a new press stops it.
 */
using Avalonia.Layout;

namespace Vell.Stage;

/// <summary>Lets a plain <see cref="ScrollViewer"/> be dragged and thrown like the lists.</summary>
public static class DragScrolling
{
    /// <summary>For the theme; once set it stays.</summary>
    public static readonly AttachedProperty<bool> IsOnProperty = AvaloniaProperty.RegisterAttached<ScrollViewer, bool>("IsOn", typeof(DragScrolling));
    static readonly AttachedProperty<DragGesture?> GestureProperty =
        AvaloniaProperty.RegisterAttached<ScrollViewer, DragGesture?>("Gesture", typeof(DragScrolling));

    static DragScrolling() => IsOnProperty.Changed.AddClassHandler<ScrollViewer>((viewer, _) =>
    {
        // The gesture subscribes to the viewer and has no way to let go, so the viewer remembers
        // it; a second one would scroll each drag twice.
        if (viewer.GetValue(GestureProperty) is null) viewer.SetValue(GestureProperty, Watch(viewer));
    });

    public static bool GetIsOn(ScrollViewer viewer) => viewer.GetValue(IsOnProperty);

    public static void SetIsOn(ScrollViewer viewer, bool value) => viewer.SetValue(IsOnProperty, value);

    static DragGesture Watch(ScrollViewer viewer)
    {
        var glide = new Glide(Scroll);
        return new DragGesture(viewer, Axis) { Pressed = glide.Stop, Dragged = distance => Scroll(distance), Released = glide.Throw };

        // Upright wins where both ways can scroll.
        Orientation? Axis() => viewer.ScrollBarMaximum switch { { Y: > 0 } => Orientation.Vertical, { X: > 0 } => Orientation.Horizontal, _ => null };

        bool Scroll(double distance)
        {
            var before = viewer.Offset;
            if (Axis() is { } axis) viewer.Offset += axis.PointOf(distance, 0);
            // The viewer keeps its offset within the content, so an unchanged offset means the end
            // is reached, and the glide stops.
            return viewer.Offset != before;
        }
    }
}
