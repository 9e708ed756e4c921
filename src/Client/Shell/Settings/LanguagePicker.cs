/*
 * Fills a tab strip in the order of Localization.Languages, so that a tab's index is the
 * language's index as well. Each showing selects the current language; a later selection sets the
 * language and, if that succeeds, Master.PrefersOwnLanguage.
 */
using Avalonia.Controls.Primitives;
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>The languages side by side, each with its flag and in its own words. A choice takes effect at once.</summary>
public sealed class LanguagePicker : TabStrip
{
    static readonly Dictionary<string, string> OwnNames = new() { ["en-US"] = "English", ["tr-TR"] = "Türkçe", ["ar-SA"] = "العربية" };

    public LanguagePicker()
    {
        foreach (var language in Localization.Languages) Items.Add(new TabStripItem { Content = Label(language.Name) });
        this.WhenShown(() => SelectedIndex = Localization.Languages.ToList().IndexOf(Localization.CurrentLanguage));
        SelectionChanged += (_, _) =>
        {
            // The index is -1 while nothing is selected, and a selection before loading is not the
            // player's.
            if (!IsLoaded || SelectedIndex < 0) return;
            if (Localization.SetLanguage(Localization.Languages[SelectedIndex].Name)) Master.PrefersOwnLanguage = true;
        };
    }

    protected override Type StyleKeyOverride => typeof(TabStrip);

    /// <summary>
    /// Needs an entry in OwnNames for the code, or the lookup throws. "ar-SA" gets the flag "SA".
    /// </summary>
    internal static StackPanel Label(string code) => new()
    {
        Orientation = Orientation.Horizontal,
        Spacing = 10,
        Children =
        {
            new Flag { Of = code[^2..], Width = 36, Height = 26 },
            new TextBlock { Text = OwnNames[code], VerticalAlignment = VerticalAlignment.Center },
        },
    };
}
