/*
 * Explains the exchange of gold for chips from the cash bank and sends the player on to the page
 * for it. Show reads the balances once, works out how much the player could cash out now, chooses
 * the one fitting button and builds a row per VIP level before it opens the popup. Nothing is paid
 * out here; both buttons close the popup and open another view.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>Tells what the cash bank holds and what gold takes out of it at each VIP level, and leads to the page where that is done.</summary>
public sealed partial class CashBack : PopupView
{
    public CashBack()
    {
        InitializeComponent();
        CashOutButton.Click += (_, _) => GoOn(() => Viewers.RewardCenter.Show(RewardPage.CashBank));
        BuyGoldButton.Click += (_, _) => GoOn(() => Viewers.ChipStore.Show(StoreType.Gold, "AutoGoldShopView"));
    }

    public void Show()
    {
        var me = Values.MyInfo;
        var pay = Values.SettingsOrDefaults.Config.Rewards.CashPay;
        var bank = Values.BonusState.CashBank;
        // The test for pay above 0 also guards the division below, which runs only when this is
        // true.
        var isEnough = pay > 0 && bank >= pay;
        PlayerChips.Text = $"<sprite name=redChip> {me.Chip.ToDollars()}";
        GoldOwned.Text = $"<sprite name=gold> {me.Gold.ToGrouped()}";
        AvailableChip.Amount = bank;
        // One of the two buttons is visible at a time. Buying gold is offered when gold is all
        // that is missing; if the bank is short, the cash-out button shows but is off.
        BuyGoldButton.IsVisible = isEnough && me.Gold == 0;
        CashOutButton.IsVisible = !BuyGoldButton.IsVisible;
        CashOutButton.IsEnabled = isEnough;

        // Limited by the gold owned and by what the bank can cover in full. With 5 gold, a bank of
        // 2500 and a pay of 1000, it is min(5, 2) = 2, and the text offers 2 gold for 2000 chips.
        var gold = isEnough ? Math.Min(me.Gold, bank / pay) : 0;
        CashoutText.Text = !isEnough ? Localization.Text("Cashbank/ChipsNeeded", ("ChipsNeeded", Gilded(pay.ToChipKMB())))
            : gold > 0 ? Rate(gold, (gold * pay).ToChipKMB()) : Localization.Text("Cashbank/GoldNeeded");

        // Show can run again on the same popup, so the old rows go first.
        VipTexts.DestroyChildren();
        for (var level = 0; level <= HouseRules.TopVipLevel; level++)
        {
            // The top level keeps its rate hidden behind question marks until the player has
            // reached it.
            var isSecret = level == HouseRules.TopVipLevel && me.VipInfo.VipLevel < level;
            VipTexts.Add(Row(level, Rate(1, isSecret ? "??" : pay.ToChipKMB()), isOwn: level == me.VipInfo.VipLevel));
        }
        Open();
    }

    static string Gilded(string text) => $"<gradient=GoldText>{text}</gradient>";

    static string Rate(long gold, string chips) =>
        $"{Localization.Amount(Gilded($"{gold}"), "General/Gold")} {Localization.Amount($"<b>{Gilded(chips)}</b>", "General/Chips")}";

    static Border Row(int level, string rate, bool isOwn)
    {
        var banner = new SpriteView { Width = 110, Height = 48, HorizontalAlignment = HorizontalAlignment.Left };
        Use.ToVipBanner(banner, level);
        var mark = new Icon { Of = "check-bold", IsVisible = isOwn, HorizontalAlignment = HorizontalAlignment.Right };
        var text = new RichText { Classes = { "title", "centred" }, FontSize = 26, Margin = new(80, 0, 0, 0), Text = rate };
        var row = new Border { Classes = { "stripe" }, Height = 56, Padding = new(16, 0), Child = new Panel { Children = { banner, text, mark } } };
        row.Classes.Set("own", isOwn);
        return row;
    }

    /// <summary>
    /// Closes first, so that the popup isn't left open over the view it leads to.
    /// </summary>
    void GoOn(Action open)
    {
        Close();
        open();
    }
}
