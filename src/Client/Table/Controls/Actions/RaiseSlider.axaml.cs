/*
 * Turns slider steps into chip amounts through a RaiseRange. SetSettings must come first, as
 * SelectedChip is reckoned from that range; after that each change of the slider rewrites the
 * amount and raises Changed.
 */
namespace Vell.Client;

/// <summary>The panel on which a raise is measured out.</summary>
public sealed partial class RaiseSlider : View
{
    /// <summary>How far the middle of the knob travels.</summary>
    const double Way = 404;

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

    /// <summary>While it is open, its knob stays.</summary>
    public void SetSettings(RaiseRange offered)
    {
        _range = offered;
        Slider.Reset(_range.Steps, IsVisible ? Slider.Step : 0);
        RaiseChip.Text = SelectedChip.ToChipKMB("0.## ");
        Marks.DestroyChildren();
        // Marks at or below the minimum are left out: with Max 1000 and Min 300, 250 goes while
        // 500 and 750 stay.
        foreach (var amount in new[] { 0.25f, 0.5f, 0.75f }.Select(share => (long)(offered.Max * share)).Where(amount => amount > offered.Min))
            Marks.Add(new TextBlock { Classes = { "caption" }, Text = amount.ToChipKMB("0.##") }, new Point((offered.ShareOf(amount) - 0.5) * Way, 2));
    }

    void Onchange()
    {
        RaiseChip.Text = SelectedChip.ToChipKMB("0.## ");
        Changed?.Invoke();
        // Flashes at the last step, but not when the step changes while the panel is hidden.
        if (IsVisible && Slider.Step >= Slider.Steps) AllinParticle.Add(ParticlePresets.Flash()).PlayOnce();
    }
}
