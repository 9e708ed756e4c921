/*
 * Shows a limited offer as a card, with look, words and time left taken from the model's schedule.
 * Selecting the card opens the offer at once, and so does a press while it is selected, through
 * the base's PressedAction. Ticks rewrite only the time.
 */
namespace Vell.Client;

/// <summary>An offer for a limited time.</summary>
public sealed class LobbyDynamicOfferItem : LobbyButtonItem
{
    public LobbyDynamicOfferItem(ModernLobbyGroupsVAV list) : base(list)
    {
        this.WhileShown(() => VellEventHandler.OnSpecialOfferTimeTick += OnTick, () => VellEventHandler.OnSpecialOfferTimeTick -= OnTick);
    }

    OfferScheduleResult Offer => ((DynamicOfferGroupModel)Model).OfferSchedule;

    public override void PlayNow() => Values.Scripts.Lobby?.OpenDynamicOffer(Offer, isUserCall: true);

    protected override void OnSelected()
    {
        base.OnSelected();
        PlayNow();
    }

    protected override void Write()
    {
        var look = OfferLook.Of(Offer);
        Dress(new(look.Argb, "", Right: "💰", Top: look.Emoji));
        Title.Text = look.Name;
        Motto.Text = look.Motto;
        ShowTimeLeft(VellEventHandler.TimeText(Offer.TimeLeft));
    }

    void OnTick(ProductType type, string time, string id, string schedule, bool ended)
    {
        // Both ids must match, as ticks for other offers arrive here too.
        if ((id, schedule) == (Offer.OfferId, Offer.ScheduleId)) ShowTimeLeft(time);
    }
}
