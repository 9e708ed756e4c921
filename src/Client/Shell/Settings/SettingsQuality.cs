/*
 * Groups the controls that read and set the resolution state kept in FPSDisplay. It starts hidden;
 * ShowQualityPanel turns its visibility over and, on opening, lets SetManualRes match what can be
 * used to that state.
 */
namespace Vell.Client;

/// <summary>The group of the resolution controls, which folds open below its row.</summary>
public sealed class SettingsQuality : StackPanel
{
    readonly SettingsToggle _manual;
    readonly Slider _tier = new() { Maximum = FPSDisplay.totalTierCount, Value = FPSDisplay.currentResolutionTier, Margin = new(16, 4) };

    public SettingsQuality()
    {
        IsVisible = false;
        Spacing = 6;
        Margin = new(28, 0, 0, 0);
        this.Add(new SettingsToggle(new("📐", "DynamicRes", () => FPSDisplay.dynamicResolution, FPSDisplay.DynamicResSetEnable)));
        _manual = this.Add(new SettingsToggle(new("🎚️", "ManualDynamicRes", () => FPSDisplay.manualDynamicResolution, FPSDisplay.ManualDynResSetEnable)));
        // The toggle's own handler was added in its constructor and so runs first; SetManualRes
        // then reads the state after the turn.
        _manual.Click += (_, _) => SetManualRes();
        // The cast cuts the fraction off, so 12.7 sets tier 12, and SetScreenResolution ignores
        // moves within the same tier.
        this.Add(_tier).ValueChanged += (_, _) => FPSDisplay.SetScreenResolution((int)_tier.Value);
        this.Add(new LocalizedText { Classes = { "body" }, Margin = new(8, 0), TranslationName = "Settings/QualityAdvice" });
    }

    /// <summary>Folds it open or shut, and tells whether it is open now.</summary>
    public bool ShowQualityPanel()
    {
        IsVisible = !IsVisible;
        if (!IsVisible) return false;
        SetManualRes();
        this.FadeTo(1, 0.3).From(0);
        return true;
    }

    static void Allow(Control control, bool isAllowed)
    {
        control.IsEnabled = isAllowed;
        control.Opacity = isAllowed ? 1 : 0.5;
    }

    void SetManualRes()
    {
        Allow(_manual, FPSDisplay.dynamicResolution);
        Allow(_tier, FPSDisplay.manualDynamicResolution);
    }
}
