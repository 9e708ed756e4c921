/*
 * Builds the store's tile for one offer and keeps its time running. For is the way in, as the
 * constructor is private: the constructor fills in name, picture and figure, then For sets the
 * size and picks one of three layouts. The figure depends on the kind of offer, and for a dynamic
 * one it may arrive later, once the products have been fetched. While the tile is shown it listens
 * to the offer ticks, and a press hands the offer to OfferDoors.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>A running offer in the store, as a tall card, a wide banner or a small one. A press opens it.</summary>
public sealed partial class OfferTile : Button
{
    public const double WideFrom = 1008;

    const double VeryWideFrom = 1400;
    /// <summary>
    /// PricedLottery is an index from zero into the tickets sorted by price, so 3 means the fourth
    /// cheapest.
    /// </summary>
    const int MultiSteps = 5, PricedLottery = 3;

    readonly OfferScheduleResult _offer;

    OfferTile(OfferScheduleResult offer)
    {
        InitializeComponent();
        _offer = offer;

        var look = OfferLook.Of(offer);
        Name = look.Id;
        Ground.Colour = look.Colour;
        Hoard.Lacquer = look.Colour;
        Title.Text = look.Name;
        Motto.Text = look.Motto;
        // Stays a blank when no amount is found, because ShowUpTo writes nothing for zero chips.
        Figure.Text = " ";
        Timer.Time = offer.TimeLeft > 0 ? Use.ToSpecialOfferLobbyTimeText(offer.TimeLeft) : null;
        Img.Sprite = offer.IsDynamic ? look.Emoji : ProductSprites.Of(offer.Type, null);

        if (offer.IsDynamic) ShowDynamic(offer.Model!);
        else if (offer.Type == ProductType.Multi) ShowMultiSteps();
        else if (offer.Type == ProductType.Lottery) ShowLotteryPrize();
        else ShowUpTo(MostIn(offer.Type));

        // The event is static and would keep the tile alive, so the subscription lasts only while
        // the tile is shown.
        this.WhileShown(() => VellEventHandler.OnSpecialOfferTimeTick += OnTick, () => VellEventHandler.OnSpecialOfferTimeTick -= OnTick);
    }

    protected override Type StyleKeyOverride => typeof(Button);

    /// <summary>
    /// The width is tested first: 1200 by 452 becomes a banner, 400 by 200 a small tile and 300 by
    /// 452 a tall card. The face must have its size before LayWide, which divides by its width.
    /// </summary>
    public static OfferTile For(OfferScheduleResult offer, double width, double height)
    {
        var tile = new OfferTile(offer);
        tile.Face.Width = width;
        tile.Face.Height = height;
        if (width >= WideFrom) tile.LayWide();
        else if (height < width) tile.LaySmall();
        else tile.Art.Margin = new(0, 56, 0, 0);
        return tile;
    }

    protected override void OnClick()
    {
        base.OnClick();
        if (_offer.IsDynamic) AnalyticsEvents.EventSend("DinamicOfferShopClick");
        OfferDoors.Open(_offer, isUserCall: true);
    }

    /// <summary>The most chips that one of its products gives.</summary>
    static long? BestOf(DynamicOfferResponse content) => Enumerable.Range(0, content.Products.Count)
        .Select(index => OfferGoods.At(content, index))
        .Where(goods => goods?.Product.Type != ProductType.Subscription)
        .Max(goods => goods?.Chips.FinalValue);

    /// <summary>
    /// Looks only at loaded products. With none of this type the result is 0, which leaves the
    /// figure blank.
    /// </summary>
    static long MostIn(ProductType type) => type switch
    {
        ProductType.Slot => SpecialMiniSlot.WinUpTo,
        ProductType.TrioWheel => SpecialTrioWheel.WinUpTo,
        _ => (Values.Products ?? []).Where(product => product.Type == type).Select(product => product.GetValues(isVl: true).FinalValue).DefaultIfEmpty().Max(),
    };

    void ShowUpTo(long chips)
    {
        if (chips > 0) Figure.Text = Localization.Text("Offers/UpTo", ("chips", Markup.Isolated(chips.ToShortDollars())));
    }

    void LayWide()
    {
        // The light is a share of the width, so this keeps it 230 from the left edge: about 0.23
        // at a width of 1008 and 0.16 at 1400.
        Ground.Light = new(230 / Face.Width, 0.5);
        Art.HorizontalAlignment = HorizontalAlignment.Left;
        Art.Margin = new(32, -20, 0, -20);
        Words.Margin = new(440, 0, 40, 6);
        Title.Margin = new(0, 0, 230, 0);
        Title.TextAlignment = Motto.TextAlignment = Figure.TextAlignment = TextAlignment.Left;
        Look.HorizontalAlignment = HorizontalAlignment.Left;
        Look.Margin = new(0, 10, 0, 0);
        Words.VerticalAlignment = VerticalAlignment.Center;
        Motto.MaxLines = 1;
        if (Face.Width < VeryWideFrom) return;

        // With the room of a whole shelf the key stands at the far end, below the time.
        Words.Children.Remove(Look);
        // A control can have only one parent, so it has to leave Words before it is added here.
        Face.Children.Add(Look);
        Look.Classes.Add("big");
        Look.Width = 340;
        Look.Margin = new(64, 88, 64, 0);
        Look.HorizontalAlignment = HorizontalAlignment.Right;
        Timer.Margin = new(64, 56);
        Timer.Width = Look.Width;
        Figure.FontSize = 92;
        Figure.LineHeight = 130;
    }

    void LaySmall()
    {
        // The key can go because the whole tile is itself the button.
        Hoard.IsVisible = Motto.IsVisible = Look.IsVisible = false;
        Ground.Light = new(0.3, 0.3);
        Img.Position = new(-90, 76);
        Img.Scale = 0.85;
        Pile.Position = new(30, 46);
        Pile.Scale = 0.8;
        Art.Margin = new(0, 0, 0, -40);
        Words.Margin = new(24, 12);
        Words.Spacing = 0;
        Title.FontSize = 34;
        Title.LineHeight = 50;
        Figure.FontSize = 40;
        Figure.LineHeight = 58;
    }

    /// <summary>Asking for the content now also lets the offer open at once.</summary>
    void ShowDynamic(DynamicOfferBonusResponse model)
    {
        Use.Download(Img, model.StoreImage);
        if (model.IsCollectable) Look.Content = Localization.Text("General/Collect");

        var cache = ResponseCache.Of(_offer.OfferId);
        // A cached response fills the figure at once. Otherwise Keep gets the answer, and the
        // request is tied to this tile's life.
        if (cache.Response is not null) ShowBest(cache.Response);
        else Api.Products.GetDynamicSpecialOfferProducts(_offer.OfferId, _offer.ScheduleId, Keep).CancelWith(this);

        void Keep(DynamicOfferResponse content)
        {
            // An empty answer is neither shown nor cached. If another request has filled the cache
            // meanwhile, that response wins over this one.
            if (content.Products.Count > 0) ShowBest(cache.Response ??= content);
        }

        void ShowBest(DynamicOfferResponse content)
        {
            Figure.Text = Localization.Text("Offers/EveryDay");
            // Replaces the text set just above only if some product gives chips. BestOf yields
            // null when there are no products or only subscriptions, and the general text then
            // stays.
            ShowUpTo(BestOf(content) ?? 0);
        }
    }

    void ShowMultiSteps()
    {
        // The count starts over after five purchases: 7 % 5 = 2 gives two ticks and three open
        // circles, while 5 gives none ticked.
        var current = Values.BonusState.PurchaseMultiSpecial % MultiSteps;
        Figure.Text = string.Concat(Enumerable.Range(0, MultiSteps).Select(step => step < current ? "✅" : "⚪"));
        Figure.FontSize = 44;
    }

    void ShowLotteryPrize()
    {
        var tickets = (Values.Products ?? []).Where(product => product.Type == ProductType.Lottery).OrderBy(product => product.Price);
        if (tickets.ElementAtOrDefault(PricedLottery) is not { } ticket) return;

        var (vip, league) = Values.MyInfo.Benefit();
        // The shares of VIP and league are added to one, not multiplied with each other. With 0.5
        // and 0.25, a jackpot of 1,000,000 and a ticket value of 200,000 the prize is 1.75 *
        // 1,200,000 = 2,100,000.
        var prize = (vip.Purchase + 1 + league.Purchase) * (Values.BonusState.SpecialLotteryPacket.Jackpot + ticket.GetValue());
        ShowUpTo((long)prize);
    }

    void OnTick(ProductType type, string time, string offerId, string scheduleId, bool ended)
    {
        // Dynamic offers are told apart by both ids, since the type alone would not separate two
        // of them. Other offers go by their type.
        if (_offer.IsDynamic ? offerId != _offer.OfferId || scheduleId != _offer.ScheduleId : type != _offer.Type) return;
        Timer.Time = Use.ToSpecialOfferLobbyTimeText(_offer.TimeLeft);
        IsVisible = !ended;
    }
}
