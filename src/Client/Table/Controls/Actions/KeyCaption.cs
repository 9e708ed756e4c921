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

    /// <summary>At poker, written like the bets on the felt.</summary>
    public void ShowAmount(long? chips) => Write(chips?.ToChipKMB("0.## "));

    /// <summary>At a dealer's table.</summary>
    public void ShowDollars(long? chips) => Write(chips?.ToShortDollars());

    void Write(string? amount) => (_amount.IsVisible, _amount.Text) = (amount is not null, amount);
}
