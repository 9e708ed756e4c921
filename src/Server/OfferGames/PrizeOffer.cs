/*
 * Forms the base of offers that sell games: a subclass names each packet's prizes in PrizesOf, and
 * Describe adds them to the packet's product. Such an offer is collectable as long as Unfinished
 * returns a start.
 */
namespace Vell.Server;

/// <summary>An offer whose packets buy a game, which is played for the prizes that each packet lists.</summary>
abstract class PrizeOffer(string id, OfferPacket[] packets) : PacketOffer(id, Sale.Endless, packets)
{
    public override bool IsCollectable(OfferVisit visit) => Unfinished(visit.World, visit.Account) is not null;

    protected abstract IEnumerable<SideProduct> PrizesOf(OfferVisit visit, OfferPacket packet);

    protected static SideProduct Prize(SideProductType type, object model) =>
        new() { Type = type, ProcessType = SideProductProcessType.OfferIn, Model = model };

    /// <summary>
    /// Rounds down to whole millions: half of 5,000,000 gives 2,000,000, and a share below one
    /// million gives 0.
    /// </summary>
    protected static SideProduct Chips(long value, double share) => Prize(SideProductType.Chip, (long)(value * share) / 1_000_000 * 1_000_000);

    protected override DynamicProduct Describe(OfferVisit visit, OfferPacket packet)
    {
        var product = base.Describe(visit, packet);
        product.SideProducts.AddRange(PrizesOf(visit, packet).Select(prize =>
            new SideProductResponse { Type = prize.Type, ProcessType = prize.ProcessType, Model = prize.Model }));
        return product;
    }
}
