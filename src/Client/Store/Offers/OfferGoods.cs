namespace Vell.Client;

/// <summary>A product of an offer together with the store's product of its id, and what the two come to for this player.</summary>
public sealed record OfferGoods(DynamicProduct Listed, Product Product, bool IsVipAndLeague)
{
    public double Multiplier => Use.Cast<double>(ModelOf(SideProductType.Multiplier));

    public ProductValues Chips => Product.GetValues(IsVipAndLeague, Multiplier);

    /// <summary>The chips without the offer's multiplier.</summary>
    public long PlainChips => Product.GetValues(IsVipAndLeague).FinalValue;

    public long VipPoints => Product.VipPoint + Use.Cast<long>(ModelOf(SideProductType.VipPoint));

    public string BonusText => Use.ToPercentText(Multiplier);

    /// <summary>None for a place beyond the offer's products, and for a product that the store does not have.</summary>
    public static OfferGoods? At(DynamicOfferResponse content, int index) =>
        content.Products.ElementAtOrDefault(index) is { } listed && Use.FindProduct(listed.Id) is { } product
            ? new(listed, product, content.IsVipAndLeagueMultiplier)
            : null;

    /// <summary>What a product would cost without its discount.</summary>
    public static string WorthOf(Product product) => $"{product.CurrencyCode} {((long)Math.Round(product.LocalizedPrice * 2)).ToGrouped()}";

    /// <summary>All that comes besides the chips, with the VIP points in one sum.</summary>
    /// <param name="eventId">Whose points come along.</param>
    public IEnumerable<Benefit> Extras(string? eventId) => Listed.SideProducts.Where(side => side.Type != SideProductType.VipPoint)
        .Select(side => Benefit.Of(side.Type, side.Model, eventId)).OfType<Benefit>()
        .OrderBy(benefit => benefit.Pack is not null).Prepend(Benefit.VipPoints(VipPoints));

    public long EventPoints => ModelOf(SideProductType.Event) is { } points ? Use.Cast<long>(points) : 0;

    object? ModelOf(SideProductType type) => Listed.SideProducts.FindLast(side => side.Type == type)?.Model;
}
