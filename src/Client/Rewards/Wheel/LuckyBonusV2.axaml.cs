/*
 * Decides which spin the wheel offers and draws the page to match. Nearly every change goes
 * through ChangeGameState, which stores state and mode, reprints the wheel when Ready, and
 * refreshes the keys. Renew is the gentle way in: countdown ticks and benefit changes call it, and
 * ToggleMode drops it while a spin runs. The counts come from the shared Values.BonusState, which
 * the spin code updates, so what is shown is derived anew each time and not stored here.
 */
namespace Vell.Client;

/// <summary>The lucky wheel with its free, video and mega spins, and the gold wheel. This part is what it shows for the mode it is in.</summary>
public sealed partial class LuckyBonusV2 : PageView
{
    readonly VideoOffer _video;

    public LuckyBonusV2()
    {
        InitializeComponent();
        Wheel.Disc.MayLag = true;
        // A watched video comes back here as a spin, with its ad info for the server.
        _video = new("LuckyVideo", this, info => SendSpin(SpinType.Video, info));
        _video.Changed += ShowKeys;

        SpinKey.Click += (_, _) => SpinButton();
        FreeKey.Click += (_, _) => ToggleMode(FreeSideMode);
        GoldKey.Click += (_, _) => ToggleMode(LuckySpinMode.Gold);
        MegaKey.Click += (_, _) => ToggleMode(LuckySpinMode.Mega);
        SeeMore.Click += (_, _) => Viewers.PacketBenefits.Show(GoldExtras(), LuckySlices.Gold().Max());
        // Subscribed while shown only, since a static event would otherwise keep the page alive
        // and ticking.
        this.WhileShown(() => LuckyCountdown.Ticked += OnTick, () => LuckyCountdown.Ticked -= OnTick);
        Bonuses.WhenRenewed(this, Renew);
        this.WhileShown(() => VellEventHandler.OnBenefitChange += Renew, () => VellEventHandler.OnBenefitChange -= Renew);
        ScreenMusic.Play(this, Audio.NewSource("Music")); // it turns in silence
    }

    /// <summary>
    /// Init until the first Show, which moves it to Ready.
    /// </summary>
    public LuckyGameState state { get; private set; }
    public LuckySpinMode SpinMode { get; private set; }

    static BonusStateResponse Bonus => Values.BonusState;
    static GameConfig Config => Values.SettingsOrDefaults.Config;
    static long VideoSpinsLeft => Math.Max(0, Config.Limits.LuckyVideo - Bonus.LuckyVideoCount);
    static int MegaSpins => Bonus.FreeSpin.Sum();
    /// <summary>
    /// LuckyTime is the seconds left, so anything below one second counts as due.
    /// </summary>
    static bool IsFreeDue => Bonus.LuckyTime < 1;
    /// <summary>
    /// Free and video spins share one key. A due free spin goes first, then the videos; with
    /// neither left it falls back to Free, which CanSpin then refuses.
    /// </summary>
    static LuckySpinMode FreeSideMode => !IsFreeDue && VideoSpinsLeft > 0 ? LuckySpinMode.Video : LuckySpinMode.Free;

    /// <summary>The best that the player has without paying, else the gold wheel.</summary>
    static LuckySpinMode FirstMode => MegaSpins > 0 ? LuckySpinMode.Mega
        : IsFreeDue || VideoSpinsLeft > 0 ? FreeSideMode : LuckySpinMode.Gold;

    bool IsGold => SpinMode == LuckySpinMode.Gold;

    /// <summary>
    /// Free and Video fall into the last arm together, because SpinButton picks between them
    /// itself.
    /// </summary>
    bool CanSpin => state == LuckyGameState.Ready && SpinMode switch
    {
        LuckySpinMode.Gold => Bonus.GoldenSpin.Count > 0,
        LuckySpinMode.Mega => MegaSpins > 0,
        _ => IsFreeDue || VideoSpinsLeft > 0,
    };

