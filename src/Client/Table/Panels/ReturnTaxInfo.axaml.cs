/*
 * Shows the owner's collectable chips with the time to their payout, and lets the owner leaf
 * through the VIP levels. Refresh renews the amounts on each change of the hosting and every
 * second while shown; ShowVip alone handles the level being viewed, so the ticking does not
 * disturb it.
 */
namespace Vell.Client;

/// <summary>What a private table has earned its owner, when that is paid out, and the share at each VIP level.</summary>
public sealed partial class ReturnTaxInfo : View
{
    readonly TableHosting _hosting;
    int _vipIndex;

    public ReturnTaxInfo(TableHosting hosting)
    {
        InitializeComponent();
        _hosting = hosting;
        Previous.Click += (_, _) => ShowVip(_vipIndex - 1);
        Next.Click += (_, _) => ShowVip(_vipIndex + 1);
        this.WhileShown(() => hosting.Changed += Refresh, () => hosting.Changed -= Refresh);
        this.WhileShown(() => Clock.Every(1, Refresh, realTime: true));
    }

    static int VipLevel => Values.MyInfo.VipInfo.VipLevel;

    protected override void OnShown()
    {
        Refresh();
        // Level 0 opens on the card of level 1, and the index is one below the level.
        ShowVip(Math.Clamp(VipLevel, 1, HouseRules.TopVipLevel) - 1);
    }

    void Refresh()
    {
        AvailableChipAmount.Amount = _hosting.PrivateInfo?.Collectable ?? 0;
        // Without private info the amount is 0, so the caption names the least amount instead.
        var isWorthIt = AvailableChipAmount.Amount >= HouseRules.GoldToChip;
        NextPayoutTimer.Header = isWorthIt ? Localization.Text("Taxpay/NextPayout")
            : Localization.Text("Taxpay/NextPayoutFrom", ("amount", Markup.Isolated(HouseRules.GoldToChip.ToShortDollars())));
        NextPayoutTimer.Content = _hosting.SecondsToPayout is { } seconds ? Use.ToMinutesText(seconds) : "-";
        GoldAmount.Text = $"{Values.MyInfo.Gold:N0}";
    }

    void ShowVip(int index)
    {
        // Wraps at both ends: -1 becomes the last index, and one past the last becomes 0.
        _vipIndex = (index + HouseRules.TopVipLevel) % HouseRules.TopVipLevel;
        var level = _vipIndex + 1;
        Use.ToVipCardGem(VipIcon, _vipIndex);
        Use.BumpAnim(VipIcon, 0.5, 1, 0.3);
        (VipName.Text, VipLocked.IsVisible) = ($"VIP {level}", VipLevel < level);
        // A viewer at level 0 gets the "your ratio" caption at level 1, though that level still
        // shows as locked.
        VipEqual.TranslationName = level == Math.Max(1, VipLevel) ? "CreateRoom/YourRatio" : "Taxpay/Share";
        VipRatio.Text = TableNames.HostShare(level);
    }
}
