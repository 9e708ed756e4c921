/*
 * Fills the labels, icons and buttons of a built OfferTree by position: entry n of a product list
 * belongs to place n. Bind keeps the content and picks one of two ways. With a slider,
 * OnSliderChange puts the chosen product into place 0, at first and again on each move; without
 * one, AssingTextData walks all places. Both ways end in ShowProduct and ShowSideProducts. The
 * tree must be built before the constructor runs, since the slider is subscribed to there.
 */
namespace Vell.Client;

/// <summary>Writes an offer's products into its tree: all side by side, or the one that the tree's slider chooses.</summary>
sealed class ProductBinding
{
    readonly OfferTree _tree;
    readonly OfferScheduleResult _offer;
    readonly List<Control> _albumWidgets = [];
    DynamicOfferResponse _content = new();

    public ProductBinding(OfferTree tree, OfferScheduleResult offer, int? sliderIndex)
    {
        _tree = tree;
        _offer = offer;
        SliderIndex = sliderIndex;
        tree.Slider?.Moved += () => OnSliderChange((int)tree.Slider.Step);
    }

    /// <summary>The product that the player has chosen; it outlasts a rebuild.</summary>
    public int? SliderIndex { get; private set; }

    public void Bind(DynamicOfferResponse content)
    {
        _content = content;
        if (_tree.Slider is { } slider) SetSliderData(slider);
        else AssingTextData();
    }

    static string ChipText(OfferElement label, long chips) => label.NameEndsWith("kmb") ? chips.ToShortDollars() : chips.ToDollars();

    static string VipText(OfferElement label, long points) =>
        label.NameEndsWith("l") ? $"+ {Benefit.VipPoints(points).Line}" : points.ToGrouped();

    static string GoldText(OfferElement label, long gold) =>
        gold < 1 ? "" : label.NameEndsWith("w") ? gold.ToGrouped() : Benefit.Gold(gold).Line;

    /// <summary>
    /// An index past the end is passed over and text is not called, so a tree may leave out labels
    /// that it does not want.
    /// </summary>
    static void Write(List<OfferElement> labels, int index, Func<OfferElement, string> text)
    {
        if (labels.ElementAtOrDefault(index) is { } label) label.Write(text(label));
    }

    void SetSliderData(StepSlider slider)
    {
        // Starts at the first product that costs more than a fifth of the spending: with spending
        // 100 and prices 10, 20 and 30 it is index 2, as 20 * 5 is not above 100. If none does, -1
        // becomes 0, and an earlier choice goes before both.
        var fitting = _content.Products.FindIndex(product => product.Price * 5 > Values.MyInfo.Spending);
        slider.Reset(_content.Products.Count - 1, SliderIndex ?? Math.Max(0, fitting));
        // Called directly, so that new content is shown even if the reset raises no Moved.
        OnSliderChange((int)slider.Step);
    }

    void OnSliderChange(int index)
    {
        SliderIndex = index;
        var goods = OfferGoods.At(_content, index);
        ShowProduct(0, goods);
        ShowSideProducts(goods?.Listed.SideProducts.FindAll(side => side.Type != SideProductType.Gold) ?? [], mayShowStars: false);
    }

    void AssingTextData()
    {
        List<SideProductResponse> sideProducts = [];
        // Goes by the number of chip labels, not of products, so that places beyond the last
        // product are cleared too.
        for (var place = 0; place < _tree.Chips.Count; place++)
        {
            var goods = OfferGoods.At(_content, place);
            ShowProduct(place, goods);
            foreach (var side in goods?.Listed.SideProducts ?? [])
            {
                // Gold without a label at its place falls to the second test, like the other
                // types.
                if (side.Type == SideProductType.Gold && place < _tree.Gold.Count)
                    Write(_tree.Gold, place, label => GoldText(label, Use.Cast<long>(side.Model)));
                else if (side.Type is not (SideProductType.Multiplier or SideProductType.VipPoint) and < SideProductType.Chip)
                    sideProducts.Add(side);
            }
        }

        ShowStates();
        ShowSideProducts(sideProducts, mayShowStars: true);
    }

