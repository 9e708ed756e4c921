/*
 * Serves the product lists, takes purchases and keeps a short log for the console. Take checks
 * product and receipt, turns away a transaction that is already booked, asks the features whether
 * one refuses, marks the transaction and calls Book. Book has the features deliver, grants
 * everything through the cashier, fills the reply and then tells the features that the purchase is
 * done. The Purchase carries the reward, the gifted chips and the result from step to step. This
 * class is one of those features itself, and its own Refuses and Deliver handle the plain store
 * products.
 */
namespace Vell.Server;

/// <summary>Sells chips and gold, and takes the receipt of every purchase: each transaction is booked once, whoever delivers its product.</summary>
sealed class Till(World world) : Feature
{
    const int LogLength = 100;

    /// <summary>The latest entries of the clients' purchase logs. They serve the console alone and need not last.</summary>
    readonly Queue<string> _log = [];

    public override IEnumerable<Operation> Operations =>
    [
        Operation.Query("GET /product/AllProduct", _ => world.Catalogues.Products),
        Operation.Query("GET /product/ChipPackets", _ => world.Catalogues.Products.FindAll(product => product.Type == ProductType.Chip)),
        Operation.Refusable("POST /product/Purchases", Take, _ => new PurchaseResponse { Status = PurchaseStatus.Failed }),
        Operation.Noting("POST /product/Log", call => Note(call.Account, call.Body<PurchaseProcessRequest>())),
    ];

    public override void Configure(GameSettings settings, Catalogues catalogues) => StoreShelf.Fill(catalogues);

    public override void AddCommands(Commands commands)
    {
        commands.Begin("The store");
        commands.Add("purchases", "", "the latest entries of the purchase log", line =>
            line.Answer = _log.Count == 0 ? "Nothing yet." : string.Join('\n', _log));
    }

    /// <summary>The chips that a product's price buys for this player.</summary>
    public ProductValues ValuesOf(Account buyer, Product product, double multiplier = 0) =>
        product.GetValues(world.Settings.Product, buyer.Info.Benefit(world.Settings), multiplier);

    /// <summary>What is paid is never lost: a product that cannot be delivered any more brings the chips that its price buys.</summary>
    static Product InChips(Product product) => new() { Id = product.Id, Type = ProductType.Chip, Price = product.Price };

    PurchaseSuccess Totals(Account buyer, Product product) => new()
    {
        UserId = buyer.Id,
        ProductId = product.Id,
        ProductType = product.Type,
        TotalChip = world.Tables.ShownChips(buyer),
        TotalGold = buyer.Info.Gold,
        VipLevel = buyer.Info.VipInfo.VipLevel,
        VipPoints = buyer.Info.VipInfo.CurrentPoint,
        IsTest = true,
    };

    PurchaseResponse Take(WebCall call)
    {
        var buyer = call.Account;
        var paid = call.Body<StoreProduct>();
        var product = world.Catalogues.Products.Find(listed => listed.Id == paid.Definition.Id);
        // Nothing has been changed up to here, so a purchase that fails can be sent again with the
        // same transaction.
        if (product is null or { Type: ProductType.Free } || !StandInReceipt.IsOn(paid)) return new() { Status = PurchaseStatus.Failed };

        if (world.Peek<BookedTransaction>(paid.TransactionID!) is not null)
        {
            // The first reply was lost. The player's record tells what it brought: in the lobby the client asks for it, at a table it is told.
            if (world.Tables.TableOf(buyer) is not null && buyer.Session is { IsStale: true }) world.Sessions.TellGold(buyer);
            return new() { Status = PurchaseStatus.AlreadyPurchased };
        }

        var purchase = new Purchase(buyer, product)
        {
            OfferId = call.Query("offerId"),
            ScheduleId = call.Query("offerScheduleId"),
            Receiver = product.Type == ProductType.GiftChip ? world.Accounts.Find(call.Query("toUserId")) : null,
            Extras = world.Catalogues.RewardOf(product.Id, spending: buyer.Info.Spending),
        };
        // The replacement keeps id and price but is of type Chip, so Deliver below pays its worth
        // in chips. A gift without a receiver thus turns into chips for the buyer. Offer ids and
        // extras stay on the purchase.
        if (world.Features.All.Any(feature => feature.Refuses(purchase))) purchase = purchase with { Product = InChips(product) };

        // This creates the entry that the Peek above looks for. It has to come before Book: if a
        // step in there threw, the same transaction sent again would otherwise be delivered twice.
        world.State<BookedTransaction>(paid.TransactionID!);
        var result = Book(purchase);

        // At a table the reply may cross a push that moves chips.
        if (world.Tables.TableOf(buyer) is not null) buyer.Session?.IsStale = true;
        return new() { Status = purchase.IsLastOfOffer ? PurchaseStatus.SuccessAndRemove : PurchaseStatus.Success, Result = result };
    }

