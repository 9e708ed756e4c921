using Avalonia.Controls.Shapes;

namespace Vell.Client;

/// <summary>A ring with a dot that sits at the end of its filled part.</summary>
public class CircleSlider : Panel
{
    public CircleSlider()
    {
        Children.AddRange([filledImage, radialDotTransform]);
        filledImage.PropertyChanged += (_, change) => { if (change.Property == Ring.ValueProperty) OnSlide(); };
    }

    public Ring filledImage { get; } = new();
    public Control radialDotTransform { get; } = new Decorator { Child = new Ellipse() };

    /// <summary>0 to 1.</summary>
    public double Value { get => filledImage.Value; set => filledImage.Value = value; }

    public void OnSlide() => radialDotTransform.Angle = -Math.Clamp(Value, 0, 1) * 360;
}
