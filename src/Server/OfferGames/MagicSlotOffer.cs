/*
 * Plays a game over three calls of Spin, counted by Game.Index: the first picks the chips, the
 * second the multiplier, and the third the extras, after which everything is granted together.
 * Deliver only queues a bought game in ProductIds; Begin takes the first in the queue, or the free
 * game if none waits. The progress is kept in MagicSlotPlayer, so a game can be left and resumed.
 */
namespace Vell.Server;

/// <summary>A game of three spins: for chips, for their multiplier, and for the extras. One a day is free.</summary>
sealed class MagicSlotOffer() : PrizeOffer("magic", [OfferPacket.Free(new()), new(3), new(5), new(10), new(25), new(50)])
{
    const long FreeEvery = 24 * 3600;

    /// <summary>
    /// Gives the start of the run last played or bought in, if a game is under way or a paid one
    /// waits. A free game not yet begun does not count.
    /// </summary>
    public override long? Unfinished(World world, Account account) =>
        account.Peek<MagicSlotPlayer>() is { } player && (player.Game.Index > 0 || player.Game.ProductIds.Count > 0) ? player.Start : null;

    public override Reward Deliver(OfferVisit visit, OfferPacket packet)
    {
        var player = visit.Account.State<MagicSlotPlayer>();
        player.Game.ProductIds.Add(packet.Product.Id);
        player.Start = visit.Run.Start;
        // The purchase itself gives nothing; Spin grants the prizes.
        return new();
    }

    public override DynamicOfferResponse Describe(OfferVisit visit)
    {
        var reply = base.Describe(visit);
        reply.OfferType = OfferType.BarSlot;
        reply.RepeatTime = FreeEvery;
        reply.IsVipAndLeagueMultiplier = false;
        var player = visit.Account.State<MagicSlotPlayer>();
        player.Game.LastPlayTime = visit.World.Gifts.ForClient(player.LastFreeGame);
        reply.Model = player.Game;
        return reply;
    }

    public OfferBarSlotResult Spin(OfferVisit visit)
    {
        var player = visit.Account.State<MagicSlotPlayer>();
        var game = player.Game;
        // Only a first spin has to begin a game. With no paid game and no free one due, the answer
        // is empty.
        if (game.Index == 0 && !Begin(visit.World, player)) return new();
        player.Start = visit.Run.Start;

        // The prizes come from the packet the game began with, the same for all three spins.
        var prizes = PrizesOf(visit, Packets.First(packet => packet.Product.Id == game.ProductId)).ToLookup(prize => prize.Type, prize => prize.Model);
        // Each entry is equally likely, so one listed twice comes up twice as often. The cast
        // unboxes, so T must be the exact type of the model, such as int for gold.
        T Any<T>(SideProductType kind) => (T)Random.Shared.GetItems([.. prizes[kind]], 1)[0]!;

        if (game.Index == 0) game.Rewards.Chip = Any<long>(SideProductType.Chip);
        if (game.Index == 1) game.Rewards.Multiplier = Any<double>(SideProductType.Multiplier);
        if (++game.Index < 3) return new() { Success = true, Model = game };

        var won = visit.World.Cashier.Grant(visit.Account, new()
        {
            Chips = OfferRules.Multiplied(game.Rewards.Chip, game.Rewards.Multiplier),
            Gold = Any<int>(SideProductType.Gold),
            Boosters = [Any<Booster>(SideProductType.Boost)],
            AlbumPacks = [Any<AlbumPackItem>(SideProductType.AlbumPack)],
        }).ToModel();
        // The granted reward replaces the picks, so the multiplier is put back for the client.
        won.Multiplier = game.Rewards.Multiplier;
        game.Rewards = won;
        // Takes out one entry, so a second game of the same packet stays queued.
        game.ProductIds.Remove(game.ProductId!);
        // The finished game is answered, while the player already has a new one with the remaining
        // queue.
        player.Game = new() { ProductIds = game.ProductIds, LastPlayTime = game.LastPlayTime };
        return new() { Success = true, Model = game };
    }

    protected override IEnumerable<SideProduct> PrizesOf(OfferVisit visit, OfferPacket packet)
    {
        var config = visit.World.Settings.Product;
        var value = packet.Dollars > 0 ? packet.Product.GetValue(config) : config.BaseValue / 8;
        // For 10 dollars size is 11: gold is 11 to 55, a booster lasts 11 hours, and 11 / 10 lifts
        // the packs by one size. For 5 dollars 6 / 10 is 0, and they stay. Boosters stop at 24
        // hours.
        var size = packet.Dollars + 1;
        return
        [
            .. ((double[])[0.4, 1, 0.5, 1.5, 0.6, 0.8]).Select(share => Chips(value, share)),
            .. ((double[])[1, 3, 1.5, 4, 2]).Select(multiplier => Prize(SideProductType.Multiplier, multiplier)),
            .. ((int[])[1, 3, 2, 5]).Select(gold => Prize(SideProductType.Gold, gold * size)),
            .. Enum.GetValues<BoostType>().Take(4).Select(type =>
                Prize(SideProductType.Boost, new Booster { Type = type, Second = 3600 * Math.Min(size, 24) })),
            .. ((int[])[0, 1, 0, 2]).Select(pack =>
                Prize(SideProductType.AlbumPack, CardPacks.OfSize(pack + Math.Sign(size / 10), AlbumPackWinType.MagicSlot))),
        ];
    }

    /// <summary>A paid game comes before the free one.</summary>
    bool Begin(World world, MagicSlotPlayer player)
    {
        var game = player.Game;
        // The id stays in the queue until the third spin removes it.
        game.ProductId = game.ProductIds.FirstOrDefault();
        if (game.ProductId is not null) return true;
        // More than a full day must have passed, counted from the start of the last free game.
        if (player.LastFreeGame + FreeEvery >= world.Gifts.Now) return false;
        game.ProductId = Packets[0].Product.Id;
        player.LastFreeGame = world.Gifts.Now;
        game.LastPlayTime = world.Gifts.ForClient(player.LastFreeGame);
        return true;
    }
}
