using Avalonia.Layout;

namespace Vell.Client;

/// <summary>A key that shows the filter of a winner list, and the menu of the game's other hands that a press on it opens.</summary>
public sealed class HandPicker : Button
{
    readonly RichText _label = new() { VerticalAlignment = VerticalAlignment.Center };
    PokerMode _mode;

    public HandPicker() => Content = new StackPanel
    {
        Classes = { "row" },
        Spacing = 12,
        Children = { new Icon { Of = "funnel", Width = 28, Height = 28 }, _label, new Icon { Of = "caret-down-bold", Width = 24, Height = 24 } },
    };

    public event Action? Picked;

    public HandSelectorInfo Choice { get; private set; } = WinnerFilter.Any;

    protected override Type StyleKeyOverride => typeof(Button);

    /// <summary>Tells nobody. In a game without hands to choose from the key is off.</summary>
    public void Show(PokerMode mode, HandSelectorInfo choice)
    {
        _mode = mode;
        Choice = choice;
        _label.Text = SpecialWinnerTexts.Label(choice, mode);
        IsEnabled = WinnerFilter.Of(mode).Length > 1;
    }

    public void Pick(HandSelectorInfo choice)
    {
        Flyout?.Hide();
        Show(_mode, choice);
        Picked?.Invoke();
    }

    protected override void OnClick()
    {
        var menu = new StackPanel { Spacing = 8, MinWidth = 360 };
        foreach (var choice in WinnerFilter.Of(_mode).Where(choice => choice != Choice))
            menu.Add(new Button { Content = new RichText { Text = SpecialWinnerTexts.Label(choice, _mode) } }).Click += (_, _) => Pick(choice);
        Flyout = new Flyout { Content = menu, Placement = PlacementMode.Bottom };
        base.OnClick();
    }
}