    public void Show()
    {
        Open();
        // On later openings the page keeps its state, and a spin under way is not disturbed.
        if (state != LuckyGameState.Init) return;
        // Set ahead of ChangeGameState so that it sees no change of wheel, and the first opening
        // has no swap sound or flash.
        SpinMode = FirstMode;
        ChangeGameState(LuckyGameState.Ready, SpinMode);
        _video.Register();
        wheelRect.ScaleTo(1, 0.55).From(0.7).Ease(Ease.OutBack);
        Wheel.Spinner.Idle();
        AnalyticsEvents.EventSend("LuckyWheelBonusPageView");
    }

    /// <summary>Books a gold spin that was bought, and shows it.</summary>
    public static void PurchaseSuccess(PurchaseSuccess result)
    {
        // An unreadable result keeps the spins that were known before.
        Bonus.GoldenSpin = Use.Cast<GoldenWheel>(result.O) ?? Bonus.GoldenSpin;
        AnalyticsEvents.EventSend("GoldenSpinPurchaseSuccess");
        Viewers.LuckyBonus.Show();
        // Show may have picked another mode, so gold is asked for by name. During a spin this does
        // nothing, and the bought spin waits in the count.
        Viewers.LuckyBonus.ToggleMode(LuckySpinMode.Gold);
    }

    public void ToggleMode(LuckySpinMode mode)
    {
        if (state == LuckyGameState.Ready) ChangeGameState(LuckyGameState.Ready, mode);
    }

    protected override void OnDismissed()
    {
        AnalyticsEvents.EventSend("LuckyWheelBonusPageClosed");
        Close();
    }

    static SideProductModel GoldExtras()
    {
        var product = LuckySlices.GoldProduct;
        var extras = Use.GetSideProducts(product?.Id, isSegment: true);
        // The product's own VIP points are added to those of its side products; without a product
        // nothing is added.
        extras.VipPoint += product?.VipPoint ?? 0;
        return extras;
    }

    void ChangeGameState(LuckyGameState next, LuckySpinMode mode)
    {
        // Must be compared before SpinMode is overwritten, as IsGold reads it.
        var wheelChanged = IsGold != (mode == LuckySpinMode.Gold);
        state = next;
        SpinMode = mode;
        // Slices are printed in Ready alone, so the wheel does not change under a running spin on
        // this path. OnSpin reprints on its own while the disc whirls.
        if (next == LuckyGameState.Ready) ShowWheel();
        if (wheelChanged) ToggleWheel();
        ShowKeys();
        Beckon();
    }

    /// <summary>A key that can spin beats a few times.</summary>
    void Beckon()
    {
        // A beat cut short may leave the key enlarged, hence the reset before a new one.
        SpinKey.KillTweens();
        SpinKey.Scale = 1;
        if (CanSpin) SpinKey.ScaleTo(1.08, 0.8).Ease(Ease.InOutSine).Loops(6, Loop.Yoyo);
    }

    /// <summary>
    /// Free and Video are chosen again, while Gold and Mega stay even when used up.
    /// </summary>
    void Renew() => ToggleMode(SpinMode is LuckySpinMode.Free or LuckySpinMode.Video ? FreeSideMode : SpinMode);

    void OnTick()
    {
        ShowTime();
        // When the wait ends, a page in Video mode turns to Free by itself.
        if (IsFreeDue) Renew();
    }

    void ToggleWheel()
    {
        Audio.PlayOneShot(Audio.Clip(IsGold ? "legendary" : "swoosh"));
        wheelRect.ScaleTo(1, 0.5).From(0.9).Ease(Ease.OutBack);
        wheelRect.Add(ParticlePresets.Flash()).PlayOnce();
        if (IsGold) Fire.Play();
        else Fire.Stop();
        Wheel.Spinner.Idle();
    }

