using Avalonia.Layout;

namespace Vell.Client;

/// <summary>The player's chips and gold side by side. Each is not shown until it is set; then it counts to each new value.</summary>
public sealed class Balances : StackPanel
{
    public Balances()
    {
        Orientation = Orientation.Horizontal;
        Spacing = 24;
        Children.AddRange([Chips, Gold]);
    }

    public Balance Chips { get; } = new() { IsVisible = false, Picture = new ChipStack { Amount = 300_000 }, Content = new AmountText() };
    public Balance Gold { get; } = new() { IsVisible = false, Picture = new Coin(), Content = new AmountText { Prefix = "" } };

    public void Show(long? chips, long? gold)
    {
        Show(Chips, chips);
        Show(Gold, gold);
    }

    static void Show(Balance balance, long? amount)
    {
        var text = (AmountText)balance.Content!;
        if (balance.IsShown && amount is not null) text.CountTo(amount.Value);
        else text.Amount = amount ?? 0;
        balance.IsVisible = amount is not null;
    }
}
