/*
 * Shows one product as a tile whose richness follows from the grade that the caller passes. The
 * constructor sets look and price, ShowContents gathers all that the pack gives, and AddRibbon
 * lays the configured ribbons over it. The contents are gathered once, so the extras on the tile
 * and the benefits window draw on the same object.
 */
namespace Vell.Client;

/// <summary>A pack of chips or gold in the store, with its extras and its price.</summary>
public sealed partial class ProductTile : UserControl
{
    const double ExtraSide = 38, RibbonSide = 100;

    public static readonly Size Size = new(249, 452);

    static readonly string[] SnowList = ["❄️", "⛄", "🎄"];

    /// <param name="grade">How rich it looks, up to <see cref="ProductArt.TopGrade"/>.</param>
    public ProductTile(Product product, int grade)
    {
        InitializeComponent();
        Name = product.Id;
        Width = Size.Width;
        Height = Size.Height;
        Ground.Colour = ProductArt.ColourOf(grade);
        Ground.HasRays = grade > 2;
        Ground.IsBest = grade == ProductArt.TopGrade;
        Art.Show(product, grade);

        Buy.product = product;
        Buy.Classes.Add(Ground.IsBest ? "gold" : "go");
        priceText1.Text = product.LocalizedPriceText;
        // The crossed-out worth appears only on chip packs with a discount, although its text is
        // set for gold too.
        discountPriceText.IsVisible = product.Type == ProductType.Chip && product.IsDiscounted();
        discountPriceText.Text = $"<s>{OfferGoods.WorthOf(product)}</s>";
        ShowContents(product);

        foreach (var ribbon in product.Ribbon.Where(ribbon => ribbon.Name.Length > 0)) AddRibbon(ribbon);
        SnowImage.IsVisible = Values.Config.NoelConcept;
        if (SnowImage.IsVisible) SnowImage.Of = SnowList[Random.Shared.Next(SnowList.Length)];
    }

    void ShowContents(Product product)
    {
        // Starts from the side products; the points and the main chips or gold are then written
        // into the same object, which the click handler keeps.
        var contents = Use.GetSideProducts(product.Id, isSegment: true);
        contents.VipPoint = product.VipPoint;
        contents.EventPoint = Use.GetEventPoints(product.Id);
        if (product.Type == ProductType.Gold) contents.Gold = (int)product.Value;
        else contents.Chip = product.GetValues(isVl: true).FinalValue;

        Amount.Text = product.Type == ProductType.Gold ? product.Value.ToChipKMB("#.##") : contents.Chip.ToShortDollars("#.##");
        Benefits.Click += (_, _) => Viewers.PacketBenefits.Show(contents);

        var turns = contents.ChipBox > 0 ? Benefit.ChipBox(contents.ChipBox) : null;
        var points = contents.EventPoint > 0 ? Benefit.EventPoints(contents.EventPoint) : null;
        // Extras that came out as null are dropped here, so the count below covers only real ones.
        // A single extra gets a full row, several get small views.
        var extras = new[] { Benefit.VipPoints(contents.VipPoint), turns, points, Benefit.AlbumPack(contents.AlbumPack) }.OfType<Benefit>().ToList();
        foreach (var extra in extras) Extras.Add(extras.Count == 1 ? BenefitView.Row(extra, 32) : BenefitView.Small(extra, ExtraSide));
    }

    void AddRibbon(StoreRibbon ribbon)
    {
        var picture = Trim.Add(new SpriteView { Name = "ribbonChip", Width = RibbonSide, Height = RibbonSide });
        // Needs at least two numbers, both above zero; otherwise the ribbon keeps its square of
        // 100. The position below may also be zero or negative.
        if (ribbon.Size is [> 0 and var width, > 0 and var height, ..]) (picture.Width, picture.Height) = (width, height);
        if (ribbon.Position is [var x, var y, ..]) picture.Position = new(x, y);

        if (ribbon.Name.StartsWith("http", StringComparison.Ordinal)) Use.Download(picture, ribbon.Name);
        else picture.Source = Find(whenLoaded: () => picture.Source = Find());

        // The first call passes a callback that asks again once the sprite has loaded. That second
        // call passes none, so the lookup cannot repeat itself endlessly.
        IImage? Find(Action? whenLoaded = null) => AManager.GetAddressableSprite(ribbon.Name, completedCallback: whenLoaded);
    }
}
