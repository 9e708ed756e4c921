/*
 * Shows the store, its popups and the timed offers with an invented catalogue and player. Store,
 * Opened and Partial all begin with SignIn, which replaces the shared Values and registers the
 * products, so each sample starts from the same state. A sample that needs other values changes
 * them after SignIn and before its view is shown. Packet, Free and Bought make the packs, Content
 * wraps them as an offer's response, and Running makes the schedule entry that goes with it.
 */
using static Vell.Rules.DayOfferState;

namespace Vell.Client;

static class StoreSamples
{
    const long B = 1_000_000_000;

    [Sample("store-chips")]
    internal static ChipStore Chips() => Store(StoreType.Chip);

    [Sample("store-gold")]
    static Control Gold() => Store(StoreType.Gold);

    [Sample("store-gold-without-offers")]
    static Control GoldAlone() => Store(StoreType.Gold, () => Values.BonusState.Offers = []);

    [Sample("store-offers")]
    static Control Offers() => Store(StoreType.Offer);

    /// <summary>
    /// Level 7 is the last of the eight that SignIn makes, and 910,000 points lie far past its
    /// target of 24,500.
    /// </summary>
    [Sample("store-winter-without-offers")]
    static Control Winter() => Store(StoreType.Chip, () =>
    {
        Values.Config.NoelConcept = true;
        Values.BonusState.Offers = [];
        Values.MyInfo.Chip = 987_654_321_098_765;
        Values.MyInfo.VipInfo = new() { VipLevel = 7, CurrentPoint = 910_000 };
        Values.Products!.Add(Priced(ProductType.Chip, "chip_d50_250", 125));
        // SignIn registered the catalogue before this product was added, so it is registered
        // again.
        Purchaser.Instance.Register();
    });

    [Sample("store-offer-games")]
    static Control Games() => Store(StoreType.Offer, () =>
    {
        Values.BonusState.PurchaseMultiSpecial = 7;
        ProductType[] games = [ProductType.Multi, ProductType.Slot, ProductType.Lottery, ProductType.TrioWheel];
        // Replaces the three offers of SignIn, so only the game types are left.
        Values.BonusState.Offers = [.. games.Select(type => Running("", type))];
    });

    [Sample("store-vip")]
    static Control Vip() => Opened<VipCenter>(page => page.Show());

    /// <summary>
    /// Six billion is more than the 1,864,025,000 chips SignIn gives the player.
    /// </summary>
    [Sample("store-need-chips")]
    static Control Lacking() => Opened<NeedChips>(popup => popup.Show(6 * B));

    /// <summary>
    /// The lookup needs the registered catalogue, which Opened has ready before it runs this
    /// action. Both callbacks are empty, so neither answer leads to a purchase here.
    /// </summary>
    [Sample("store-sheet")]
    static Control Sheet() => Opened<PurchaseSheet>(sheet => sheet.Ask(Purchaser.Instance.Service.Find("chip_25")!, () => { }, () => { }));

    /// <summary>
    /// The 45 billion is given twice, as the reward's chips and as the base for the rows; keep the
    /// two equal.
    /// </summary>
    [Sample("store-benefits")]
    static Control Benefits() => Opened<PacketBenefits>(popup =>
        popup.Show(new() { Chip = 45 * B, VipPoint = 2500 }, 120 * B, PacketBenefits.RowsOf(Packet(10).SideProducts, 45 * B)));

    [Sample("store-banner")]
    static Control Banner() => Opened<PurchaseSuccessNotification>(banner => banner.Show(new()
    {
        ProductId = "chip_25",
        PurchaseInChip = 9 * B,
        PurchaseInGold = 150,
        EarningVipPoint = 2500,
        Turn = 250,
        Booster = [new() { Type = BoostType.Xp, Second = 5400 }],
    }));

    [Sample("store-chip-tree")]
    static Control ChipTree() => new ChipTreePurchaseSuccess(new());

    [Sample("store-chip-tree-tile")]
    static Control ChipTreeTile() => new Anchored { Children = { new StoreThreeSevenItem() } };

    [Sample("offer-packets")]
    static Control Packets() => Partial<DynamicAddressableOffer>("picks", Packet(5, isLocked: true), Packet(25), Packet(10));

    /// <summary>
    /// Only the first pack is unlocked, so the trail is seen at its start.
    /// </summary>
    [Sample("offer-swappable")]
    static Control Swappable() => Partial<SwappableOffer>("trail", Free(), Packet(5, true), Free(true), Packet(10, true), Free(true));

    [Sample("offer-lucky-strike")]
    static Control Strike() => Partial<SpecialOfferLuckyStrike>("strike", Packet(5));

    [Sample("offer-club")]
    static Control Club() => Partial<WeeklySubscriptionPanel>("club", Packet(10));

