namespace Vell.Rules;

/// <summary>Something the store sells.</summary>
public sealed class Product
{
    [JsonPropertyName("i")] public string Id { get; set; } = "";
    [JsonPropertyName("t")] public ProductType Type { get; set; }

    /// <summary>In US dollars.</summary>
    [JsonPropertyName("p")] public double Price { get; set; }

    /// <summary>The amount of a gold product. Chips follow from the price: see <see cref="GetValue"/>.</summary>
    [JsonPropertyName("c")] public long Value { get; set; }

    [JsonPropertyName("e")] public bool Enable { get; set; }
    [JsonPropertyName("s")] public List<StoreRibbon> Ribbon { get; set; } = [];

    public string LocalizedPriceText { get; set; } = "";
    public decimal LocalizedPrice { get; set; }
    public string CurrencyCode { get; set; } = "";
    public string isoCurrencyCode { get; set; } = "";

    public int VipPoint => (int)Math.Round(Price) * 100;

    public bool IsDiscounted() => Id.Contains("_d");

    /// <summary>The chips that the price buys, a little more a dollar the higher it is.</summary>
    public long GetValue(ProductConfig config)
    {
        var dollars = (int)MathF.Round((float)Price);
        var chips = config.BaseValue * dollars;
        return chips + (long)(config.Ratio * (chips * (dollars + 1)));
    }

    /// <summary>The chips with the extras of the buyer's VIP level and league, where these count, and of an offer's multiplier.</summary>
    public ProductValues GetValues(ProductConfig config, (VipConfig Vip, LeagueInfo League)? benefit, double multiplier) =>
        new(GetValue(config), benefit?.League.Purchase ?? 0, benefit?.Vip.Purchase ?? 0, multiplier);
}
