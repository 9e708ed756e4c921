using Avalonia.Layout;

namespace Vell.Client;

/// <summary>What is written on a betting key: the move, and beside or below it the amount.</summary>
public sealed class KeyCaption : StackPanel
{
    readonly TextBlock _label = new() { HorizontalAlignment = HorizontalAlignment.Center, VerticalAlignment = VerticalAlignment.Center };
    readonly TextBlock _amount = new()
    {
        Classes = { "amount" }, IsVisible = false, HorizontalAlignment = HorizontalAlignment.Center, VerticalAlignment = VerticalAlignment.Center,
    };

    public KeyCaption() => Children.AddRange([_label, _amount]);

    public TextBlock Label => _label;

    public static string Short(long chips) => chips.ToShortDollars("0.##");

    public void ShowAmount(long? chips) => (_amount.IsVisible, _amount.Text) = (chips is not null, chips is { } some ? Short(some) : null);
}