    /// <summary>
    /// A gift needs a receiver who is not the buyer. Because Take swaps a refused product for
    /// chips, the gift branch of Deliver can count on a receiver.
    /// </summary>
    public override bool Refuses(Purchase purchase) =>
        purchase.Product.Type == ProductType.GiftChip && (purchase.Receiver is null || purchase.Receiver == purchase.Buyer);

    public override void Deliver(Purchase purchase)
    {
        var (buyer, product) = purchase;
        // A type without a case here leaves the reward untouched, for another feature to fill in
        // its own Deliver.
        switch (product.Type)
        {
            case ProductType.Chip:
                purchase.Reward = new() { Chips = ValuesOf(buyer, product).FinalValue };
                break;

            case ProductType.Gold:
                purchase.Reward = new() { Gold = product.Value };
                break;

            case ProductType.Emoji:
                var special = world.Catalogues.Emojis.Where(gift => gift.Type == RoomGiftType.Special);
                purchase.Reward = new() { Emojis = [.. special.Select(gift => gift.Id)] };
                break;

            case ProductType.GiftChip:
                // Gifted chips stay out of the reward, or the cashier would grant them to the
                // buyer too. They go to the receiver's inbox and are kept apart for the reply.
                purchase.GiftedChips = ValuesOf(buyer, product).FinalValue;
                world.Inbox.Send(purchase.Receiver!, PlayerRequestType.ChipGift, purchase.GiftedChips, from: buyer);
                break;
        }
    }

    PurchaseSuccess Book(Purchase purchase)
    {
        var (buyer, product) = purchase;
        // The values depend on the buyer's benefit, which the grant below may change, so they are
        // taken before it.
        var shares = ValuesOf(buyer, product);
        world.Features.Tell(feature => feature.Deliver(purchase));

        // A running boost multiplies the points: 50 at a factor of 2 become 100. Boosters in this
        // reward or its extras are granted only on the next line and do not count yet.
        var points = new Reward { VipPoints = product.VipPoint * world.Get<Boosters>().Factor(purchase.Buyer, BoostType.Vip) };
        // Reward, extras and points go to the cashier in one call. From here on the purchase holds
        // what was granted, and the reply is filled from that and not from what was asked for.
        var granted = purchase.Reward = world.Cashier.Grant(buyer, purchase.Reward + purchase.Extras + points);

        // This has to follow the grant, because gold, VIP level and points are read from the
        // account and should include the purchase.
        var result = purchase.Result = Totals(buyer, product);
        // A gift shows the buyer its worth here, although his own balance gains nothing from it.
        result.PurchaseInChip = granted.Chips + purchase.GiftedChips;
        result.PurchaseInGold = granted.Gold;
        result.EarningVipPoint = granted.VipPoints;
        result.EventPoint = granted.EventPoints;
        result.Turn = granted.ChipBoxTurns;
        result.Booster = [.. granted.Boosters];
        // The reply has room for one pack; it is null when none was granted.
        result.AlbumPack = granted.AlbumPacks.FirstOrDefault();
        result.PacketValue = shares.BaseValue;
        result.VipValue = shares.VipValue;
        result.LeagueValue = shares.LeagueValue;
        result.O = purchase.Delivered;
        result.OfferId = result.OfferName = purchase.OfferId;
        result.OfferScheduleId = purchase.ScheduleId;

        // This comes last, so that features find the reward and the result complete.
        world.Features.Tell(feature => feature.Purchased(purchase));
        return result;
    }

    void Note(Account buyer, PurchaseProcessRequest entry)
    {
        var line = $"{buyer.Info.Username}: {entry.State} {entry.ProductId} {entry.OfferId} {entry.Reason} {entry.Message}";
        // Control characters are dropped because the console joins the entries with line breaks,
        // and one inside an entry would look like two. Long entries are cut at 160 characters.
        _log.Enqueue(string.Concat(line.TrimEnd().Where(letter => !char.IsControl(letter)).Take(160)));
        // Each call adds one entry, so removing one is enough to keep the limit.
        if (_log.Count > LogLength) _log.Dequeue();
    }
}
