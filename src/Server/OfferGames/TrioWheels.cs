/*
 * Sells packets for a set of three wheels and pays them out spin by spin. Deliver puts a wheel on
 * the account's TrioPlayer; each Spin draws the stops, adds the amount to the packet's winnings
 * and grants it, until the wheel is no longer spinable. Describe returns that stored wheel for the
 * state, the seed query, the purchase and the spin alike.
 */
namespace Vell.Server;

/// <summary>A bought packet is spun on three wheels until it has paid its minimum.</summary>
sealed class TrioWheels(World world) : Feature
{
    readonly TrioOffer _offer = new();

    /// <summary>The console's wish, which need not last.</summary>
    int? _forcedSlice;

    public override IEnumerable<Offer> Offers => [_offer];

    public override IEnumerable<Operation> Operations =>
    [
        Operation.Refusable("GET /bonus/TrioWheelSpin", call => Spin(call.Account), _ => null),
        Operation.Query("GET /bonus/SetSeedTrioWheel/*", call =>
        {
            call.Account.State<TrioPlayer>().Seeds.SetPlayer(call[0]);
            return Describe(call.Account);
        }),
    ];

    Ratios Ratios => world.Settings.Config.Ratios;

    public override void Configure(GameSettings settings, Catalogues catalogues)
    {
        settings.Config.Ratios.SOTrioWheelAlbumCardRate = 0.5;
        // The command counts slices through all three rows: 0 to 7, 8 to 15 and 16 to 27.
        settings.Config.Ratios.SOTrioWheel =
        [
            [0, 0, 1, 1.5, 2, 1.2, 2.5, 3],
            [0, 3.5, 5, 4, 6, 4.5, 7.5, 5.5],
            [50, 8, 15, 10, 20, 9, 30, 11, 17.5, 12.5, 25, 14],
        ];
        // Integer division turns the indexes 0 to 4 into pack sizes 0, 0, 1, 1 and 2.
        foreach (var (size, product) in Catalogues.Priced(ProductType.TrioWheel, "triowheel", 3, 5, 10, 25, 50).Index())
            catalogues.Sell(product, new Reward { AlbumPacks = [CardPacks.OfSize(size / 2, AlbumPackWinType.Purchase)] });
    }

    public override void AddCommands(Commands commands)
    {
        // Slices that only lead on to the next wheel are refused, since no spin can end there.
        commands.Add("trio", "SLICE", "the trio wheel's next spin ends on this slice: 2 to 7, 9 to 27", line => _forcedSlice =
            line.Number(0) is > 0 and < 28 and var slice && !TrioRules.IsNext((int)slice) ? (int)slice : throw new CommandException("No such slice pays."));
    }

    public override void AddToState(Account account, BonusStateResponse state) => state.TrioWheel = Describe(account);

    public override void Deliver(Purchase purchase)
    {
        if (purchase.Product.Type != ProductType.TrioWheel) return;
        var player = purchase.Buyer.State<TrioPlayer>();
        var open = player.Wheel;

        // A packet that arrives while another is open joins it, so that neither is lost.
        var value = world.Get<Till>().ValuesOf(purchase.Buyer, purchase.Product).FinalValue;
        // With 10 million open, 4 million of it won, a new 6 million makes a packet of 16 million
        // with 4 million won.
        var packet = TrioRules.Packet(value + (open.IsSpinable ? open.Data.PacketValue : 0));
        packet.WinValue = open.IsSpinable ? open.Data.WinValue : 0;
        player.Wheel = new() { Data = packet };
        // A joined packet takes the run of the newest purchase.
        player.Start = world.Get<OfferCalendar>().Visit(purchase, _offer).Run.Start;
        purchase.Delivered = Describe(purchase.Buyer);
    }

    /// <summary>None when there is nothing left to spin.</summary>
    public TrioWheel? Spin(Account account)
    {
        var player = account.State<TrioPlayer>();
        var wheel = player.Wheel;
        // Leaves a forced slice in place for the next real spin.
        if (!wheel.IsSpinable) return null;

        // The last slice of the path is where the spin ends, so a wish is tested against that one
        // alone.
        var hash = player.Seeds.Draw(_forcedSlice is { } wanted ? tried => TrioRules.Path(StopsOf(tried))[^1] == wanted : null);
        _forcedSlice = null;
        wheel.Index = StopsOf(hash);
        wheel.Amount = TrioRules.SliceValues(Ratios, wheel.Data.StartValue)[TrioRules.Path(wheel.Index)[^1]];
        // Added before the pack test below, so this spin counts towards the mark.
        wheel.Data.WinValue += wheel.Amount;

        var earnsPack = wheel.Data.WinValue >= TrioRules.PackMark(Ratios, wheel.Data);
        var prize = new Reward { Chips = wheel.Amount, AlbumPacks = earnsPack ? [CardPacks.Large(AlbumPackWinType.TrioWheelBonus)] : [] };
        // Set anew by each spin, so a pack from an earlier one does not show again.
        wheel.AlbumPack = world.Cashier.Grant(account, prize).AlbumPacks.FirstOrDefault();
        return Describe(account);
    }

    static int[] StopsOf(string hash) => FairDraw.Outcomes(hash, TrioRules.Sizes);

    static TrioWheel Describe(Account account)
    {
        var player = account.State<TrioPlayer>();
        // Copied on each call, because a delivery replaces the wheel and a player may change the
        // seed between spins.
        player.Wheel.ServerSeed = player.Seeds.ServerPair!;
        player.Wheel.PlayerSeed = player.Seeds.PlayerPair!;
        return player.Wheel;
    }

    sealed class TrioOffer() : Offer("trio", ProductType.TrioWheel)
    {
        public override long? Unfinished(World world, Account account) =>
            account.Peek<TrioPlayer>() is { Wheel.IsSpinable: true } player ? player.Start : null;
    }
}
