namespace Vell.Client;

/// <summary>An offer for a limited time.</summary>
public sealed class LobbyDynamicOfferItem : LobbyButtonItem
{
    public LobbyDynamicOfferItem(ModernLobbyGroupsVAV list) : base(list)
    {
        Dress(new(0xFFC8247A, "", Right: "💰", Top: "🎁"));
        this.WhileShown(() => VellEventHandler.OnSpecialOfferTimeTick += OnTick, () => VellEventHandler.OnSpecialOfferTimeTick -= OnTick);
    }

    OfferScheduleResult Offer => ((DynamicOfferGroupModel)Model).OfferSchedule;

    public override void PlayNow() => Values.Scripts.Lobby?.OpenDynamicOffer(Offer, isUserCall: true);

    protected override void OnSelected()
    {
        base.OnSelected();
        if (Values.Scripts.Lobby?.Screens.Offer is not null) PlayNow();
    }

    protected override void Write()
    {
        (Title.Text, Motto.Text) = (Localization.Text("Lobby/SpecialOffer"), Localization.Text("Lobby/OfferMotto"));
        ShowTimeLeft(VellEventHandler.TimeText(Offer.TimeLeft));
    }

    void OnTick(ProductType type, string time, string id, string schedule, bool ended)
    {
        if ((id, schedule) == (Offer.OfferId, Offer.ScheduleId)) ShowTimeLeft(time);
    }
}
