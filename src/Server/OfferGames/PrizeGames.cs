/*
 * Offers two pick games and the magic slot, and routes the calls that play them. Both operations
 * look up the visit from the first two parts of the path. The game is played only if the visit's
 * run belongs to the matching kind of offer; otherwise the reply is an empty model.
 */
namespace Vell.Server;

/// <summary>The games that are played inside an offer's own screen: boxes, cups and the magic slot.</summary>
sealed class PrizeGames(World world) : Feature
{
    public override IEnumerable<Offer> Offers =>
    [
        new PickOffer("boxes", isForEvent: true, 3, 5, 10, 25, 50) { Picture = OfferPictures.Gift },
        new MagicSlotOffer { Picture = OfferPictures.Gem },
        new PickOffer("cups", isForEvent: false, 5, 10, 25) { Picture = OfferPictures.Cup, Screen = OfferScreens.ShellGame },
    ];

    public override IEnumerable<Operation> Operations =>
    [
        Operation.Refusable("GET /product/CollectRandomOffer/*/*/*", Pick, _ => new OfferRandomModel()),
        Operation.Refusable("GET /product/CollectBarSlotOffer/*/*", Spin, _ => new OfferBarSlotResult()),
    ];

    /// <summary>
    /// The third part of the path is the box number.
    /// </summary>
    OfferRandomModel Pick(WebCall call) => VisitOf(call) is { Run.Offer: PickOffer offer } visit ? offer.Pick(visit, call.Value<int>(2)) : new();

    OfferBarSlotResult Spin(WebCall call) => VisitOf(call) is { Run.Offer: MagicSlotOffer offer } visit ? offer.Spin(visit) : new();

    OfferVisit? VisitOf(WebCall call) => world.Get<OfferCalendar>().Visit(call.Account, call[0], call[1]);
}
