namespace Vell.Client;

/// <summary>Makes its child smaller where it would be too wide, such as a long translation on a button; else it changes nothing.</summary>
public class ShrinkToFit : Decorator
{
    protected override Size MeasureOverride(Size availableSize)
    {
        if (Child is null) return default;
        Child.Measure(Size.Infinity);
        return Child.DesiredSize;
    }

    protected override Size ArrangeOverride(Size finalSize)
    {
        if (Child is null) return finalSize;
        var width = Math.Max(finalSize.Width, Child.DesiredSize.Width);
        var height = Math.Max(finalSize.Height, Child.DesiredSize.Height);
        Child.RenderTransform = width > finalSize.Width ? new ScaleTransform(finalSize.Width / width, finalSize.Width / width) : null;
        Child.Arrange(new Rect(finalSize).CenterRect(new Rect(0, 0, width, height)));
        return finalSize;
    }
}
