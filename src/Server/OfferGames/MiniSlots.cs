/*
 * Sells slot packets for which the payment itself is the pull: Deliver finds the step in the
 * cycle, fills the reel, draws a row and pays its chips together with the step's extras. Seeds,
 * values and purchase counts live in the account's MiniSlotPlayer, from which Describe builds the
 * reply for the state, the seed query and the purchase. Configure has to run first, since Deliver
 * reads its ratios and extras.
 */
namespace Vell.Server;

/// <summary>A purchase is one pull of a reel, whose values grow over a cycle of three purchases.</summary>
sealed class MiniSlots(World world) : Feature
{
    /// <summary>The console's wish, which need not last.</summary>
    int? _forcedRow;

    public override IEnumerable<Offer> Offers => [new("slot", ProductType.Slot)];

    public override IEnumerable<Operation> Operations =>
    [
        Operation.Query("GET /bonus/SetSeedMiniSlot/*", call =>
        {
            call.Account.State<MiniSlotPlayer>().Seeds.SetPlayer(call[0]);
            return Describe(call.Account);
        }),
        Operation.Query("GET /specialevent/StartEvent", _ => true),
    ];

    public override void Configure(GameSettings settings, Catalogues catalogues)
    {
        settings.Config.Ratios.SOSlot = [1.1, 2, 1.25, 3, 1.5, 2.5, 1.75, 5];
        foreach (var product in Catalogues.Priced(ProductType.Slot, "slot", 3, 5, 10, 25, 50))
            catalogues.Sell(product, [.. Enumerable.Range(0, OfferRules.SlotCycle).Select(ExtrasAt)]);
    }

    public override void AddCommands(Commands commands)
    {
        // A row out of range moves to the nearest end, so -1 becomes 0.
        commands.Add("minislot", "ROW", "the mini slot's next pull stops on this row, 0 to 7", line =>
            _forcedRow = (int)Math.Clamp(line.Number(0), 0, OfferRules.SlotValueCount - 1));
    }

    public override void AddToState(Account account, BonusStateResponse state) => state.LastMiniSpin = Describe(account);

    public override void Deliver(Purchase purchase)
    {
        var (buyer, product) = purchase;
        if (product.Type != ProductType.Slot) return;
        var player = buyer.State<MiniSlotPlayer>();
        // Taken from the counts before this purchase is added below; the reel's values and the
        // extras both depend on it.
        var step = OfferRules.SlotStep(player.Purchases, product.Id);
        player.LastValues = OfferRules.SlotValues(world.Settings.Config.Ratios, world.Get<Till>().ValuesOf(buyer, product, step).FinalValue);

        // With a wish, the draw is given a test that accepts only hashes landing on that row.
        var hash = player.Seeds.Draw(_forcedRow is { } wanted ? tried => RowOf(tried) == wanted : null);
        // The wish serves one pull, whoever the buyer is.
        _forcedRow = null;
        if (player.Purchases.Find(bought => bought.Id == product.Id) is { } known) known.Count++;
        else player.Purchases.Add(new() { Id = product.Id, Count = 1 });

        purchase.Reward = new() { Chips = player.LastValues[RowOf(hash)] };
        purchase.Extras = world.Catalogues.RewardOf(product.Id, step);
        purchase.Delivered = Describe(buyer);
    }

    static int RowOf(string hash) => FairDraw.Outcomes(hash, OfferRules.SlotValueCount)[0];

    /// <summary>
    /// Step 0 brings one hour of boost, step 2 three hours.
    /// </summary>
    static Reward ExtrasAt(int step) => new()
    {
        AlbumPacks = [CardPacks.OfSize(step, AlbumPackWinType.Purchase)],
        Boosters = [new() { Type = BoostType.Xp, Second = (step + 1) * 3600 }],
    };

    static LastMiniSpinDto Describe(Account account)
    {
        var player = account.State<MiniSlotPlayer>();
        return new() { ServerSeed = player.Seeds.ServerPair, PlayerSeed = player.Seeds.PlayerPair, Values = player.LastValues, Purchases = player.Purchases };
    }
}
