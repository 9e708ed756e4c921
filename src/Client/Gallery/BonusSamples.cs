/*
 * Each sample follows one path through Opened: SignIn fills the shared Values with a made-up
 * player, an optional step changes what this sample needs, and then the popup is made and shown.
 * Center does this for the reward center and can go on to act on the tab that was opened. Claims
 * and spins are played by giving a tab or wheel a handwritten answer. Changes to Values have to
 * wait until SignIn has run, since it replaces the objects.
 */
namespace Vell.Client;

/// <summary>The reward center, the wheels, and the smaller bonuses.</summary>
static class BonusSamples
{
    /// <summary>
    /// A long, since sums such as 2,345 * M are beyond the range of int.
    /// </summary>
    const long M = 1_000_000;

    /// <summary>
    /// Looked up on each use, because SignIn puts a new object in Values.BonusState; a kept
    /// reference would go on pointing to the old one.
    /// </summary>
    static BonusStateResponse State => Values.BonusState;

    [Sample("rewards-daily")] static Control Daily() => Center(RewardPage.Daily);

    [Sample("rewards-daily-waiting")] static Control Waiting() => Center(RewardPage.Daily, () => State.Daily = 30_000);

    /// <summary>
    /// Moves DailyCurrent from 12 to 14 before the tab opens, then hands the open tab an answer.
    /// Its earnings are read from DailyBonus.Next only at that point, so they follow the data set
    /// up here.
    /// </summary>
    [Sample("rewards-daily-claimed")]
    static Control Claimed() => Center(RewardPage.Daily, () => State.DailyCurrent = 14, tab => ((DailyCenter)tab).Response(new()
    {
        Success = 1,
        NextEligibleTime = 30_000,
        NextVideoTime = 14,
        Gold = 3,
        Ticket = 3,
        Earnings = DailyBonus.Next.Earnings,
    }));

    [Sample("rewards-levels")] static Control Levels() => Center(RewardPage.Levels);

    /// <summary>
    /// Current drops from 23 to 5 before the tab is shown, and the answer names index 25, the level
    /// that SignIn gives the player.
    /// </summary>
    [Sample("rewards-levels-claimed")]
    static Control LevelsClaimed() => Center(RewardPage.Levels, () => Values.MyInfo.LevelInfo.Current = 5,
        tab => ((LevelRewards)tab).Response(new() { Success = 1, Index = 25, Chip = 1_234 * M, Gold = 4, Ticket = 190 }));

    [Sample("rewards-cases")] static Control Cases() => Center(RewardPage.Cases);

    [Sample("rewards-cases-opening")]
    internal static Control Opening() =>
        Center(RewardPage.Cases, then: tab => ((PrizeTab)tab).Open(new() { Case = 2, Count = 8, Chip = 712_345_678, Gold = 3, Ticket = 4 }));

    [Sample("rewards-cards")] static Control Cards() => Center(RewardPage.Cards);

    [Sample("rewards-bank")] static Control Bank() => Center(RewardPage.CashBank);

    /// <summary>
    /// Lowers the bank from the 1,840.5 million of SignIn to 12 million.
    /// </summary>
    [Sample("rewards-bank-empty")] static Control BankEmpty() => Center(RewardPage.CashBank, () => State.CashBank = 12 * M);

    [Sample("rewards-bank-news")] static Control BankNews() => Opened<CashBack>(panel => panel.Show());

    [Sample("wheel-free")] static Control Free() => Opened<LuckyBonusV2>(wheel => wheel.Show());

    /// <summary>
    /// Shows the same wheel as the free sample; only LuckyTime, which SignIn leaves unset, makes
    /// the difference.
    /// </summary>
    [Sample("wheel-video")] static Control Video() => Opened<LuckyBonusV2>(wheel => wheel.Show(), () => State.LuckyTime = 8095);

