/*
 * Defines the store's own offers as objects made once and shared by all players, so they must hold
 * nothing about a player; that is kept in the account. OfferCounter hands All to the calendar,
 * which decides when each runs, and reaches for Weekly and Club by name to pay their daily parts.
 * Ids are also keys of saved data, in OfferBook and ForcedOffers, so a renamed offer loses what
 * was recorded under its old id.
 */
using static Vell.Rules.OfferShowArea;

namespace Vell.Server;

/// <summary>The store's own offers. The client has a name and a motto for each id.</summary>
static class HouseOffers
{
    const long M = 1_000_000;

    /// <summary>
    /// The default areas of Offer with GoldStore added. Static initialisers run from top to bottom,
    /// so this must stay above Club and All, and Weekly and Club above All; otherwise the later
    /// ones would pick up null.
    /// </summary>
    static readonly OfferShowArea[] AlsoWithGold = [Lobby, ChipStore, GoldStore, OfferStore, AutoShow, OfferTab];

    public static WeeklySeries Weekly { get; } = new("weekly", [new(5, 2.5), new(10, 3), new(25, 4)]) { Picture = OfferPictures.Sun };

    /// <summary>
    /// Deliver hands out Extras at once, while PayDueDays pays Inside once for each day due: three
    /// missed days bring 3,000 M chips through the inbox and six hours of each booster through the
    /// cashier.
    /// </summary>
    public static ClubOffer Club { get; } = new("club", new(10)
    {
        Extras = new() { Chips = 3_500 * M, Gold = 50, AlbumPacks = [Pack(1)] },
        Inside = new() { Chips = 1_000 * M, Boosters = [Hours(BoostType.Xp, 2), Hours(BoostType.League, 2)] },
    })
    {
        Screen = OfferScreens.Club,
        Picture = OfferPictures.Crown,
        Areas = AlsoWithGold,
    };

    /// <summary>
    /// The order counts: the calendar places entry n of these seven at (n + 0.5) / 7 of the week
    /// among the offers of other features, so Treasure stands at 0.07 and Strike at 0.79.
    /// </summary>
    public static IReadOnlyList<Offer> All { get; } = [Treasure(), Ladder(), Weekly, Picks(), Trail(), Strike(), Club];

    static PacketOffer Treasure() => new("treasure", Sale.OneOfAll,
    [
        new(3, 1) { Extras = Treats(hours: 1, turns: 50, pack: 0) },
        new(5, 1.5) { Extras = Treats(hours: 3, turns: 100, pack: 0) },
        new(10, 2) { Extras = Treats(hours: 6, turns: 200, pack: 1) },
        new(25, 2.5) { Extras = Treats(hours: 12, turns: 400, pack: 2) },
        new(50, 3) { Extras = Treats(hours: 24, turns: 800, pack: 3) },
    ])
    {
        Tree = OfferTrees.Treasure,
        Picture = OfferPictures.Moon,
    };

    static PacketOffer Ladder() => new("ladder", Sale.InOrder,
    [
        new(3, 1) { Extras = new() { Gold = 15, Boosters = [Hours(BoostType.Xp, 2)] } },
        new(5, 2) { Extras = new() { Gold = 40, Boosters = [Hours(BoostType.League, 6)] } },
        new(10, 3) { Extras = new() { Gold = 100, VipPoints = 500, Boosters = [Hours(BoostType.Vip, 24)] } },
    ])
    {
        Kind = OfferType.OrderedPurchase,
        Tree = OfferTrees.Ladder,
        Picture = OfferPictures.Cup,
        Areas = AlsoWithGold,
    };

    /// <summary>
    /// The "with" keeps the booster, turns and pack from Treats and sets only the members named
    /// after it.
    /// </summary>
    static PacketOffer Picks() => new("picks", Sale.EachOnce,
    [
        new(5, 1) { Extras = Treats(hours: 2, turns: 100, pack: 0) with { Gold = 25 } },
        new(25, 2) { Extras = Treats(hours: 24, turns: 500, pack: 2) with { Gold = 150, EventPoints = 1000 } },
        new(10, 1.5) { Extras = Treats(hours: 6, turns: 200, pack: 1) with { Gold = 60 } },
    ])
    {
        Screen = OfferScreens.Packets,
        Picture = OfferPictures.Gift,
        Areas = AlsoWithGold,
    };

    /// <summary>
    /// Free and paid packets share one list. The free ones are handed out by
    /// OfferCounter.CollectFree and the paid ones by its Deliver, and both record the product id
    /// with the visit.
    /// </summary>
    static PacketOffer Trail() => new("trail", Sale.InOrder,
    [
        OfferPacket.Free(new() { Gold = 3 }),
        OfferPacket.Free(new() { Boosters = [Hours(BoostType.Xp, 1)] }),
        new(3, 1),
        OfferPacket.Free(new() { AlbumPacks = [Pack(1)] }),
        OfferPacket.Free(new() { ChipBoxTurns = 150 }),
        new(5, 1.5),
        OfferPacket.Free(new() { Gold = 50 }),
        OfferPacket.Free(new() { VipPoints = 300 }),
        new(10, 2),
        OfferPacket.Free(new() { AlbumPacks = [Pack(3)] }),
    ])
    {
        Kind = OfferType.OrderedOnePurchase,
        Screen = OfferScreens.Swappable,
        Picture = OfferPictures.Compass,
        Areas = AlsoWithGold,
    };

    static PacketOffer Strike() => new("strike", Sale.OneOfAll,
        [new(5, 3) { Extras = new() { Gold = 50, Boosters = [Hours(BoostType.League, 12)], AlbumPacks = [Pack(2)] } }])
    {
        Kind = OfferType.LuckyStrike,
        Picture = OfferPictures.Lightning,
        Areas = AlsoWithGold,
    };

    static Reward Treats(int hours, int turns, int pack) =>
        new() { Boosters = [Hours(BoostType.Xp, hours)], ChipBoxTurns = turns, AlbumPacks = [Pack(pack)] };

    /// <summary>
    /// Boosters are measured in seconds, so 2 hours become 7,200.
    /// </summary>
    static Booster Hours(BoostType type, int hours) => new() { Type = type, Second = hours * 3600 };

    /// <summary>Without an id, which it gets when it is granted: the offer then reads the same in every run.</summary>
    static AlbumPackItem Pack(int size) => new() { Packs = CardPacks.OfSize(size, AlbumPackWinType.Purchase).Packs };
}