    /// <summary>A place without a product stays empty, and its key is off.</summary>
    void ShowProduct(int place, OfferGoods? goods)
    {
        Write(_tree.Chips, place, label => goods is null ? "" : ChipText(label, goods.Chips.FinalValue));
        Write(_tree.Discounts, place, label => goods is null ? "" : ChipText(label, goods.Chips.BaseValue));
        Write(_tree.VipPoints, place, label => goods is null ? "" : VipText(label, goods.VipPoints));
        Write(_tree.ExtraChips, place, _ => goods?.BonusText ?? "");
        Write(_tree.Prices, place, _ => goods?.Product.LocalizedPriceText ?? "-");

        if (_tree.BuyButtons.ElementAtOrDefault(place) is not { } buy) return;
        buy.BuyButton!.Sell(goods?.Product, _offer);
        buy.IsEnabled = goods is { Listed.IsLocked: false };
    }

    void ShowStates()
    {
        foreach (var element in _tree.On.Concat(_tree.Off).Concat(_tree.Purchased)) element.IsVisible = false;

        // Purchased marks the places before the first open product: for locked, open, locked it is
        // place 0 alone, while Off shows at 0 and 2. With nothing open the index is -1, and no
        // place counts as purchased.
        var firstOpen = _content.Products.FindIndex(product => !product.IsLocked);
        foreach (var (place, (on, product)) in _tree.On.Zip(_content.Products).Index())
        {
            on.IsVisible = !product.IsLocked;
            _tree.Off.ElementAtOrDefault(place)?.IsVisible = product.IsLocked;
            _tree.Purchased.ElementAtOrDefault(place)?.IsVisible = place < firstOpen;
        }
    }

    void ShowSideProducts(List<SideProductResponse> sideProducts, bool mayShowStars)
    {
        _albumWidgets.ForEach(widget => widget.Destroy());
        _albumWidgets.Clear();
        foreach (var stars in _tree.AlbumStars) Use.ParentSetActive(stars, false);

        // Three counters run apart: position counts side products, album counts packs, and text
        // counts the text labels used. A pack shown as a widget takes no text, so gold right after
        // a first such pack still gets text 0.
        var text = 0;
        var album = 0;
        foreach (var (position, side) in sideProducts.Index())
        {
            switch (side.Type)
            {
                case SideProductType.AlbumPack:
                    var pack = Use.Cast<AlbumPackItem>(side.Model);
                    if (!mayShowStars || _tree.AlbumStars.Count == 0) ShowPack(album, pack);
                    else if (Use.ReturnPackModel(pack) is { } model) ShowStars(model, album, position, text++);
                    album++;
                    break;

                case SideProductType.Gold:
                    Write(_tree.SideTexts, text++, _ => Use.Cast<long>(side.Model).ToGrouped());
                    break;

                // Here the icon goes by the text counter, not by position; without an icon at that
                // index the booster is skipped and takes no text.
                case SideProductType.Boost when text < _tree.SideIcons.Count && Use.Cast<Booster>(side.Model) is { } booster:
                    _tree.SideIcons[text].Image!.Sprite = Benefit.IconOf(booster);
                    Write(_tree.SideTexts, text++, _ => Benefit.TimeOf(booster));
                    break;

                case SideProductType.ChipBox:
                    Write(_tree.SideTexts, text++, _ => Localization.Text("Offers/Turns", ("turns", Use.Cast<long>(side.Model).ToGrouped())));
                    break;
            }
        }
    }

    void ShowPack(int album, AlbumPackItem? pack)
    {
        if (_tree.AlbumSlots.ElementAtOrDefault(album) is not { } slot) return;
        var widget = slot.Fill(new SideAlbumPack());
        widget.Set(pack);
        _albumWidgets.Add(widget);
    }

    void ShowStars(PackModel pack, int album, int icon, int text)
    {
        Write(_tree.SideTexts, text, _ => $"{pack.Total}");
        Write(_tree.AlbumMinimums, album, _ => Localization.Text("General/SideProduct/MinOf", ("AlbumPackMin", pack.MaxStarCount)));
        Use.ToSideProductIcon(_tree.SideIcons.ElementAtOrDefault(icon)?.Image, pack.MaxCardType);
        if (_tree.AlbumStars.ElementAtOrDefault(album) is not { } stars) return;

        // The clamp keeps the count valid for the string constructor, which throws on a negative
        // one; 7 gives five stars.
        stars.Write(new string('⭐', Math.Clamp(pack.MaxCardStar, 0, 5)));
        Use.ParentSetActive(stars, true);
    }
}
