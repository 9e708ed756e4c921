/*
 * Keeps the chosen tab in _tab and builds the content of Band and Row from it. Show, the tab strip
 * and OpenStore set the tab, and Init then fills the shelves through ShowOffers or ShowProducts.
 * Init also runs when the offers change and after a purchase, so it has to work at any time while
 * the store is shown. After a purchase, PurchaseSuccess sends what was bought from its tile to the
 * balances.
 */
namespace Vell.Client;

/// <summary>The store: a tab each for chips, gold and the running offers, over the player's way to the next VIP level.</summary>
public sealed partial class ChipStore : PageView
{
    const double ShelfWidth = 1840, BandHeight = 300, SmallOfferWidth = 400, OfferWidth = 440, OfferHeight = 750;
    const double LandingSeconds = 1;

    StoreType _tab;

    public ChipStore()
    {
        InitializeComponent();
        Winter.IsVisible = Values.Config.NoelConcept;
        Tabs.SelectionChanged += (_, _) => SetStore((StoreType)Tabs.SelectedIndex);
        this.FollowPurchases(_ => { }); // the shop's sheet shows the wait; a screen below the store must not
        this.WhenPurchased(reply => PurchaseSuccess(reply.Result!));
        this.WhileShown(() => OfferSchedules.Changed += Init, () => OfferSchedules.Changed -= Init);
    }

    /// <param name="forceOffers">The chip tab gives way to the offers, if there are some.</param>
    public void Show(StoreType tab, string eventName, bool forceOffers = false)
    {
        _tab = tab == StoreType.Chip && forceOffers ? StoreType.Offer : tab;
        Init();
        Open();
        AnalyticsEvents.EventSend(eventName);
    }

    /// <summary>Fills the shelves of the chosen tab.</summary>
    internal void Init()
    {
        var hasOffers = StoreShelves.OffersOn(StoreType.Offer).Count > 0;
        // The last offer can end while its tab is open; the chips then take its place.
        if (_tab == StoreType.Offer && !hasOffers) _tab = StoreType.Chip;

        var tiles = Enum.GetValues<StoreType>().Sum(tab => StoreShelves.OffersOn(tab).Count);
        offerButton.Content = Localization.Text(tiles > 1 ? "General/Offers" : "General/Offer");
        offerButton.IsEnabled = hasOffers;
        // A change here raises SelectionChanged and so calls SetStore, which returns because _tab
        // already holds this tab. Setting _tab any later would make Init call itself.
        Tabs.SelectedIndex = (int)_tab;

        var offers = StoreShelves.OffersOn(_tab);
        if (_tab == StoreType.Offer) ShowOffers(offers);
        else ShowProducts(offers, StoreShelves.ProductsOn(_tab));
    }

    protected override void OpenStore(StoreType tab) => SetStore(tab);

    [Opens(ViewerType.ChipStore)]
    static void OpenChips() => Viewers.ChipStore.Show(StoreType.Chip, "ShopClickLobby");

    static Store_Video VideoTile(double width, double height) => new() { Width = width, Height = height };

    void SetStore(StoreType tab)
    {
        if (tab == _tab || !Enum.IsDefined(tab)) return;
        _tab = tab;
        Init();
        Band.Offset = Row.Offset = default;
        Shelves.FadeIn(0.3).From(0);
        AnalyticsEvents.EventSend(tab == StoreType.Chip ? "ShopChipClick" : "ShopGoldClick");
    }

    void PurchaseSuccess(PurchaseSuccess result)
    {
        // The place is read before Init, which replaces the tiles. If no tile in Row bears the
        // product's id, as with an offer bought from Band, nothing flies.
        var bought = Row.Tiles.FirstOrDefault(tile => tile.Name == result.ProductId)?.WorldPosition;
        Init();
        if (bought is not { } place) return;

        Spray.WorldPosition = place;
        if (result.PurchaseInChip > 0) Spray.Show(CollectItemAnimate.Pref_Chips, Bar.ChipsBalance);
        if (result.PurchaseInGold > 0) Spray.Show(CollectItemAnimate.Pref_Golds, Bar.GoldBalance);
        // HoldBack runs at once and only its Dispose waits, so the hold lasts for LandingSeconds.
        this.After(LandingSeconds, Purse.HoldBack(this, result.PurchaseInChip, result.PurchaseInGold).Dispose);
    }

    void ShowOffers(List<OfferScheduleResult> offers)
    {
        Band.Show([]);
        Row.Show([VideoTile(320, OfferHeight), .. offers.Select(offer => OfferTile.For(offer, OfferWidth, OfferHeight))]);
    }

    /// <summary>The first offer takes what room the others leave.</summary>
    void ShowProducts(List<OfferScheduleResult> offers, List<Product> products)
    {
        // With three offers the first gets 1840 less two small tiles and two gaps, so 1040 less
        // the gaps, but not less than WideFrom. A single offer gets all 1840.
        var leadWidth = Math.Max(OfferTile.WideFrom, ShelfWidth - (offers.Count - 1) * (SmallOfferWidth + TileRow.Gap));
        Band.Show(offers.Count == 0 && _tab == StoreType.Gold
            ? [new GoldUses()]
            : [.. offers.Select((offer, place) => OfferTile.For(offer, place == 0 ? leadWidth : SmallOfferWidth, BandHeight))]);

        // The grade falls with the place: the first product gets 5, the second 4, and from the
        // sixth on it stays 0.
        var tiles = products.Select((product, place) => new ProductTile(product, Math.Max(0, ProductArt.TopGrade - place)));
        // The tile leads back by closing the store, so it is added only while a ThreeSevenMain is
        // among the opened popups.
        Control[] wayBack = Opened.Any(popup => popup is ThreeSevenMain) ? [new StoreThreeSevenItem()] : [];
        Row.Show([.. wayBack, VideoTile(ProductTile.Size.Width, ProductTile.Size.Height), .. tiles]);
    }
}
