namespace Vell.Client;

/// <summary>The lobby's bottom bar.</summary>
public sealed partial class LobbyBottom : View
{
    const string LuckyCountdown = "LuckyBonusButton";

    public LobbyBottom() => InitializeComponent();

    static BonusStateResponse State => Values.BonusState;

    public void InitLobbyBottom()
    {
        UpdateAlbumIcon();
        SetLuckyBonus(withTimer: true);
        SetSpecialOffer();
    }

    public void UpdateAlbumIcon()
    {
        var box = State.Events.Find(running => running.Event.Type == PokerEventType.AlbumEvent)?.UserEvent?.Data;
        albumEventIcon.IsVisible = State.IsReady && box is not null && Use.Cast<BoxUserEvent>(box)?.IsCanPlay() == true;
        albumCircleNot.IsVisible = State.IsReady && Use.CheckAlbumIsUsable();
        albumButton.Classes.Set("off", !albumCircleNot.IsVisible);
    }

    public void SetLuckyBonus(bool withTimer)
    {
        CircleNotifications.Check(CircleType.LuckyVideoCount);
        if (withTimer)
        {
            Timer.StopAndRemove(LuckyCountdown);
            Timer.StartNew(new()
            {
                TimerName = LuckyCountdown,
                TimeLeft = State.IsReady ? State.LuckyTime : 0,
                destroyCheck = this,
                OnTick = left =>
                {
                    if (State.IsReady) State.LuckyTime = (long)left;
                    ShowLuckyBonus();
                },
            });
        }
        ShowLuckyBonus();
    }

    public void Get_LuckyBonus()
    {
        if (State.IsReady) Values.Scripts.Lobby?.OpenLuckyBonus();
    }

    /// <summary>Shows the button of the last special offer that runs, or else the store's.</summary>
    public void SetSpecialOffer()
    {
        var buttons = SpecialOffers.Children.Cast<SpecialOfferBtn>().ToList();
        var offer = State.Offers.FindLast(offer => offer.TimeLeft > 0 && buttons.Exists(button => button.Type == offer.Type));
        foreach (var button in buttons) button.Offer = (button.IsVisible = button.Type == (offer?.Type ?? ProductType.Chip)) ? offer : null;
    }

    protected override void OnShown()
    {
        VellEventHandler.OnAlbumEventTick += OnPokerEventDailyTimeTick;
        VellEventHandler.OnSpecialOfferTimeTick += OnSpecialOfferTimeTick;
        Localization.OnLocalizationChanged += ShowLuckyBonus;
        UpdateAlbumIcon();
        SetSpecialOffer();
    }

    protected override void OnHidden()
    {
        VellEventHandler.OnAlbumEventTick -= OnPokerEventDailyTimeTick;
        VellEventHandler.OnSpecialOfferTimeTick -= OnSpecialOfferTimeTick;
        Localization.OnLocalizationChanged -= ShowLuckyBonus;
    }

    void OnPokerEventDailyTimeTick(string id, long time, bool free, bool paid, bool shotDown) => albumEventIcon.IsVisible = free || paid;

    void OnSpecialOfferTimeTick(ProductType type, string time, string id, string schedule, bool isEnd) => SetSpecialOffer();

    /// <summary>A free spin, videos that shorten the wait, or the wait itself.</summary>
    void ShowLuckyBonus()
    {
        var isFree = State is { IsReady: true, LuckyTime: <= 0 };
        luckyBonusVideoCount.IsVisible = State.IsReady && !isFree && State.LuckyVideoCount < Values.SettingsOrDefaults.Config.Limits.LuckyVideo;
        LuckyKey.Classes.Set("ready", isFree);
        LuckyKey.Note = isFree ? Localization.Text("Lobby/FreeSpin")
            : State.IsReady && !luckyBonusVideoCount.IsVisible ? $"{TimeSpan.FromSeconds(State.LuckyTime)}" : null;
    }
}
