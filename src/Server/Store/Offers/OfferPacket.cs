namespace Vell.Server;

/// <summary>One product of an offer. Without a price it is free, and only its extras.</summary>
/// <param name="Multiplier">The share of chips on top of what the price buys.</param>
sealed record OfferPacket(int Dollars, double Multiplier = 0)
{
    public Reward Extras { get; init; } = new();

    /// <summary>What is to be had inside the offer later on.</summary>
    public Reward Inside { get; init; } = new();

    /// <summary>Set by its offer.</summary>
    public Product Product { get; init; } = new();

    public static OfferPacket Free(Reward gift) => new(0) { Extras = gift };

    public List<SideProductResponse> SideProducts()
    {
        var all = Listed(Extras, SideProductProcessType.BuyPurchase).Concat(Listed(Inside, SideProductProcessType.OfferIn)).ToList();
        if (Multiplier > 0) all.Insert(0, new() { Type = SideProductType.Multiplier, Model = Multiplier });
        return all;
    }

    static IEnumerable<SideProductResponse> Listed(Reward reward, SideProductProcessType when) =>
        reward.ToSideProducts("").OrderBy(side => side.Type)
            .Select(side => new SideProductResponse { Type = side.Type, ProcessType = when, Model = side.Model });
}