    [Sample("wheel-gold")]
    static Control Gold() => Opened<LuckyBonusV2>(wheel =>
    {
        wheel.Show();
        wheel.ToggleMode(LuckySpinMode.Gold);
    });

    /// <summary>
    /// The wheel must be shown and spinning before it is told where to stop. The same 6 picks both
    /// the slice and the prize, so a change to one needs the other.
    /// </summary>
    [Sample("wheel-spin")]
    internal static Control Spin() => Opened<LuckyBonusV2>(wheel =>
    {
        wheel.Show();
        wheel.BeginSpin();
        wheel.Stop(6, new() { Chips = LuckySlices.Free()[6] }, null);
    });

    [Sample("wheel-won")]
    static Control Won() => Opened<LuckyBonusWonPage>(page => page.Show(new() { Chips = 2_345 * M, Gold = 2, VipPoints = 5 }));

    /// <summary>
    /// The share is worked out inside the callback, since the settings and the player it reads
    /// exist only after SignIn.
    /// </summary>
    [Sample("wheel-shares")]
    static Control Shares() =>
        Opened<StreakBonusPageAnim>(page => page.LuckyBonusCalculate(RewardRules.LuckySlice(Values.GameSettings!, Values.MyInfo, 4, 6)));

    [Sample("videos-series")] static Control Series() => Opened<VideoWatcher>(page => page.Show());

    /// <summary>
    /// This one does not go through Opened, so it has to sign in by itself, before the tile is
    /// made.
    /// </summary>
    [Sample("videos-tile")]
    static Control Tile()
    {
        SignIn();
        return new Store_Video();
    }

    [Sample("videos-trailer")] static Control Trailer() => Opened<Trailer>(trailer => trailer.Play());

    [Sample("videos-error")] static Control Error() => Opened<VideoErrorBox>(box => box.Show(null));

    /// <summary>
    /// SignIn does not reset LocalSettings, so a mark left by another sample would still count.
    /// This sample therefore sets the tutorial mark and the next one deletes it.
    /// </summary>
    [Sample("chipbox")] static Control Box() => Opened<ChipBoxPanel>(panel => panel.Show(), () => LocalSettings.Set("ChipBoxTutorial", 1));

    [Sample("chipbox-tutorial")] static Control Tutorial() => Opened<ChipBoxPanel>(panel => panel.Show(), () => LocalSettings.Delete("ChipBoxTutorial"));

    /// <summary>
    /// The box is replaced by a full one, with Current equal to Target at 900 million, where SignIn
    /// has 96 of 250. The tutorial mark is set before Show, and the info opens only once the panel
    /// is there.
    /// </summary>
    [Sample("chipbox-super")]
    static Control SuperBox() => Opened<ChipBoxPanel>(panel =>
    {
        LocalSettings.Set("ChipBoxTutorial", 1);
        panel.Show();
        panel.OpenInfo();
    }, () => Values.MyInfo.ChipBox = new() { IsSuperBox = true, Current = 900 * M, Target = 900 * M });

    [Sample("gifts-boosters")] static Control Boosters() => Opened<BoostInfoPanel>(panel => panel.Show());

    [Sample("gifts-come-back")]
    static Control ComeBack() => Opened<ComeBackBonus>(popup => popup.Show(new() { Success = 1, Earnings = Earnings.Plain(75 * M), Gold = 3 }));

    [Sample("gifts-link")] static Control Link() => Opened<WelcomeBonus>(popup => popup.Show(0));

    [Sample("gifts-promo")] static Control Promo() => Opened<PromoCode>(box => box.Show());

    [Sample("gifts-notifications")] static Control Request() => Opened<NotificationRequestPanel>(panel => panel.Show(NotificationPopupStatus.Show));

    /// <summary>
    /// Then gets the tab that Show has just made current, so a sample that casts it must name the
    /// matching page.
    /// </summary>
    static RewardCenter Center(RewardPage page, Action? before = null, Action<RewardTab>? then = null) => Opened<RewardCenter>(center =>
    {
        center.Show(page);
        then?.Invoke(center.Current!);
    }, before);

