namespace Vell.Client;

/// <summary>The bottom bar's way to one kind of special offer, with its time left; that of <see cref="ProductType.Chip"/> leads to the store.</summary>
public sealed class SpecialOfferBtn : LobbyKey
{
    public ProductType Type { get; set; }

    public OfferScheduleResult? Offer
    {
        get;
        set => (field, Note) = (value, value is { TimeLeft: > 0 } ? VellEventHandler.TimeText(value.TimeLeft) : null);
    }

    protected override void OnClick()
    {
        base.OnClick();
        if (Offer is { Type: not ProductType.Chip }) Values.Scripts.Lobby?.OpenSpecialOffer(Offer, isUserCall: true);
        else Values.Scripts.Lobby?.OpenChipStore(false);
    }
}
