/*
 * Shows the currency and stake of a StakeChoice and lets the player change both. The choice holds
 * the state: spinner and currency list write to it, then Refresh redraws from it and Changed tells
 * the owner. Bind must come before the first spin. While shown, the control also redraws whenever
 * the balance changes.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>Chooses a currency and steps through its stakes. A stake that the balance does not cover is red.</summary>
public sealed partial class BetStepper : UserControl
{
    StakeChoice? _choice;

    public BetStepper()
    {
        InitializeComponent();
        Spinner.Spin += (_, spin) => BetSelect(spin.Direction == SpinDirection.Increase ? 1 : -1);
        Currency.SelectionChanged += (_, _) => PayTypeSelect((MiniGamePayType)Currency.SelectedIndex);
        this.WhileShown(() => VellEventHandler.OnAmountChanged += Refresh, () => VellEventHandler.OnAmountChanged -= Refresh);
    }

    public event Action? Changed;

    public Orientation Orientation { get => Parts.Orientation; set => Parts.Orientation = value; }
    public double Spacing { get => Parts.Spacing; set => Parts.Spacing = value; }

    public void Bind(StakeChoice choice)
    {
        _choice = choice;
        Refresh();
    }

    public void Refresh()
    {
        if (_choice is null) return;
        // Setting the index can raise SelectionChanged, but PayTypeSelect then finds the currency
        // already chosen and returns, so a redraw neither plays a sound nor raises Changed.
        Currency.SelectedIndex = (int)_choice.PayType;
        var amount = _choice.IsGold
            ? $"<sprite name=\"gold\"/> {_choice.PayAmount}"
            : $"<sprite name=\"redChip\"/> {_choice.PayAmount.ToGrouped()}";
        Txt_Pay.Text = amount;
        // A disabled stepper keeps the plain ink even when the stake is not covered.
        Txt_Pay.Foreground = Palette.Brush(_choice.IsCovered || !IsEnabled ? "Ink" : "InkLoss");
    }

    void BetSelect(int by)
    {
        _choice!.Step(by);
        Audio.PlayOneShot(Audio.Clip(_choice.IsGold ? "coin_single" : by > 0 ? "chip_stack" : "chip_single"));
        Refresh();
        Changed?.Invoke();
    }

    void PayTypeSelect(MiniGamePayType payType)
    {
        // An empty selection has index -1, which is no defined currency and is dropped here.
        if (_choice is null || payType == _choice.PayType || !Enum.IsDefined(payType)) return;
        _choice.PayType = payType;
        Audio.PlayOneShot(Audio.Clip(_choice.IsGold ? "coins_short" : "chip_slide"));
        Refresh();
        Changed?.Invoke();
    }
}
