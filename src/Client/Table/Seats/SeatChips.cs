namespace Vell.Client;

/// <summary>The chips on a seat's plate. A win turns them green, and they count up as its stack arrives.</summary>
public sealed class SeatChips : Panel
{
    /// <summary>Seconds after a win at which its chips go into the seat.</summary>
    public const double CountAt = 1.5;
    const double CountSeconds = 0.5;

    readonly AmountText _amount = new() { Classes = { "centred" } };
    readonly TextBlock _none = new() { Classes = { "number", "centred" }, Text = "VELL", IsVisible = false };
    Tween? _count, _flash;

    public SeatChips() => Children.AddRange([_amount, _none]);

    public long Amount { get; private set; }

    /// <summary>What it reads at this moment.</summary>
    public string? Text => _none.IsVisible ? _none.Text : _amount.Text;

    /// <summary>A count that is on its way to the same amount goes on.</summary>
    public void Set(long amount)
    {
        if (amount == Amount && _count is { IsActive: true }) return;
        _count?.Kill();
        Write(Amount = amount, isNone: amount == 0);
    }

    public void FillBalance(long amount)
    {
        _count?.Complete();
        _count = Tween.Count(Amount, amount, CountSeconds, step => Write(step, isNone: false)).Delay(CountAt).On(this);
        Amount = amount;
        Flash(stay: CountSeconds);
    }

    public void Flash(double stay = 0)
    {
        _flash?.Kill();
        _flash = this.Sequence().Append(_amount.ColorTo(Palette.Color("InkGain"), 1)).Wait(0.5 + stay).Append(_amount.ColorTo(Palette.Color("InkGold"), 2));
    }

    public void Reset()
    {
        this.CompleteTweens();
        Set(0);
    }

    void Write(long amount, bool isNone) => (_amount.Amount, _amount.IsVisible, _none.IsVisible) = (amount, !isNone, isNone);
}
