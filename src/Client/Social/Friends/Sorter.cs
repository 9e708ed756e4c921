/*
 * Builds a button whose flyout has one item for each entry of Options. A press on an item goes to
 * OnClick, which works out the direction from _current, redraws the button's face and raises
 * OnSortingChanged. The ordering itself is left to the subscribers.
 */
namespace Vell.Client;

/// <summary>A key that drops down what a list can be sorted by. The first press on a choice sorts downwards, the next upwards. Hidden, it forgets.</summary>
public sealed class Sorter : Button
{
    static readonly (SortSettings Setting, string Caption, string Icon)[] Options =
    [
        (SortSettings.Online, "Friends/Sort/Online", "clock"),
        (SortSettings.Name, "Friends/Sort/Name", "user-circle"),
        (SortSettings.Chips, "Friends/Sort/Chips", "poker-chip"),
        (SortSettings.Level, "Friends/Sort/Level", "star"),
        (SortSettings.League, "Friends/Sort/League", "shield-check"),
    ];

    (SortSettings Setting, bool IsDescending)? _current;

    public Sorter()
    {
        Name = nameof(Sorter);
        MinWidth = 220;
        var menu = new MenuFlyout { Placement = PlacementMode.BottomEdgeAlignedRight };
        foreach (var (setting, caption, icon) in Options)
        {
            var item = new MenuItem { Header = Label(icon, caption) };
            item.Click += (_, _) => OnClick(setting);
            menu.Items.Add(item);
        }
        Flyout = menu;
        // The event is not raised here, so a subscriber that keeps its own order has to reset it
        // by itself.
        this.WhenShown(() =>
        {
            _current = null;
            Content = Label("sliders-horizontal", "Friends/Sort/Title");
        });
    }

    /// <summary>With whether it is to be downwards.</summary>
    public event Action<SortSettings, bool>? OnSortingChanged;

    /// <summary>
    /// Avalonia finds a control's theme by its style key, which would otherwise be Sorter and miss
    /// the styles of Button.
    /// </summary>
    protected override Type StyleKeyOverride => typeof(Button);

    public void OnClick(SortSettings setting)
    {
        // From null, Chips differs from (Chips, true), so it sorts downwards; pressed again it
        // equals it and sorts upwards; a third press is downwards again. Going over to Name
        // differs too, so it begins downwards.
        var isDescending = _current != (setting, true);
        _current = (setting, isDescending);
        // Options needs an entry for each setting, as Array.Find gives an empty tuple without a
        // caption for one that it lacks.
        Content = Label(isDescending ? "caret-down-bold" : "caret-up-bold", Array.Find(Options, option => option.Setting == setting).Caption);
        OnSortingChanged?.Invoke(setting, isDescending);
    }

    static StackPanel Label(string icon, string caption) => new()
    {
        Classes = { "row" },
        Children = { new Icon { Of = icon, Width = 28, Height = 28 }, new LocalizedText { TranslationName = caption, Classes = { "centred" } } },
    };
}
