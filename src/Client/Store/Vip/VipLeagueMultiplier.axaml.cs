/*
 * Shows two factors for one kind of reward, one from the VIP level and one from the league.
 * SetVisual does all the drawing: it runs when the view is shown, on OnBenefitChange while it is
 * shown, and from ChangeType. Ratios picks the pair of numbers that belongs to the kind.
 */
using System.Globalization;

namespace Vell.Client;

/// <summary>The shares that the player's VIP level and league add to one kind of reward. Each half leads to its screen.</summary>
public sealed partial class VipLeagueMultiplier : View
{
    public VipLeagueMultiplier()
    {
        InitializeComponent();
        VipHalf.Click += (_, _) => OpenVipLeague(isVip: true);
        LeagueHalf.Click += (_, _) => OpenVipLeague(isVip: false);
        this.WhileShown(() => VellEventHandler.OnBenefitChange += SetVisual, () => VellEventHandler.OnBenefitChange -= SetVisual);
        this.WhenShown(SetVisual);
    }

    public MultiplierType type { get; set; }

    /// <summary>Redraws the badges that are shown.</summary>
    public static void UpdateVipLeagueMultiplier() => VellEventHandler.OnBenefitChange?.Invoke();

    /// <summary>
    /// Fifteen digits hide the rounding noise of doubles, so 0.1 + 0.2 gives x0.3. The decimal sign
    /// is a point in every language.
    /// </summary>
    public static string Times(double ratio) => "x" + ratio.ToString("G15", CultureInfo.InvariantCulture);

    /// <summary>
    /// Setting the property alone redraws nothing; this also updates the figures at once.
    /// </summary>
    public void ChangeType(MultiplierType tp)
    {
        type = tp;
        SetVisual();
    }

    static void OpenVipLeague(bool isVip)
    {
        if (isVip) Viewers.VipCenter.Show();
        else Viewers.BigLeague.Show(playOff: Values.Scripts.Room is null);
    }

    /// <summary>
    /// The range covers Multi, Slot, Lottery, TrioWheel and GoldenSpin, so it depends on the order
    /// of MultiplierType: a member inserted between them would silently get the purchase ratios.
    /// </summary>
    static (double Vip, double League)? Ratios(MultiplierType kind, VipConfig vip, LeagueInfo league) => kind switch
    {
        MultiplierType.DailyBonusRatio => (vip.Daily, league.Daily),
        MultiplierType.ChipPackRatio or (>= MultiplierType.Multi and <= MultiplierType.GoldenSpin) => (vip.Purchase, league.Purchase),
        MultiplierType.TicketSpendRatio => (vip.Ticket, league.Ticket),
        MultiplierType.LevelUpRatio => (vip.LevelUp, league.LevelUp),
        MultiplierType.RushPass => (Values.RushInfo.VipRatio, Values.RushInfo.LeagueRatio),
        MultiplierType.LuckySpin => (vip.LuckySpin, league.LuckySpin),
        MultiplierType.Album => (vip.Album, league.Album),
        MultiplierType.Event => (vip.EventSpin, league.EventSpin),
        _ => null,
    };

    void SetVisual()
    {
        var me = Values.MyInfo;
        Use.ToVipBanner(vipIcon, me.VipInfo.VipLevel);
        Use.ToLeagueObj(leagueIcon, me.League.Id);

        var (vip, league) = me.Benefit();
        // For a kind without ratios the icons are already updated, but the two texts keep what
        // they had.
        if (Ratios(type, vip, league) is not { } ratios) return;
        vipMultText.Text = Times(ratios.Vip);
        leagueMultText.Text = Times(ratios.League);
    }
}
