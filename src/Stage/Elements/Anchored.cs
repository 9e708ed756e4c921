namespace Vell.Stage;

/// <summary>
/// A panel that hangs each child's pivot on its anchors. Anchors and pivots run from (0, 0) at the bottom left to (1, 1) at the top right
/// and are the middle unless set; y points up. Position, pivot, scale and angle also work on an element in any other panel.
/// </summary>
public class Anchored : Panel
{
    static readonly Point Middle = new(0.5, 0.5);

    public static readonly AttachedProperty<Point> AnchorMinProperty = AvaloniaProperty.RegisterAttached<Anchored, Control, Point>("AnchorMin", Middle);
    public static readonly AttachedProperty<Point> AnchorMaxProperty = AvaloniaProperty.RegisterAttached<Anchored, Control, Point>("AnchorMax", Middle);
    public static readonly AttachedProperty<Point> PivotProperty = AvaloniaProperty.RegisterAttached<Anchored, Control, Point>("Pivot", Middle);
    /// <summary>Added to the span between the anchors. Unless it is set, a child fills that span, or has its own size where there is none.</summary>
    public static readonly AttachedProperty<Vector?> SizeProperty = AvaloniaProperty.RegisterAttached<Anchored, Control, Vector?>("Size");

    static Anchored()
    {
        AffectsParentMeasure<Anchored>(AnchorMinProperty, AnchorMaxProperty, PivotProperty, SizeProperty);
        PivotProperty.Changed.AddClassHandler<Control>((element, _) =>
            element.RenderTransformOrigin = new RelativePoint(element.Pivot.X, 1 - element.Pivot.Y, RelativeUnit.Relative));
    }

    public static Point GetAnchorMin(Control element) => element.GetValue(AnchorMinProperty);
    public static void SetAnchorMin(Control element, Point value) => element.SetValue(AnchorMinProperty, value);
    public static Point GetAnchorMax(Control element) => element.GetValue(AnchorMaxProperty);
    public static void SetAnchorMax(Control element, Point value) => element.SetValue(AnchorMaxProperty, value);
    public static Point GetPivot(Control element) => element.GetValue(PivotProperty);
    public static void SetPivot(Control element, Point value) => element.SetValue(PivotProperty, value);
    public static Vector? GetSize(Control element) => element.GetValue(SizeProperty);
    public static void SetSize(Control element, Vector? value) => element.SetValue(SizeProperty, value);
    public static Point GetPosition(Control element) => element.Position;
    public static void SetPosition(Control element, Point value) => element.Position = value;
    public static double GetScale(Control element) => element.Scale;
    public static void SetScale(Control element, double value) => element.Scale = value;
    public static double GetAngle(Control element) => element.Angle;
    public static void SetAngle(Control element, double value) => element.Angle = value;
    public static Point GetAnchor(Control element) => GetAnchorMin(element);

    /// <summary>Both anchors at one point.</summary>
    public static void SetAnchor(Control element, Point value)
    {
        SetAnchorMin(element, value);
        SetAnchorMax(element, value);
    }

    /// <summary>Where a child is laid out, before its position moves it.</summary>
    internal static Rect SlotOf(Control child, Size panel)
    {
        var min = GetAnchorMin(child);
        var max = GetAnchorMax(child);
        var pivot = child.Pivot;
        var room = RoomFor(child, panel);
        var size = new Size(double.IsFinite(room.Width) ? room.Width : child.DesiredSize.Width,
            double.IsFinite(room.Height) ? room.Height : child.DesiredSize.Height);
        var anchor = new Point(double.Lerp(min.X, max.X, pivot.X) * panel.Width, (1 - double.Lerp(min.Y, max.Y, pivot.Y)) * panel.Height);
        return new Rect(anchor - new Point(pivot.X * size.Width, (1 - pivot.Y) * size.Height), size);
    }

    protected override Size MeasureOverride(Size available)
    {
        foreach (var child in Children) child.Measure(RoomFor(child, available));
        return default;
    }

    protected override Size ArrangeOverride(Size size)
    {
        foreach (var child in Children) child.Arrange(SlotOf(child, size));
        return size;
    }

    /// <summary>Infinite along an axis on which the child chooses.</summary>
    static Size RoomFor(Control child, Size panel)
    {
        var (span, size) = (GetAnchorMax(child) - GetAnchorMin(child), GetSize(child));
        return new Size(Along(span.X, panel.Width, size?.X), Along(span.Y, panel.Height, size?.Y));

        static double Along(double span, double whole, double? size) => Math.Max(0, span > 0 ? span * whole + (size ?? 0) : size ?? double.PositiveInfinity);
    }
}