    void ShowWheel()
    {
        var slices = IsGold ? LuckySlices.Gold() : LuckySlices.Free();
        Wheel.Disc.IsGold = Wheel.Needle.HasDiamond = goldBackground.IsVisible = GoldSide.IsVisible = IsGold;
        Wheel.Of = LuckySlices.Describe(slices, IsGold);
        // Each wheel has its own side panel, and just the one in use is filled below.
        FreeSide.IsVisible = !IsGold;
        vipLeagueMultiplier.ChangeType(IsGold ? MultiplierType.GoldenSpin : MultiplierType.LuckySpin);
        if (IsGold) ShowGoldSide(slices.Max());
        else ShowFreeSide();
    }

    void ShowGoldSide(long most)
    {
        MostToWin.Amount = most;
        SideAlbumGold.Set(GoldExtras().AlbumPack);
        PurchaseButton.Sell(LuckySlices.GoldProduct);
        Streak.Fill(Values.SettingsOrDefaults.Mini.GoldenSpin.PurchaseRatio, LuckySlices.GoldStreak,
            number => Localization.Text("General/Purchase", ("Purchase", number)), ticksPast: true);
    }

    void ShowFreeSide()
    {
        var prize = Use.GetSideProducts(RewardRules.VideoSpinPrize, isSegment: true);
        goldRewardAmount.Text = $"<sprite name=gold> {prize.Gold}";
        goldRewardAmount.IsVisible = prize.Gold > 0;
        SideAlbum.Set(prize.AlbumPack);
        // The caption goes when the last video brings neither gold nor a pack.
        LastVideo.IsVisible = goldRewardAmount.IsVisible || SideAlbum.IsVisible;
        streakCount.Text = $"{Bonus.LuckyVideoCount}/{Config.Limits.LuckyVideo}";
        VideoBar.Value = Use.ToShare(Bonus.LuckyVideoCount, Config.Limits.LuckyVideo);
        Streak.Fill(Config.Ratios.Lucky, LuckySlices.DailyStreak, day => Localization.Text("General/Day", ("Day", day)), ticksPast: false);
        ShowTime();
    }

    void ShowTime()
    {
        FreeTitle.TranslationName = IsFreeDue ? "Wheel/FreeNow" : "Wheel/NextFree";
        FreeNow.IsVisible = IsFreeDue;
        NextFreeSpin.Text = IsFreeDue ? "" : $"{TimeSpan.FromSeconds(Bonus.LuckyTime)}";
        // Turned round so that the ring fills as the wait runs down.
        TimeRing.Value = 1 - Use.ToShare(Bonus.LuckyTime, Config.Times.LuckyBonusNextEligibleSecond);
    }

    void ShowKeys()
    {
        var isVideo = SpinMode == LuckySpinMode.Video;
        SpinKey.IsEnabled = CanSpin;
        SpinKey.Classes.Set("gold", !isVideo);
        SpinKey.Classes.Set("go", isVideo);
        // The loader and the sign exclude each other: the loader stands in while a spin is allowed
        // but no video is ready.
        VideoLoader.IsVisible = isVideo && CanSpin && !_video.IsReady;
        VideoSign.IsVisible = isVideo && !VideoLoader.IsVisible;
        // Buying is barred while a gold spin is still unused.
        PurchaseButton.IsEnabled = state == LuckyGameState.Ready && Bonus.GoldenSpin.Count < 1 && PurchaseButton.product is not null;
        Explanation.TranslationName = $"Wheel/About/{SpinMode}";

        Modes.IsEnabled = state == LuckyGameState.Ready;
        (IsGold ? GoldKey : SpinMode == LuckySpinMode.Mega ? MegaKey : FreeKey).IsChecked = true;
        // A due free spin shows as 1 and hides the number of videos until it is used.
        ShowCount(FreeCount, IsFreeDue ? 1 : VideoSpinsLeft);
        ShowCount(GoldCount, Bonus.GoldenSpin.Count);
        ShowCount(MegaCount, MegaSpins);
    }

    static void ShowCount(ContentControl badge, long count)
    {
        badge.Content = $"{count}";
        badge.IsVisible = count > 0;
    }
}
