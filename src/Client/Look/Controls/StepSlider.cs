using Avalonia.Input;

namespace Vell.Client;

/// <summary>A slider over the whole numbers from 0 to <see cref="Steps"/>, which also follows the wheel and ticks as it moves.</summary>
public sealed class StepSlider : Slider
{
    readonly SoundSource _ticks;
    double _turned;
    bool _isQuiet;

    public StepSlider()
    {
        (TickFrequency, IsSnapToTickEnabled, SmallChange) = (1, true, 1);
        _ticks = Audio.NewSource("Sfx", this);
        ValueChanged += (_, change) =>
        {
            if (_isQuiet) return;
            Tick(change.NewValue > change.OldValue);
            Moved?.Invoke();
        };
    }

    /// <summary>To another step, by the player or by <see cref="Step"/>; never by <see cref="Reset"/>.</summary>
    public event Action? Moved;

    public long Steps => (long)Maximum;
    public long Step { get => (long)Math.Round(Value); set => Value = Math.Clamp(value, 0, Steps); }

    protected override Type StyleKeyOverride => typeof(Slider);

    /// <summary>Without a sound.</summary>
    public void Reset(long steps, long step = 0)
    {
        _isQuiet = true;
        (Maximum, LargeChange) = (steps, Math.Max(1, steps / 10));
        Step = step;
        _isQuiet = false;
    }

    /// <summary>A step a notch; the small turns of a touchpad add up.</summary>
    public void Follow(PointerWheelEventArgs wheel)
    {
        if (wheel.Handled || !IsEffectivelyEnabled) return;
        wheel.Handled = true;
        _turned += wheel.Delta.Y;
        Step += (long)_turned;
        _turned %= 1;
    }

    protected override void OnPointerWheelChanged(PointerWheelEventArgs e) => Follow(e);

    void Tick(bool isUp)
    {
        if (_ticks.IsPlaying) return;
        _ticks.Clip = isUp ? Audio._audio.BidSliderIncrease : Audio._audio.BidSliderDecrease;
        _ticks.Play();
    }
}
