namespace Vell.Rules;

/// <summary>What the bonuses pay. The client prints most of these amounts before a claim, and the server pays them.</summary>
public static class RewardRules
{
    public const int CalendarDays = 30, WheelSlices = 12, StreakDays = 7, VideoSeriesLength = 20, Grades = 3;

    /// <summary>Cases or cards in one go.</summary>
    public const int MostAtOnce = 99;

    public const long TutorialChips = 100_000, NotificationChips = 25_000_000;
    public const string VideoSeriesPrize = "videoseries_20", VideoSpinPrize = "videospin_20";

    const long K = 1_000, M = 1_000_000;

    static readonly (long Low, long High)[] CardChips = [(100 * K, 250 * K), (250 * K, 500 * K), (M, 2_500 * K)];
    static readonly (long Low, long High)[] CaseChips = [(M, 4 * M), (6 * M, 15 * M), (20 * M, 50 * M)];

    public static string LevelPrize(int pack) => $"levelup_{pack}";

    /// <param name="day">The first is 0.</param>
    public static Earnings Daily(GameSettings settings, CurrentUserInfo player, int day)
    {
        var (vip, league) = player.Benefit(settings);
        return WithShares(settings.Config.Rewards.Daily(day).Chip, vip.Daily, league.Daily);
    }

    /// <summary>With the player's shares in its chips.</summary>
    public static LevelBonus Level(GameSettings settings, CurrentUserInfo player, int level)
    {
        var bonus = LevelInfo.LevelBonus(level, settings);
        bonus.Chip = HouseRules.LevelUpChips(bonus.Chip, player.Benefit(settings));
        return bonus;
    }

    /// <param name="streak">Days in a row before this one.</param>
    public static Earnings LuckySlice(GameSettings settings, CurrentUserInfo player, int streak, int slice)
    {
        var (vip, league) = player.Benefit(settings);
        var chips = settings.Config.Rewards.luckyBonus.Ratio(slice);
        var earnings = WithShares(chips, vip.LuckySpin, league.LuckySpin);
        earnings.Ratios.Streak = settings.Config.Ratios.Lucky.Ratio(Math.Min(streak, StreakDays - 1));
        earnings.StreakBonus = (long)(earnings.Ratios.Streak * chips);
        earnings.GrantedReward = (long)((vip.LuckySpin + 1 + league.LuckySpin + earnings.Ratios.Streak) * chips);
        return earnings;
    }

    /// <summary>The step of the purchase streak that the next gold spin is paid by: without a spin, that of the next purchase.</summary>
    public static int GoldStreak(GameSettings settings, GoldenWheel wheel) =>
        (int)(Math.Max(0, wheel.Spin + (wheel.Count < 1 ? 1 : 0)) % Math.Max(1, settings.Mini.GoldenSpin.PurchaseRatio.Length));

    public static long GoldSlice(GameSettings settings, CurrentUserInfo player, Product bought, int streak, int slice)
    {
        var (vip, league) = player.Benefit(settings);
        var worth = (long)((vip.Purchase + 1 + league.Purchase) * bought.GetValue(settings.Product));
        var chips = (long)(worth * settings.Mini.GoldenSpin.WheelRatio.Ratio(slice));
        return chips + (long)(settings.Mini.GoldenSpin.PurchaseRatio.Ratio(streak) * chips);
    }

    /// <summary>The chips of a video, or of a whole series, with the player's shares.</summary>
    public static long VideoChips(GameSettings settings, CurrentUserInfo player, long chips)
    {
        var (vip, league) = player.Benefit(settings);
        return (long)((vip.VideoSeries + 1 + league.VideoSeries) * chips);
    }

    public static (long Low, long High) CardRange(GameSettings settings, CurrentUserInfo player, int grade, int count = 1) =>
        Scaled(CardChips.Ratio(grade), player.Benefit(settings).Vip.Ticket, count);

    public static (long Low, long High) CaseRange(GameSettings settings, CurrentUserInfo player, int grade, int count = 1)
    {
        var (vip, league) = player.Benefit(settings);
        return Scaled(CaseChips.Ratio(grade), vip.Ticket + league.Ticket, count);
    }

    static (long, long) Scaled((long Low, long High) range, double factor, int count) =>
        ((long)(factor * range.Low * count), (long)(factor * range.High * count));

    /// <summary>Each share is cut to whole chips on its own.</summary>
    static Earnings WithShares(long chips, double vip, double league)
    {
        var earnings = new Earnings
        {
            Reward = chips,
            VipBonus = (long)(vip * chips),
            LeagueBonus = (long)(league * chips),
            Ratios = { Vip = vip, League = league },
        };
        earnings.GrantedReward = chips + earnings.VipBonus + earnings.LeagueBonus;
        return earnings;
    }
}
