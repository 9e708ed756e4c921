/*
 * Keeps a window of four products in step with what has been taken. Initialize works out from the
 * locks which product stands first, then either slides the row by one card or builds it anew. Fill
 * finds a slot's product through _response and _purchaseIndex, so both must be set before Slide or
 * Build runs. A press on a free card leads to CollectFree, which asks the server and shows the
 * reward, or reads the offer again after a refusal or failure.
 */
namespace Vell.Client;

/// <summary>
/// A row of products that are taken one after another, some for free. Four are in sight; the row slides on as one is taken, until the last come in sight.
/// </summary>
[ScreenAddress(OfferScreens.Swappable)]
public sealed partial class SwappableOffer : DynamicPartialOffer
{
    const int Slots = 4;
    const double SlotWidth = 372;

    DynamicOfferResponse _response = new();
    OfferScheduleResult _offer = new();
    /// <summary>
    /// The index of the product in slot 0. It outlives a call of Initialize, so the next one can
    /// tell whether the row has moved on by one.
    /// </summary>
    int _purchaseIndex;

    public SwappableOffer()
    {
        InitializeComponent();
        hideDSOChip = hideDSOGold = false;
    }

    /// <summary>In the order of their slots.</summary>
    public List<SwappableItem> Items { get; } = [];

    public override void Initialize(DynamicOfferResponse response, OfferScheduleResult offerScheduleResult, bool purchaseSuccess)
    {
        _response = response;
        _offer = offerScheduleResult;
        Stage.Dress(_offer);

        var former = _purchaseIndex;
        var next = response.Products.FindLastIndex(product => !product.IsLocked);
        // The window starts at the last unlocked product but stops where the last four fill it: of
        // 10 products with index 8 unlocked, Min(8, 6) gives 6. With fewer than four products, or
        // with all locked (next is -1), Max gives 0.
        _purchaseIndex = Math.Max(0, Math.Min(next, response.Products.Count - Slots));

        // A slide that is still running is brought to its end before its cards are moved again or
        // discarded.
        itemContent.CompleteTweens();
        var hasMore = _purchaseIndex < response.Products.Count - Slots;
        // A slide needs a purchase, a step of exactly one, a full row and a window that is not yet
        // the last. Of 10 products, going from 4 to 5 slides, while going from 5 to 6 builds.
        if (purchaseSuccess && hasMore && _purchaseIndex == former + 1 && Items.Count == Slots) Slide();
        else Build();
    }

    /// <summary>
    /// Centres the row on 0: slots 0 to 3 lie at -558, -186, 186 and 558. Slots -1 and 4, at -930
    /// and 930, are where cards leave and enter.
    /// </summary>
    static double PlaceOf(int slot) => (slot - (Slots - 1) / 2.0) * SlotWidth;

    void Build()
    {
        itemContent.DestroyChildren();
        Items.Clear();
        for (var slot = 0; slot < Math.Min(Slots, _response.Products.Count); slot++) Fill(AddCard(slot), slot);
    }

    void Slide()
    {
        // The first card leaves the list before the new one joins it, so the list again holds four
        // and a card's index is its new slot. It is disabled so that it can't be pressed while it
        // fades.
        var leaving = Items[0];
        Items.RemoveAt(0);
        leaving.IsEnabled = false;
        var entering = AddCard(Slots);
        entering.Opacity = 0;
        // The cards get their new state before they move. The product they show stays the same, as
        // both slot and window have shifted by one.
        foreach (var (slot, card) in Items.Index()) Fill(card, slot);

        Audio.PlayOneShot(Audio._audio.LuckyRewardSwoosh);
        var slide = itemContent.Sequence()
            .Append(leaving.FadeTo(0, 0.5)).Join(leaving.MoveXTo(PlaceOf(-1), 0.5))
            .Call(leaving.Destroy);
        // The three remaining cards move up one after another, so the new card starts about 0.5 +
        // 3 * 0.4 = 1.7 seconds into the slide.
        foreach (var (slot, card) in Items.SkipLast(1).Index()) slide.Append(card.MoveXTo(PlaceOf(slot), 0.4));
        slide.Append(entering.MoveXTo(PlaceOf(Slots - 1), 1)).Join(entering.FadeTo(1, 1.4));
    }

    SwappableItem AddCard(int slot)
    {
        var card = itemContent.Add(new SwappableItem(), new(PlaceOf(slot), 0));
        card.FreeAsked += () => CollectFree(card);
        Items.Add(card);
        return card;
    }

    void Fill(SwappableItem card, int slot)
    {
        var index = _purchaseIndex + slot;
        // A locked product counts as taken only if it lies before the first unlocked one. If only
        // index 2 is unlocked, 0 and 1 show the tick and 3 shows the lock.
        var isTaken = index < _response.Products.FindIndex(product => !product.IsLocked);
        card.Set(_response.Products[index], OfferGoods.At(_response, index), _offer, isTaken);
    }

    void CollectFree(SwappableItem card)
    {
        // Read once, as the card may have been filled with another product by the time the reply
        // arrives.
        var productId = card.prodId;
        collectLoader.IsVisible = true;
        card.Collect.Send<OfferFreeResult>(
            (reply, failed) => Api.Products.CollectFreeOffer(_offer.OfferId, _offer.ScheduleId, productId, reply, failed),
            Collected, failed: () =>
            {
                collectLoader.IsVisible = false;
                ReadAgain();
            });

        void Collected(OfferFreeResult result)
        {
            collectLoader.IsVisible = false;
            // A reply without any reward counts as a refusal, so nothing is shown as won and the
            // offer is read again.
            if (result.Model.Count == 0)
            {
                Toast.Tell("🤷", "Request/Refused");
                ReadAgain();
                return;
            }

            // The player's record tells the new balances.
            var gift = Reward.Of(result.Model);
            foreach (var pack in gift.AlbumPacks) AlbumPacks.Add(pack);
            DynamicOffer.Instance?.LoadPurchase(LoadPurchaseType.CloseLoader);
            Viewers.PurchaseScreen.Show(PurchaseSuccessOf(gift, productId));
            // All packs were added above, but only the first is opened here, and PurchaseSuccessOf
            // likewise reports only the first.
            if (gift.AlbumPacks is [var first, ..]) AlbumPacks.Open(first, isNext: true);
        }
    }

    static PurchaseSuccess PurchaseSuccessOf(Reward gift, string productId) => new()
    {
        ProductType = ProductType.Free,
        ProductId = productId,
        PurchaseInChip = gift.Chips,
        PurchaseInGold = gift.Gold,
        EarningVipPoint = gift.VipPoints,
        EventPoint = gift.EventPoints,
        Turn = gift.ChipBoxTurns,
        Booster = [.. gift.Boosters],
        AlbumPack = gift.AlbumPacks.FirstOrDefault(),
    };
}
