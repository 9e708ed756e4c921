using Avalonia.Layout;

namespace Vell.Client;

/// <summary>What is written on a betting key: the move, and beside or below it the amount.</summary>
public sealed class KeyCaption : StackPanel
{
    readonly TextBlock label = new() { HorizontalAlignment = HorizontalAlignment.Center, VerticalAlignment = VerticalAlignment.Center };
    readonly TextBlock amount = new()
    {
        Classes = { "amount" }, IsVisible = false, HorizontalAlignment = HorizontalAlignment.Center, VerticalAlignment = VerticalAlignment.Center,
    };

    public KeyCaption() => Children.AddRange([label, amount]);

    public TextBlock Label => label;

    public static string Short(long chips) => chips.ToShortDollars("0.##");

    public void ShowAmount(long? chips) => (amount.IsVisible, amount.Text) = (chips is not null, chips is { } some ? Short(some) : null);
}
