/*
 * Fills a popup with one row for each benefit of a product. Show clears the old rows, adds those
 * that Fixed reads from the granted model, then passes each extra row to AddExtra, and opens.
 * RowsOf prepares such extra rows from an offer's side products, with a Separator row ahead of
 * each group. The key of a row decides how AddExtra reads its model, so the two methods must agree
 * on its layout.
 */
namespace Vell.Client;

/// <summary>Lists all that a product grants.</summary>
public sealed partial class PacketBenefits : PopupView
{
    /// <summary>The key of a row that heads a group; its value tells whether the group comes with the purchase itself.</summary>
    public const int Separator = 10;

    public PacketBenefits() => InitializeComponent();

    /// <summary>The rows for an offer's side products: first what comes at once, then what is won inside the offer.</summary>
    public static List<(int Key, object?[] Model)> RowsOf(IEnumerable<SideProductResponse> sideProducts, long chips)
    {
        List<(int, object?[])> rows = [];
        foreach (var group in sideProducts.GroupBy(side => side.ProcessType).OrderBy(group => group.Key))
        {
            rows.Add((Separator, [group.Key == SideProductProcessType.BuyPurchase]));
            // A chip box carries the chips as a second value, which AddExtra reads back at index
            // 1.
            foreach (var side in group) rows.Add(((int)side.Type, side.Type == SideProductType.ChipBox ? [side.Model, chips] : [side.Model]));
        }

        return rows;
    }

    /// <param name="extraRows">Each under the number of its <see cref="SideProductType"/>, or <see cref="Separator"/>.</param>
    public void Show(SideProductModel? granted, long winUpTo = 0, IEnumerable<(int Key, object?[] Model)>? extraRows = null,
        bool isChipBlast = false, OfferScheduleResult? offer = null)
    {
        // Without a granted model the popup closes, even when extra rows were passed.
        if (granted is null)
        {
            Close();
            return;
        }

        Rows.DestroyChildren();
        foreach (var benefit in Fixed(granted, winUpTo, isChipBlast)) AddRow(benefit);
        foreach (var (key, model) in extraRows ?? []) AddExtra(key, model, offer);
        Open();
    }

    static IEnumerable<Benefit?> Fixed(SideProductModel granted, long winUpTo, bool isChipBlast)
    {
        if (winUpTo > 0) yield return Benefit.WinUpTo(winUpTo, isChipBlast);
        if (granted.Chip > 0) yield return Benefit.Chips(granted.Chip);
        if (granted.Gold > 0) yield return Benefit.Gold(granted.Gold);
        if (granted.VipPoint > 0) yield return Benefit.VipPoints(granted.VipPoint);
        if (granted.ChipBox > 0) yield return Benefit.ChipBox(granted.ChipBox, granted.Chip);
        if (granted.FreeSpin > 0) yield return Benefit.FreeSpins(granted.FreeSpin);
        if (granted.EventPoint > 0) yield return Benefit.EventPoints(granted.EventPoint);
        foreach (var booster in granted.Boost) yield return Benefit.Boost(booster);
        // Can be null, like any item here; AddRow then adds nothing.
        yield return Benefit.AlbumPack(granted.AlbumPack);
    }

    void AddExtra(int key, object?[] model, OfferScheduleResult? offer)
    {
        var first = model.FirstOrDefault();
        var type = (SideProductType)key;
        // Tested before any type, so a SideProductType numbered 10 would turn into a heading.
        if (key == Separator) AddHeading(isBuyIn: Use.Cast<bool>(first));
        else if (type == SideProductType.ChipBox) AddRow(Benefit.ChipBox(Use.Cast<long>(first), Use.Cast<long?>(model.ElementAtOrDefault(1))));
        else if (type != SideProductType.Event) AddRow(Benefit.Of(type, first));
        else if (offer is not null) AddRow(Benefit.Of(type, first, offer.EventId, DynamicOffer.ReturnCacheItem(offer.OfferId).EventIcon));
    }

    /// <summary>
    /// The purchase heading goes to the very top, because the fixed rows are already in place and
    /// belong under it as well: fixed rows A and B with an extra row C become heading, A, B, C.
    /// This holds only while the purchase group comes first among the extra rows.
    /// </summary>
    void AddHeading(bool isBuyIn) => Rows.Children.Insert(isBuyIn ? 0 : Rows.Children.Count, new LocalizedText
    {
        Classes = { "caption", "centred" },
        Casing = Style.ToUpper,
        TranslationName = isBuyIn ? "PacketBenefits/Buyin" : "PacketBenefits/Offerin",
    });

    void AddRow(Benefit? benefit)
    {
        if (benefit is not null) Rows.Add(BenefitView.Row(benefit));
    }
}
