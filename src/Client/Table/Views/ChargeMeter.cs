/*
 * Draws a battery as a bar in a casing, with a charging sign and, at low charge, the percentage.
 * The constructor reads the static Battery once: with none it adds no children and stays hidden,
 * otherwise it draws at once and then polls that same instance every half second. A Battery set
 * later reaches only meters built after it.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>The battery of a mobile device, at the table. On a desktop there is none, and it stays hidden.</summary>
public sealed class ChargeMeter : StackPanel
{
    const double Low = 0.2, Inside = 36;
    readonly Border _charge = new() { HorizontalAlignment = HorizontalAlignment.Left, CornerRadius = new(2) };
    readonly Icon _charging = new() { Of = "lightning", Width = 22, Height = 22 };
    readonly TextBlock _percent = new() { Classes = { "caption", "centred" } };

    public ChargeMeter()
    {
        Orientation = Orientation.Horizontal;
        VerticalAlignment = VerticalAlignment.Center;
        Spacing = 4;
        IsVisible = Battery is not null;
        if (Battery is not { } battery) return;

        // The extra 8 is padding and border, 2 of each on both sides, so a full bar of 36 just
        // fills the casing.
        var casing = new Border { Width = Inside + 8, Height = 24, Padding = new(2), CornerRadius = new(5), BorderThickness = new(2), Child = _charge };
        casing.BorderBrush = Palette.Brush("Ink");
        Children.AddRange([_charging, casing, _percent]);
        Show(battery);
        this.Every(0.5, () => Show(battery), realTime: true);
    }

    /// <summary>None where the platform is not mobile, or does not know the level.</summary>
    public static IBattery? Battery { get; set; }

    [ConsoleCommand("battery", "PERCENT [charging]|off", "gives the next table a battery to show")]
    static string Pretend(string[] words)
    {
        // "15 charging" gives a level of 0.15 that charges, and 130 is held to 100; a first word
        // that is no number, or none at all, takes the battery away.
        Battery = int.TryParse(words.FirstOrDefault(), out var percent) ? new StandIn(Math.Clamp(percent, 0, 100) / 100f, words is [_, "charging"]) : null;
        return "Done.";
    }

    void Show(IBattery battery)
    {
        // Set first, because the bar's colour below is chosen by it.
        _percent.IsVisible = battery.Level <= Low;
        _percent.Text = Use.ToPercentText(battery.Level, "0");
        _charge.Width = Inside * battery.Level;
        _charge.Background = Palette.Brush(_percent.IsVisible ? "Danger" : "Ink");
        _charging.IsVisible = battery.IsCharging;
    }

    sealed record StandIn(float Level, bool IsCharging) : IBattery;
}