    /// <summary>
    /// Shows three stages side by side: a pack not bought, one with a missed day and a day to
    /// collect, and one with two days collected.
    /// </summary>
    [Sample("offer-weekly")]
    static Control Weekly() =>
        Partial<WeeklyOffer>("weekly", Packet(5), Bought(10, Collected, UnCollected, Collectable), Bought(25, Collected, Collected));

    /// <summary>
    /// One collected, one missed and five more collected make seven, the DayCount that Content
    /// gives.
    /// </summary>
    [Sample("offer-weekly-done")]
    static Control WeekDone() => Opened<WeeklyOfferCollect>(popup => popup.Show([Collected, UnCollected, .. Enumerable.Repeat(Collected, 5)], 2 * B));

    /// <summary>A hand buys a pack and collects its days, one of which it misses. scripts/record-lesson.sh makes the offer's tutorial video of it.</summary>
    [Sample("weekly-lesson")]
    static Control Lesson()
    {
        (bool IsPressed, DayOfferState[] Days)[] steps =
        [
            (true, [Collectable]),
            (true, [Collected]),
            (false, [Collected, Collectable]),
            (true, [Collected, Collected]),
            (false, [Collected, Collected, Collectable]),
            (false, [Collected, Collected, UnCollected, Collectable]),
            (true, [Collected, Collected, UnCollected, Collected]),
            (false, [Collected, Collected, UnCollected, Collected, Collected, Collected, Collectable]),
            (true, [Collected, Collected, UnCollected, Collected, Collected, Collected, Collected]),
        ];

        var stage = Partial<WeeklyOffer>("weekly", Packet(5), Packet(10), Packet(25));
        // Single holds because Partial puts exactly one offer on the stage; a second one would
        // make it throw.
        var offer = stage.Children.OfType<WeeklyOffer>().Single();
        // The spot the hand goes to and where the effects play. It is a fixed position, so it has
        // to follow if the offer's layout changes.
        var key = new Point(586, -110);
        var hand = stage.Add(new Picture { Of = "👆", Width = 120, Height = 120 }, new(760, -420));
        // Each step gives all the days of the middle pack so far, not just the change. The third
        // day is collectable while the hand stays away, and in the next step it is missed.
        foreach (var (index, (isPressed, days)) in steps.Index())
        {
            // Steps come at 1.5, 2.7, 3.9 and on to 11.1 seconds. The hand leaves 0.6 before its
            // step and travels for 0.5, so it arrives a tenth of a second early and the press
            // seems to cause the change.
            var time = 1.5 + 1.2 * index;
            if (isPressed) stage.After(time - 0.6, () => hand.MoveTo(key.X + 20, key.Y - 60, 0.5).Ease(Ease.OutCubic));
            else stage.After(time - 0.6, () => hand.MoveTo(760, -420, 0.5).Ease(Ease.OutCubic));
            stage.After(time, () =>
            {
                // The same offer is initialized again with new content, so the days change in
                // place. This happens for waiting steps too; only the punch and particles need a
                // press.
                offer.Initialize(Content(Packet(5), Bought(10, days), Packet(25)), Running("weekly"), false);
                if (!isPressed) return;
                hand.PunchScale(-0.2, 0.4);
                // The first press is the purchase and gets a flash; later ones collect a day and
                // get chips.
                stage.Add(index == 0 ? ParticlePresets.Flash() : ParticlePresets.Fountain("redChip"), key).PlayOnce();
            });
        }
        return stage;
    }

    /// <summary>
    /// The change must follow SignIn, which would overwrite it, and precede Show, so the store
    /// opens with the new values. The store is detached before it is returned, as an Avalonia
    /// control can have only one parent.
    /// </summary>
    static ChipStore Store(StoreType tab, Action? change = null)
    {
        SignIn();
        change?.Invoke();
        var store = new ChipStore();
        store.Show(tab, "ShopClickLobby");
        store.Detach();
        return store;
    }

    /// <summary>
    /// The control is on the stage before the action runs, and the action runs at once, not when
    /// the stage is displayed.
    /// </summary>
    internal static Panel Opened<T>(Action<T> open) where T : Control, new()
    {
        SignIn();
        var stage = new Panel { Children = { new StageBackdrop() } };
        open(stage.Add(new T()));
        return stage;
    }

    internal static Anchored Partial<T>(string id, params DynamicProduct[] products) where T : DynamicPartialOffer, new()
    {
        SignIn();
        var stage = new Anchored();
        var offer = stage.Add(new T());
        offer.Initialize(Content(products), Running(id), purchaseSuccess: false);
        // The text matches the time left in Running and Content: 7 × 3600 + 14 × 60 + 55 = 26,095
        // seconds.
        offer.OnSpecialOfferTimeTick("07:14:55");
        return stage;
    }

