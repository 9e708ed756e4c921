using Avalonia.Input;

namespace Vell.Client;

/// <summary>A button that clicks again and again, ever faster, while it is held: for stepping a value.</summary>
public class OnPointerPressedConverter : Button
{
    const double Speedup = 1.1;

    /// <summary>The key whose click is under way because it is held, or has just been let go after that.</summary>
    static OnPointerPressedConverter? _clicking;

    Job? _held;
    double _progress, _acceleration;
    bool _hasRepeated;

    public OnPointerPressedConverter() => this.WhenHidden(() => _held?.Cancel());

    public bool useAcceleration { get; set; } = true;

    /// <summary>Clicks a second, at first.</summary>
    public double updateMultiplier { get; set; } = 3;

    protected override Type StyleKeyOverride => typeof(Button);

    /// <summary>The choice after or before this one, of so many. A new press goes round; a held key stops at the end.</summary>
    public static int Next(int choice, int by, int count)
    {
        if (choice + by >= 0 && choice + by < count) return choice + by;
        if (_clicking is null) return by > 0 ? 0 : Math.Max(0, count - 1);
        _clicking._held?.Cancel();
        return choice;
    }

    protected override void OnClick()
    {
        if (_hasRepeated) _clicking = this;
        base.OnClick();
        _clicking = null;
    }

    // Enter clicks without pressing the key down.
    protected override void OnKeyDown(KeyEventArgs e)
    {
        _hasRepeated = false;
        base.OnKeyDown(e);
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property != IsPressedProperty && change.Property != IsEffectivelyEnabledProperty) return;
        _held?.Cancel();
        (_progress, _acceleration) = (0, 1);
        if (change.Property == IsPressedProperty && IsPressed) _hasRepeated = false;
        if (IsPressed && IsEffectivelyEnabled) _held = Clock.EachFrame(Hold);
    }

    void Hold(double seconds)
    {
        _progress += seconds * updateMultiplier * _acceleration;
        if (_progress <= 1) return;
        (_progress, _acceleration) = (0, useAcceleration ? _acceleration * Speedup : 1);
        _hasRepeated = true;
        OnClick();
    }
}
