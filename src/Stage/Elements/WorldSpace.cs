using Avalonia.VisualTree;

namespace Vell.Stage;

/// <summary>
/// Points between elements. World points are units of the whole canvas from its middle, local points count from an element's pivot; y points up.
/// </summary>
public static class WorldSpace
{
    extension(Control element)
    {
        /// <summary>Where its pivot is on the canvas.</summary>
        public Point WorldPosition { get => element.ToWorld(default); set => element.Position = element.PositionAt(value); }

        public Point ToWorld(Point local) => local * LocalToWorld(element);

        public Point ToLocal(Point world) => LocalToWorld(element).TryInvert(out var inverse) ? world * inverse : default;

        /// <summary>The position that brings its pivot to a world point.</summary>
        public Point PositionAt(Point world)
        {
            LayOut(element);
            if (element.GetVisualParent() is not { } parent || !ToCanvas(parent).TryInvert(out var inverse)) return element.Position;
            var way = world * inverse - PivotOf(element) * ToParent(element);
            return element.Position + new Point(way.X, -way.Y);
        }

        /// <summary>
        /// Goes on top in another panel, without being hidden on the way; its place, size and angle on the screen stay unless told otherwise.
        /// </summary>
        public void SetParent(Panel parent, bool keepPlace = true)
        {
            keepPlace &= element.Parent is not null;
            var (place, before) = keepPlace ? (element.WorldPosition, Surroundings(element)) : default;
            Life.Moving = element;
            try
            {
                element.Detach();
                parent.Children.Add(element);
            }
            finally { Life.Moving = null; }
            Life.UpdateAll(element);
            if (!keepPlace) return;
            element.WorldPosition = place;
            var after = Surroundings(element);
            if (before.Scale == 0 || after.Scale == 0) return;
            element.ScaleXY *= before.Scale / after.Scale;
            element.Angle += before.Angle - after.Angle;
        }
    }

    static (double Scale, double Angle) Surroundings(Control element)
    {
        var matrix = element.GetVisualParent() is { } parent ? ToCanvas(parent) : Matrix.Identity;
        // Read from the vertical axis, which right-to-left mirroring leaves alone.
        return (double.Hypot(matrix.M21, matrix.M22), double.RadiansToDegrees(Math.Atan2(matrix.M21, -matrix.M22)));
    }

    static Matrix LocalToWorld(Control element)
    {
        LayOut(element);
        return YUpFrom(PivotOf(element)) * ToCanvas(element);
    }

    /// <summary>From an element's own drawing coordinates to world points.</summary>
    static Matrix ToCanvas(Visual element)
    {
        var matrix = Matrix.Identity;
        for (; element.GetVisualParent() is { } parent and not Scaled; element = parent) matrix *= ToParent(element);
        return matrix * YUpFrom(new Rect(element.Bounds.Size).Center).Invert();
    }

    static Matrix ToParent(Visual element)
    {
        var slot = SlotOf(element);
        var origin = Matrix.CreateTranslation(element.RenderTransformOrigin.ToPixels(slot.Size));
        var mirror = element.HasMirrorTransform ? new Matrix(-1, 0, 0, 1, slot.Width, 0) : Matrix.Identity;
        return mirror * origin.Invert() * (element.RenderTransform?.Value ?? Matrix.Identity) * origin * Matrix.CreateTranslation(slot.Position);
    }

    static Matrix YUpFrom(Point origin) => new(1, 0, 0, -1, origin.X, origin.Y);

    static Point PivotOf(Visual element) => element.RenderTransformOrigin.ToPixels(SlotOf(element).Size);

    /// <summary>What is hidden is not laid out, but its anchors tell where it will be.</summary>
    static Rect SlotOf(Visual element) =>
        element is Control { IsEffectivelyVisible: false, Parent: Anchored panel } child ? Anchored.SlotOf(child, SlotOf(panel).Size) : element.Bounds;

    static void LayOut(Control element)
    {
        if (element.GetSelfAndVisualAncestors().Any(at => at is Control { IsArrangeValid: false, IsEffectivelyVisible: true })) element.UpdateLayout();
    }
}