    /// <summary>
    /// The order matters: side products are derived from the products, cached responses from the
    /// offers, and registration comes last. VIP targets are 500 times the level squared, so the
    /// player's 3,200 points lie between level 2 at 2,000 and level 3 at 4,500.
    /// </summary>
    internal static void SignIn()
    {
        Values.Config = new();
        Values.MyInfo = new() { Chip = 1_864_025_000, Gold = 1280, PictureUrl = "avatar_3", VipInfo = { VipLevel = 2, CurrentPoint = 3200 } };
        Values.GameSettings = new()
        {
            Vip = [.. Enumerable.Range(0, 8).Select(level => new VipConfig { Id = level, Target = 500 * level * level, Purchase = level / 10.0, Ticket = 1 })],
        };
        Values.Products =
        [
            .. new[] { 250, 100, 75, 50, 25, 10, 5, 3 }.Select(dollars => Priced(ProductType.Chip, $"chip_{dollars}", dollars)),
            .. new[] { 150, 80, 40, 20, 10, 5, 3 }.Select(dollars => Priced(ProductType.Gold, $"gold_{dollars}", dollars)),
            .. new[] { 5, 10, 25 }.Select(dollars => Priced(ProductType.Offer1, $"offer_{dollars}", dollars)),
            .. new[] { 3, 5, 10, 25 }.Select(dollars => Priced(ProductType.Lottery, $"lottery_{dollars}", dollars)),
        ];
        // Only chip products get side products. Rounding up undoes the cent taken off in Priced:
        // 2.99 becomes 3 and gives 60 points, where a plain cast to long would give 40.
        Values.SideProducts = [.. Values.Products.Where(product => product.Type == ProductType.Chip)
            .SelectMany(product => new Reward { ChipBoxTurns = 50, EventPoints = 20 * (long)Math.Ceiling(product.Price) }.ToSideProducts(product.Id))];
        Values.BonusState = new() { Offers = [Running("treasure"), Running("weekly"), Running("strike")] };
        // Gives each scheduled offer a response in the cache under its own id.
        foreach (var offer in Values.BonusState.Offers) ResponseCache.Of(offer.OfferId).Response = Content(Packet(25));
        Purchaser.Instance.Register();
    }

    /// <summary>
    /// For 25 dollars the price is 24.99 and the value 300.
    /// </summary>
    internal static Product Priced(ProductType type, string id, int dollars) =>
        new() { Id = id, Type = type, Price = dollars - 0.01, Value = 12 * dollars, Enable = true };

    /// <summary>
    /// The strike offer takes the gold store in place of the lobby; the two other areas are the
    /// same for all.
    /// </summary>
    internal static OfferScheduleResult Running(string id, ProductType type = ProductType.Offer1) => new()
    {
        Type = type,
        OfferId = id,
        TimeLeft = 26_095,
        O = new DynamicOfferBonusResponse
        {
            Id = id,
            ShowArea = [OfferShowArea.ChipStore, OfferShowArea.OfferStore, id == "strike" ? OfferShowArea.GoldStore : OfferShowArea.Lobby],
        },
    };

    internal static DynamicOfferResponse Content(params DynamicProduct[] products) =>
        new() { Products = [.. products], ProductCount = products.Length, DayCount = 7, ExpireTime = 26_095, IsVipAndLeagueMultiplier = true };

    /// <summary>
    /// The amounts follow the price: 10 dollars give 50 gold, a boost of 36,000 seconds or ten
    /// hours, and 200 for the chip box. The id must match a priced offer, and SignIn makes those
    /// for 5, 10 and 25. Model takes a number or a Booster, depending on Type.
    /// </summary>
    static DynamicProduct Packet(int dollars, bool isLocked = false) => new()
    {
        Id = $"offer_{dollars}",
        IsLocked = isLocked,
        SideProducts =
        [
            new() { Type = SideProductType.Multiplier, Model = 2.5 },
            new() { Type = SideProductType.Gold, Model = 5 * dollars },
            new() { Type = SideProductType.Boost, Model = new Booster { Type = BoostType.League, Second = 3600 * dollars } },
            new() { Type = SideProductType.ChipBox, Model = 20 * dollars, ProcessType = SideProductProcessType.OfferIn },
        ],
    };

    static DynamicProduct Free(bool isLocked = false) =>
        new() { Id = "offer_free", IsLocked = isLocked, SideProducts = [new() { Type = SideProductType.Gold, Model = 25 }] };

    /// <summary>
    /// A pack counts as bought here by having a SeriesOffer, which Packet leaves unset. The list
    /// may be shorter than seven and then holds only the days reached so far.
    /// </summary>
    static DynamicProduct Bought(int dollars, params DayOfferState[] days)
    {
        var pack = Packet(dollars);
        pack.SeriesOffer = new() { Days = [.. days], CollectableTime = 30_000 };
        return pack;
    }
}
