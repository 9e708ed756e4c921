/*
 * Runs a game for each packet bought: Deliver shuffles its prizes and stores them as a PickGame on
 * the account, Pick opens one box at a time, and Describe shows how the game stands. A game stays
 * in the account's list until its third pick, which removes it and grants the prizes. New games
 * join the end of the list and GameOf searches from the front, so of several open games of one
 * offer the oldest is played first.
 */
namespace Vell.Server;

/// <summary>Three picks among six boxes or cups. All that was picked is paid with the last pick, since a factor may still come.</summary>
/// <param name="isForEvent">One box holds points of the running event.</param>
sealed class PickOffer(string id, bool isForEvent, params int[] dollars) : PrizeOffer(id, [.. dollars.Select(PacketAt)])
{
    const int BoxCount = 6, Picks = 3;

    public override string? EventId(World world) => isForEvent ? world.Get<PokerEvents>().Running.EventId : null;

    /// <summary>
    /// The run's start comes from the oldest open game of this offer; null means none is open,
    /// which also makes IsCollectable false.
    /// </summary>
    public override long? Unfinished(World world, Account account) => account.Peek<PickPlayer>()?.Games.Find(game => game.OfferId == Id)?.Start;

    public override Reward Deliver(OfferVisit visit, OfferPacket packet)
    {
        // Laid once and stored, so the boxes keep their places and prizes from pick to pick.
        SideProduct[] boxes = [.. PrizesOf(visit, packet)];
        Random.Shared.Shuffle(boxes);
        visit.Account.State<PickPlayer>().Games.Add(new() { OfferId = Id, ProductId = packet.Product.Id, Start = visit.Run.Start, Boxes = boxes });
        return base.Deliver(visit, packet);
    }

    public override DynamicOfferResponse Describe(OfferVisit visit)
    {
        var reply = base.Describe(visit);
        reply.OfferType = OfferType.RandomReward;
        reply.RewardTotalCount = BoxCount;
        reply.RewardLimitCount = Picks;
        reply.IsPurchaseInAddBaseValue = true;
        reply.Point = PointsOf(visit);
        reply.Model = GameOf(visit) is { } game ? Entries(game) : null;
        return reply;
    }

    /// <summary>Without entries when there is no such closed box.</summary>
    public OfferRandomModel Pick(OfferVisit visit, int box)
    {
        if (GameOf(visit) is not { } game || box is < 0 or >= BoxCount || game.Picked.Contains(box)) return new();
        game.Picked.Add(box);
        if (game.Picked.Count == Picks)
        {
            // Out of the list before the grant, so no further pick can reach it; the local
            // reference still serves the reply below.
            visit.Account.State<PickPlayer>().Games.Remove(game);
            visit.World.Cashier.Grant(visit.Account, OfferRules.Picked(game.Picked.ConvertAll(picked => game.Boxes[picked])));
        }
        return new() { Model = Entries(game), Point = PointsOf(visit) };
    }

    protected override IEnumerable<SideProduct> PrizesOf(OfferVisit visit, OfferPacket packet)
    {
        var value = packet.Product.GetValue(visit.World.Settings.Product);
        // The list must hold BoxCount prizes, because Pick checks box numbers against that
        // constant. A 10 dollar packet has 50 gold, factor 4, and either 100 event points or ten
        // hours of boost, which stops growing at 24 hours.
        return
        [
            Chips(value, 0.5),
            Chips(value, 1.5),
            Prize(SideProductType.Gold, 5 * packet.Dollars),
            Prize(SideProductType.Factor, packet.Dollars < 10 ? 2 : 4),
            Prize(SideProductType.AlbumPack, CardPacks.OfSize(packet.Dollars / 10, AlbumPackWinType.Purchase)),
            isForEvent
                ? Prize(SideProductType.Event, 10L * packet.Dollars)
                : Prize(SideProductType.Boost, new Booster { Type = BoostType.Xp, Second = 3600 * Math.Min(packet.Dollars, 24) }),
        ];
    }

    static OfferPacket PacketAt(int dollars) => new(dollars) { Extras = new() { ChipBoxTurns = dollars >= 10 ? 5 * dollars : 0 } };

    static long PointsOf(OfferVisit visit) => visit.World.Get<PokerEvents>().Of(visit.Account)[0].UserEvent.Point;

    static List<KeyValue<OfferRandomWinType, SideProduct>> Entries(PickGame game) => [.. game.Boxes.Select((prize, box) =>
    {
        var state = game.Picked.Contains(box) ? OfferRandomWinType.Win : game.Picked.Count == Picks ? OfferRandomWinType.Lost : OfferRandomWinType.Collectable;
        // A box still closed is sent without type or model, so the reply does not give its prize
        // away. After the last pick the unpicked boxes count as lost and are shown.
        var shown = state == OfferRandomWinType.Collectable
            ? new()
            : new SideProduct { Type = prize.Type, ProcessType = prize.ProcessType, Model = prize.Model };
        shown.ProductId = game.ProductId;
        return new KeyValue<OfferRandomWinType, SideProduct> { Id = state, Value = shown };
    })];

    PickGame? GameOf(OfferVisit visit) => visit.Account.State<PickPlayer>().Games.Find(game => game.OfferId == Id);
}
