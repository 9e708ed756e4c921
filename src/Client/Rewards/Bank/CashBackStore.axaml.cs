/*
 * Exchanges gold for chips from the cash bank in amounts chosen with a spinner. The chosen index
 * is the only state kept here; Gold, the chips needed and all texts are worked out from it in
 * Refresh. CashOut either sends the request or leads to the gold shop, and Response writes the new
 * balances before it plays the reward.
 */
namespace Vell.Client;

/// <summary>The cash bank: each piece of gold takes a fixed amount of chips out of it.</summary>
public sealed partial class CashBackStore : RewardTab
{
    int _option;

    public CashBackStore()
    {
        InitializeComponent();
        Options.Spin += (_, spin) => SetBuyCount(spin.Direction == SpinDirection.Increase);
        CashOutButton.Click += (_, _) => CashOut();
        Purse.Follow(this, Refresh);
    }

    /// <summary>
    /// Gives 0 when the index has no entry, as with an empty list. Refresh then needs 0 chips,
    /// which doesn't count as covered, and the button stays off.
    /// </summary>
    int Gold => Settings.Config.Targets.CashPayGold.ElementAtOrDefault(_option);

    public void SetBuyCount(bool up)
    {
        _option = OnPointerPressedConverter.Next(_option, up ? 1 : -1, Settings.Config.Targets.CashPayGold.Length);
        Audio.PlayOneShot(Audio.Clip(up ? "slider_up" : "slider_down"));
        Refresh();
    }

    public void CashOut()
    {
        // Kept in a local so that the request and its answer use the same amount, even if the
        // spinner is turned in between.
        var gold = Gold;
        if (Values.MyInfo.Gold < gold) Viewers.ChipStore.Show(StoreType.Gold, "AutoGoldShopView");
        else CashOutButton.Send<CashPayResponse>((reply, failed) => Api.Bonus.CashPay(gold, reply, failed), reply => Response(reply, gold));
    }

    protected override void Refresh()
    {
        var needed = Settings.Config.Rewards.CashPay * Gold;
        // Compares with the chosen amount, not with a single piece: at a pay of 1000 and 5 gold,
        // the bank must hold 5000.
        var isCovered = needed > 0 && State.CashBank >= needed;
        var hasGold = Values.MyInfo.Gold >= Gold;
        Cash.Amount = State.CashBank;
        Covered.Value = Use.ToShare(State.CashBank, needed);
        Covered.IsVisible = !isCovered;
        BuyAmount.Text = $"<sprite name=gold> {Gold}";

        // Depends on the bank alone. With too little gold the button stays on, since a press then
        // leads to the shop.
        CashOutButton.IsEnabled = isCovered;
        CashOutButton.Classes.Set("gold", hasGold);
        CashOutButton.Classes.Set("go", !hasGold);
        // Asks the player to buy gold only when that is the one thing missing; a short bank keeps
        // the usual label on the disabled button.
        CashOutButton.Content = Localization.Text(hasGold || !isCovered ? "General/Cashout" : "General/BuyGold");
        // A short bank is reported before a lack of gold, because buying gold would not help until
        // the bank covers the amount.
        CashoutText.Text = !isCovered ? Localization.Text("Cashbank/ChipsNeeded", ("ChipsNeeded", Warning(Markup.Isolated(needed.ToDollars()))))
            : !hasGold ? Warning(Localization.Text("General/NotEnoughGold"))
            : Localization.Text("Reward/Gold", ("count", $"<gradient=GoldText>{Gold}</gradient>"))
                + $"\n<size=170%>{Markup.Isolated(needed.ToDollars())}</size>";
    }

    static string Warning(string text) => $"<color={Palette.Hex("InkLoss")}>{text}</color>";

    void Response(CashPayResponse reply, int gold)
    {
        if (!reply.Success)
        {
            Bonuses.TellRefused();
            return;
        }
        // The balances are taken from the reply and stored before HoldBack is asked, so they are
        // up to date even when it returns false and the rest is skipped.
        State.CashBank = reply.Collectable;
        Values.MyInfo.Gold = Ledger.Gold(reply.GoldAmount);
        Values.MyInfo.Chip = Ledger.Chips(reply.ChipAmount);
        if (!HoldBack(new() { Chips = reply.Collected })) return;

        // Negative, because the gold was spent.
        Center.WinGolds(-gold);
        Treasure.PunchScale(0.08, 0.5, vibrato: 5);
        Collect();
    }
}