    /// <summary>
    /// The order matters: before runs after SignIn, so its changes win, and ahead of the
    /// constructor, so the popup is built with them in place. The popup is returned hidden, and
    /// showing it is left to the After call.
    /// </summary>
    static T Opened<T>(Action<T> show, Action? before = null) where T : PopupView, new()
    {
        SignIn();
        before?.Invoke();
        var popup = new T();
        popup.After(0, () => show(popup));
        popup.IsVisible = false;
        return popup;
    }

    /// <summary>
    /// Puts new settings, products, player and bonus state in place, so nothing a former sample
    /// changed in them carries over. Samples that need other values change them afterwards.
    /// </summary>
    internal static void SignIn()
    {
        var shares = new VipConfig { Daily = 0.25, LevelUp = 0.2, LuckySpin = 0.25, Ticket = 1.1 };
        // The variable and Values.GameSettings are one object, so what is written through settings
        // below reaches the screens.
        var settings = Values.GameSettings = new() { Vip = [shares], League = { Leagues = [new() { Daily = 0.05, LuckySpin = 0.05 }] } };
        // The wheel has twelve amounts, counted from 0: slice 6, where the spin sample stops, is
        // the 100 million one.
        settings.Config.Rewards = new()
        {
            luckyBonus = [250 * M, 5 * M, 20 * M, 8 * M, 50 * M, 10 * M, 100 * M, 6 * M, 25 * M, 12 * M, 40 * M, 15 * M],
            LevelStart = 2 * M,
            DailyStart = 20 * M,
            DailyNext = 2 * M,
            DailyGoldMod = 5,
            DailyGoldAmount = 3,
            DailyMultiplier = [1, 2, 3, 4, 5, 6, 10],
            DailyTicket = [1, 2, 3, 4, 5, 6],
            VideoBonus = 10 * M,
            CashPay = 10 * M,
        };
        settings.Config.Ratios = new() { Lucky = [0, 0.1, 0.2, 0.3, 0.5, 0.75, 1], ChipBox = 0.05, SuperBox = 0.1 };
        settings.Config.Limits.LuckyVideo = 3;
        settings.Config.Times.LuckyBonusNextEligibleSecond = 14_400;

        // The price stands here twice, as a number and as text, and the two have to be changed
        // together.
        Values.Products = [new() { Id = "luckyspin_3", Type = ProductType.LuckySpin, Price = 2.99, Enable = true, LocalizedPriceText = "$2.99" }];
        // Two rewards are flattened into one list, each under the product key that RewardRules
        // names for it.
        Values.SideProducts =
        [
            .. new Reward { Chips = 100 * M, Gold = 2, VipPoints = 5 }.ToSideProducts(RewardRules.VideoSeriesPrize),
            .. new Reward { Gold = 1 }.ToSideProducts(RewardRules.VideoSpinPrize),
        ];
        Values.MyInfo = new()
        {
            Chip = 18_640_250_000,
            Gold = 1280,
            LevelInfo = { Level = 25, Current = 23, Xp = 640, EndXp = 1165 },
            Boost = { Xp = 5400, League = 200_000 },
            ChipBox = { Hands = 62, Current = 96 * M, Target = 250 * M, Collectable = 41_250_000, Expire = 51_000 },
        };
        // One lucky video is counted against the limit of 3 set above. LuckyTime and Daily are
        // left at their defaults, and the samples that show a wait set them.
        Values.BonusState = new()
        {
            IsReady = true,
            DailyCurrent = 12,
            Streak = 4,
            Ticket = 64,
            CashBank = 1_840_500_000,
            SpecialCardInfo = [14, 3, 0],
            LuckyVideoCount = 1,
            VideoStreak = 13,
            VideoRemaining = 4,
            GoldenSpin = { Spin = 1 },
        };
    }
}
