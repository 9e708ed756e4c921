/*
 * Offers three packets of points for one event game. PokerEvents makes one such offer per game,
 * and OwnRun ties it to the turn of that game, so it has no run while another is on.
 */
namespace Vell.Server;

/// <summary>Sells an event's points inside its screen, as long as it runs.</summary>
sealed class EventOffer : PacketOffer
{
    readonly string _eventId;

    public EventOffer(string eventId) : base(IdOf(eventId), Sale.Endless, [Packet(3, 150), Packet(25, 2500), Packet(10, 750)])
    {
        _eventId = eventId;
        Screen = OfferScreens.Packets;
        Picture = OfferPictures.Gift;
        Areas = [];
    }

    public override bool TakesTurns => false;

    public static string IdOf(string eventId) => eventId + "_points";

    public override string? EventId(World world) => _eventId;

    public override OfferRun? OwnRun(World world) =>
        world.Get<PokerEvents>().Running is var running && running.EventId == _eventId ? new(this, running.StartTime, running.EndTime) : null;

    /// <summary>
    /// The larger packets give more per dollar: 50 points at 3 dollars, 75 at 10 and 100 at 25.
    /// </summary>
    static OfferPacket Packet(int dollars, long points) => new(dollars, Multiplier: 0.25) { Extras = new() { EventPoints = points } };
}
