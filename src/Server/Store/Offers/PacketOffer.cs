/*
 * Ties packets to products and answers, for one visit, which packets are locked, what a purchase
 * brings and what the client is shown. The constructor gives each packet its product, and from
 * then on the product's id stands for the packet: IsLocked looks for it among the ids in
 * visit.Taken. Describe puts the whole offer together and calls its overload for each packet.
 * Subclasses such as WeeklySeries override single steps and build on the base result.
 */
namespace Vell.Server;

/// <summary>An offer whose content the client asks for: its packets, and an element tree or the name of a screen to show them on.</summary>
class PacketOffer : Offer
{
    public PacketOffer(string id, Sale sale, OfferPacket[] packets, ProductType sold = ProductType.Offer1) : base(id, ProductType.Offer1)
    {
        Sale = sale;
        Packets = [.. packets.Select((packet, index) => packet with { Product = ProductOf(packet, index) })];

        // What a player has taken is known by product id alone, so ids must differ within an
        // offer. Free packets have no price to tell them apart and use their position, as in
        // offer_ladder_free_0.
        Product ProductOf(OfferPacket packet, int index) => packet.Dollars == 0
            ? new() { Id = $"offer_{id}_free_{index}", Type = ProductType.Free, Enable = true }
            : Catalogues.Priced(sold, $"offer_{id}", packet.Dollars).Single();
    }

    public Sale Sale { get; }
    public IReadOnlyList<OfferPacket> Packets { get; }
    public OfferType Kind { get; init; }
    public string? Screen { get; init; }
    public Func<ObjectbaseData>? Tree { get; init; }

    public override bool IsUsedUp(OfferVisit visit) => Packets.All(packet => IsLocked(visit, packet));

    /// <summary>
    /// With InOrder only the first packet not yet taken is open: of A, B and C with A taken, B is
    /// open while A and C are locked. Once all are taken there is no such packet, so each one is
    /// locked and IsUsedUp holds.
    /// </summary>
    public virtual bool IsLocked(OfferVisit visit, OfferPacket packet) => Sale switch
    {
        Sale.OneOfAll => visit.Taken.Count > 0,
        Sale.EachOnce => visit.Taken.Contains(packet.Product.Id),
        Sale.InOrder => packet != Packets.FirstOrDefault(next => !visit.Taken.Contains(next.Product.Id)),
        _ => false,
    };

    /// <summary>The packet cannot be delivered now. That it is locked is no reason: it was open when it was paid.</summary>
    public virtual bool Refuses(OfferVisit visit, OfferPacket packet) => false;

    /// <summary>What the buyer gets at once.</summary>
    public virtual Reward Deliver(OfferVisit visit, OfferPacket packet) => packet.Extras + new Reward { Chips = ChipsOf(visit, packet) };

    public virtual DynamicOfferResponse Describe(OfferVisit visit) => new()
    {
        StoreImage = Picture,
        PurchaseSuccessImage = Picture,
        Prefab = Screen,
        OfferType = Kind,
        Data = Tree is null ? [] : [Tree()],
        Products = [.. Packets.Select(packet => Describe(visit, packet))],
        ProductCount = Packets.Count,
        ExpireTime = visit.SecondsLeft,
        IsVipAndLeagueMultiplier = true,
    };

    protected static long ChipsOf(OfferVisit visit, OfferPacket packet) =>
        visit.World.Get<Till>().ValuesOf(visit.Account, packet.Product, packet.Multiplier).FinalValue;

    protected virtual DynamicProduct Describe(OfferVisit visit, OfferPacket packet) => new()
    {
        Id = packet.Product.Id,
        Type = packet.Product.Type,
        Price = packet.Product.Price,
        Value = packet.Product.GetValue(visit.World.Settings.Product),
        SideProducts = packet.SideProducts(),
        IsLocked = IsLocked(visit, packet),
    };
}
