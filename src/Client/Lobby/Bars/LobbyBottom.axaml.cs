/*
 * Fills the lobby's bottom bar from the shared bonus state: the album icon, the lucky bonus key
 * and the one offer button that shows. InitLobbyBottom writes all three; after that, ticks, the
 * countdown and a change of language rewrite their own part while the bar is shown. OnHidden takes
 * off each handler that OnShown put on, so the two lists must stay in step.
 */
namespace Vell.Client;

/// <summary>The lobby's bottom bar.</summary>
public sealed partial class LobbyBottom : View
{
    public LobbyBottom() => InitializeComponent();

    static BonusStateResponse State => Values.BonusState;

    public void InitLobbyBottom()
    {
        UpdateAlbumIcon();
        SetLuckyBonus();
        SetSpecialOffer();
    }

    public void UpdateAlbumIcon()
    {
        var box = State.Events.Find(running => running.Event.Type == PokerEventType.AlbumEvent)?.UserEvent?.Data;
        // A missing event, missing user data or a failed cast ends the chain in null, and null ==
        // true is false, so the icon hides.
        albumEventIcon.IsVisible = State.IsReady && box is not null && Use.Cast<BoxUserEvent>(box)?.IsCanPlay() == true;
        albumCircleNot.IsVisible = State.IsReady && Use.CheckAlbumIsUsable();
        albumButton.Classes.Set("off", !albumCircleNot.IsVisible);
    }

    public void SetLuckyBonus()
    {
        CircleNotifications.Check(CircleType.LuckyVideoCount);
        ShowLuckyBonus();
    }

    public void Get_LuckyBonus()
    {
        if (State.IsReady) Values.Scripts.Lobby?.OpenLuckyBonus();
    }

    /// <summary>Shows the button of the last special offer that is open, or else the store's.</summary>
    public void SetSpecialOffer()
    {
        var buttons = SpecialOffers.Children.Cast<SpecialOfferBtn>().ToList();
        // An offer whose type has no button here is passed over, even if it is open.
        var offer = State.Offers.FindLast(offer => buttons.Exists(button => button.Type == offer.Type) && offer.IsOpen);
        // The inner assignment sets the visibility and is the condition as well: the button that
        // shows gets the offer, the others null. With no open offer the Chip button shows, and its
        // Offer is null too.
        foreach (var button in buttons) button.Offer = (button.IsVisible = button.Type == (offer?.Type ?? ProductType.Chip)) ? offer : null;
    }

    protected override void OnShown()
    {
        VellEventHandler.OnAlbumEventTick += OnPokerEventDailyTimeTick;
        VellEventHandler.OnSpecialOfferTimeTick += OnSpecialOfferTimeTick;
        Localization.OnLocalizationChanged += ShowLuckyBonus;
        LuckyCountdown.Ticked += ShowLuckyBonus;
        UpdateAlbumIcon();
        SetSpecialOffer();
    }

    protected override void OnHidden()
    {
        VellEventHandler.OnAlbumEventTick -= OnPokerEventDailyTimeTick;
        VellEventHandler.OnSpecialOfferTimeTick -= OnSpecialOfferTimeTick;
        Localization.OnLocalizationChanged -= ShowLuckyBonus;
        LuckyCountdown.Ticked -= ShowLuckyBonus;
    }

    void OnPokerEventDailyTimeTick(string id, long time, bool free, bool paid, bool shotDown) => albumEventIcon.IsVisible = free || paid;

    void OnSpecialOfferTimeTick(ProductType type, string time, string id, string schedule, bool isEnd) => SetSpecialOffer();

    /// <summary>A free spin, videos that shorten the wait, or the wait itself.</summary>
    void ShowLuckyBonus()
    {
        var isFree = State is { IsReady: true, LuckyTime: <= 0 };
        // Must be set before the note below, which reads this visibility to choose its case.
        luckyBonusVideoCount.IsVisible = State.IsReady && !isFree && State.LuckyVideoCount < Values.SettingsOrDefaults.Config.Limits.LuckyVideo;
        CircleNotifications.Check(CircleType.LuckyBonus);
        LuckyKey.Classes.Set("ready", isFree);
        // While videos can still shorten the wait the note is null, for the video count stands
        // there instead. Once they are used up the wait is written out: 3725 seconds read
        // 01:02:05.
        LuckyKey.Note = isFree ? Localization.Text("Lobby/FreeSpin")
            : State.IsReady && !luckyBonusVideoCount.IsVisible ? $"{TimeSpan.FromSeconds(State.LuckyTime)}" : null;
    }
}
