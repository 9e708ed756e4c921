namespace Vell.Rules;

public sealed class ProductConfig
{
    [JsonPropertyName("d")] public ProductDiscountType DiscountType { get; set; }
    [JsonPropertyName("e")] public long ExpireTime { get; set; }
    [JsonPropertyName("x")] public double Extra { get; set; }
    [JsonPropertyName("t")] public ProductType[] ProductTypes { get; set; } = [];

    /// <summary>Chips for each whole unit of a price.</summary>
    [JsonPropertyName("b")] public long BaseValue { get; set; } = 350_000_000;

    /// <summary>How much more generous a product gets with its price.</summary>
    [JsonPropertyName("r")] public double Ratio { get; set; } = 0.0005;
}
