/*
 * Builds one button for each entry of Localization.Languages and ticks the row of the current
 * language. A click goes to SetLanguage, which switches the localization first, then moves the
 * tick, hands the code to SettingsPanel.Change to be saved, and raises Picked last, so a listener
 * finds the new language already in place.
 */
namespace Vell.Client;

/// <summary>The languages, one below the other. A choice takes effect at once, and is saved with the player's settings.</summary>
public sealed class LanguagePanel : StackPanel
{
    readonly List<(string Code, Border Row, CheckMark Mark)> _items = [];

    public LanguagePanel()
    {
        Spacing = 8;
        Margin = new(10);
        foreach (var code in Localization.Languages.Select(language => language.Name))
        {
            var mark = new CheckMark { [DockPanel.DockProperty] = Dock.Right };
            var row = new Border
            {
                Classes = { "stripe" },
                Height = 92,
                Padding = new(24, 0),
                Child = new DockPanel { Children = { mark, LanguagePicker.Label(code) } },
            };
            this.Add(new Button { Name = code[..2], Classes = { "bare" }, FontSize = 28, Content = row }).Click += (_, _) => SetLanguage(code);
            _items.Add((code, row, mark));
        }
        this.WhenShown(Init);
    }

    public event Action? Picked;

    public void SetLanguage(string code)
    {
        // A refused code ends here: nothing is saved and Picked is not raised.
        if (!Localization.SetLanguage(code)) return;
        Init();
        SettingsPanel.Change(settings => settings.Language = code);
        Picked?.Invoke();
    }

    /// <summary>
    /// Runs at each showing too, as the language can also be changed by LanguagePicker.
    /// </summary>
    void Init()
    {
        foreach (var (code, row, mark) in _items)
        {
            mark.IsVisible = code == Localization.CurrentLanguage.Name;
            row.Classes.Set("own", mark.IsVisible);
        }
    }
}
