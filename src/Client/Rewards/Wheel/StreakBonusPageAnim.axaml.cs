/*
 * Breaks a free spin's payout into its base and bonuses, with every number counting up at the same
 * pace. The sums come ready from the earnings and are not added up here.
 */
namespace Vell.Client;

/// <summary>What streak, league, VIP level and referrals have added to a free spin.</summary>
public sealed partial class StreakBonusPageAnim : PopupView
{
    const double CountSeconds = 0.3;

    public StreakBonusPageAnim()
    {
        InitializeComponent();
        CollectBtn.Click += (_, _) => Close();
    }

    public void LuckyBonusCalculate(Earnings earnings)
    {
        Open();
        TotalBonus.CountTo(earnings.GrantedReward, CountSeconds);
        LuckyBonus.CountTo(earnings.Reward, CountSeconds);
        // A missing streak bonus counts as 0, and Count then hides its line.
        Count(StreakBonus, earnings.StreakBonus ?? 0, earnings.Ratios.Streak);
        Count(LeagueBonus, earnings.LeagueBonus, earnings.Ratios.League);
        Count(VipBonus, earnings.VipBonus, earnings.Ratios.Vip);
        Count(RefBonus, earnings.ReferenceBonus, earnings.Ratios.Reference);
    }

    static void Count(PrizeLine line, long chips, double ratio)
    {
        line.IsVisible = chips > 0;
        line.ShowRatio(ratio);
        line.CountTo(chips, CountSeconds);
    }
}
