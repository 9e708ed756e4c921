namespace Vell.Client;

/// <summary>A button that clicks again and again, ever faster, while it is held: for stepping a value.</summary>
public class OnPointerPressedConverter : Button
{
    const double Speedup = 1.1;

    Job? _held;
    double _progress, _acceleration;

    public OnPointerPressedConverter() => this.WhenHidden(() => _held?.Cancel());

    public bool useAcceleration { get; set; } = true;

    /// <summary>Clicks a second, at first.</summary>
    public double updateMultiplier { get; set; } = 3;

    protected override Type StyleKeyOverride => typeof(Button);

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property != IsPressedProperty && change.Property != IsEffectivelyEnabledProperty) return;
        _held?.Cancel();
        (_progress, _acceleration) = (0, 1);
        if (IsPressed && IsEffectivelyEnabled) _held = Clock.EachFrame(Hold);
    }

    void Hold(double seconds)
    {
        _progress += seconds * updateMultiplier * _acceleration;
        if (_progress <= 1) return;
        (_progress, _acceleration) = (0, useAcceleration ? _acceleration * Speedup : 1);
        OnClick();
    }
}
