using Avalonia.Input;

namespace Vell.Client;

/// <summary>A slider that rests on one of a few stake levels, with a dot for each.</summary>
public sealed class StakeSlider : Panel
{
    const double HalfKnob = 24;

    readonly Slider _slider = new() { Maximum = 0, TickFrequency = 1, IsSnapToTickEnabled = true, Focusable = false };
    readonly Anchored _dots = new() { IsHitTestVisible = false, Margin = new(HalfKnob, 0) };
    bool _isSilent;

    public StakeSlider()
    {
        Children.AddRange([_slider, _dots]);
        _slider.ValueChanged += (_, change) =>
        {
            ColourDots();
            if (_isSilent) return;
            Audio.PlayOneShot(change.NewValue > change.OldValue ? Audio._audio.BidSliderIncrease : Audio._audio.BidSliderDecrease);
            Changed?.Invoke();
        };
    }

    /// <summary>The player chose another level.</summary>
    public event Action? Changed;

    public IReadOnlyList<StakeDotObj> Dots { get; private set; } = [];

    /// <summary>Setting it raises nothing.</summary>
    public int Index { get => (int)_slider.Value; set => Silently(() => _slider.Value = Math.Clamp(value, 0, _slider.Maximum)); }

    /// <summary>Gives it this many levels, with fresh dots.</summary>
    public void SetLevels(int count)
    {
        var last = Math.Max(0, count - 1);
        Silently(() => _slider.Maximum = last);
        _dots.DestroyChildren();
        Dots = [.. Enumerable.Range(0, count).Select(index => _dots.Add(new StakeDotObj(index)))];
        foreach (var dot in Dots) Anchored.SetAnchor(dot, new(last == 0 ? 0 : (double)dot.Index / last, 0.5));
        ColourDots();
    }

    /// <summary>Moves it as the player would.</summary>
    public void Step(int levels) => _slider.Value = Math.Clamp(Index + levels, 0, _slider.Maximum);

    protected override void OnPointerWheelChanged(PointerWheelEventArgs e)
    {
        e.Handled = true;
        Step(Math.Sign(e.Delta.Y));
    }

    void ColourDots()
    {
        foreach (var dot in Dots) dot.SetColor(Index);
    }

    void Silently(Action change)
    {
        _isSilent = true;
        change();
        _isSilent = false;
    }
}
