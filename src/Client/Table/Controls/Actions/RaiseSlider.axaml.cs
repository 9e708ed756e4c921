namespace Vell.Client;

/// <summary>The panel on which a raise is measured out.</summary>
public sealed partial class RaiseSlider : View
{
    /// <summary>How far the middle of the knob travels.</summary>
    const double Way = 400;

    RaiseRange _range;

    public RaiseSlider()
    {
        InitializeComponent();
        Slider.ValueChanged += (_, _) => Onchange();
        Less.Click += (_, _) => Slider.Step--;
        More.Click += (_, _) => Slider.Step++;
        PointerWheelChanged += (_, wheel) => Slider.Follow(wheel);
    }

    public event Action? Changed;

    public long SelectedChip => _range.AmountAt(Slider.Step);

    public void SetSettings(RaiseRange offered)
    {
        _range = offered;
        Slider.Reset(_range.Steps);
        RaiseChip.Amount = SelectedChip;
        Marks.DestroyChildren();
        for (var quarter = 1; quarter < 4; quarter++) Mark(_range.Max / 4 * quarter);
    }

    void Mark(long chips)
    {
        if (_range.Steps == 0 || chips <= _range.Min) return;
        var along = (double)(chips - _range.Min) / (_range.Max - _range.Min);
        Marks.Add(new TextBlock { Classes = { "caption" }, Text = KeyCaption.Short(chips) }, new Point((along - 0.5) * Way, 2));
    }

    void Onchange()
    {
        RaiseChip.Amount = SelectedChip;
        Changed?.Invoke();
        if (IsVisible && Slider.Step >= Slider.Steps) AllinParticle.Add(ParticlePresets.Flash()).PlayOnce();
    }
}
