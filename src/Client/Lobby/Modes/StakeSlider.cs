using Avalonia.Input;

namespace Vell.Client;

/// <summary>A slider that rests on one of a few stake levels, with a dot for each.</summary>
public sealed class StakeSlider : Panel
{
    const double HalfKnob = 24;

    readonly StepSlider _slider = new() { Maximum = 0, Focusable = false };
    readonly Anchored _dots = new() { Margin = new(HalfKnob, 0) };

    public StakeSlider()
    {
        Children.AddRange([_slider, _dots]);
        _slider.ValueChanged += (_, _) => ColourDots();
        _slider.Moved += () => Changed?.Invoke();
        _dots.SizeChanged += (_, _) => StakeDotObj.SpreadMarkers(Dots);
    }

    /// <summary>The player chose another level.</summary>
    public event Action? Changed;

    public IReadOnlyList<StakeDotObj> Dots { get; private set; } = [];

    /// <summary>Setting it raises nothing.</summary>
    public int Index { get => (int)_slider.Step; set => _slider.Reset(_slider.Steps, value); }

    /// <summary>Gives it this many levels, with fresh dots.</summary>
    public void SetLevels(int count)
    {
        var last = Math.Max(0, count - 1);
        _slider.Reset(last, Index);
        _dots.DestroyChildren();
        Dots = [.. Enumerable.Range(0, count).Select(index => _dots.Add(new StakeDotObj(index)))];
        foreach (var dot in Dots) Anchored.SetAnchor(dot, new(last == 0 ? 0 : (double)dot.Index / last, 0.5));
        ColourDots();
    }

    /// <summary>Moves it as the player would.</summary>
    public void Step(int levels) => _slider.Step += levels;

    protected override void OnPointerWheelChanged(PointerWheelEventArgs e) => _slider.Follow(e);

    void ColourDots()
    {
        foreach (var dot in Dots) dot.SetColor(Index);
    }
}
