/*
 * Gathers the grants and new balances of one purchase, whatever was bought, so most members stay
 * at 0, null or empty for a given product. ProductType tells what to expect in O, which is
 * declared as a plain object and therefore arrives as a JsonElement unless a converter is
 * registered. The short keys must stay unique within the class, since the serializer throws when
 * two members share one.
 */
namespace Vell.Rules;

/// <summary>What a purchase granted, and the player's balances afterwards.</summary>
public sealed class PurchaseSuccess
{
    [JsonPropertyName("pt")] public ProductType ProductType { get; set; }
    [JsonPropertyName("u")] public string UserId { get; set; } = "";
    [JsonPropertyName("c")] public long PurchaseInChip { get; set; }
    [JsonPropertyName("g")] public long PurchaseInGold { get; set; }
    /// <summary>
    /// A balance after the purchase, whereas PurchaseInChip is the amount that this purchase
    /// brought; do not add the two.
    /// </summary>
    [JsonPropertyName("t")] public long TotalChip { get; set; }
    [JsonPropertyName("tg")] public long TotalGold { get; set; }
    [JsonPropertyName("i")] public string ProductId { get; set; } = "";
    [JsonPropertyName("l")] public int VipLevel { get; set; }
    [JsonPropertyName("p")] public long VipPoints { get; set; }
    [JsonPropertyName("e")] public long EarningVipPoint { get; set; }
    [JsonPropertyName("pl")] public List<Product> Products { get; set; } = [];

    /// <summary>The new state of the wheel, slot, lottery or rush pass that was bought.</summary>
    [JsonPropertyName("o")] public object? O { get; set; }

    /// <summary>
    /// This amount and the VIP and league ones are carried separately; nothing here sums them or
    /// compares them with PurchaseInChip.
    /// </summary>
    [JsonPropertyName("pv")] public long PacketValue { get; set; }
    [JsonPropertyName("vv")] public long VipValue { get; set; }
    [JsonPropertyName("lv")] public long LeagueValue { get; set; }
    [JsonPropertyName("lmp")] public string? LastMultiPurchase { get; set; }
    [JsonPropertyName("a")] public AlbumUser? Album { get; set; }
    [JsonPropertyName("ap")] public AlbumPackItem? AlbumPack { get; set; }
    /// <summary>
    /// Starts as an empty list, so it can be looped over without a null test, unlike Album and
    /// AlbumPack.
    /// </summary>
    [JsonPropertyName("b")] public List<Booster> Booster { get; set; } = [];

    /// <summary>Turns of the chip box.</summary>
    [JsonPropertyName("th")] public int Turn { get; set; }

    [JsonPropertyName("it")] public bool IsTest { get; set; }
    [JsonPropertyName("ep")] public long EventPoint { get; set; }
    [JsonPropertyName("ei")] public string? EventId { get; set; }
    [JsonPropertyName("cb")] public ChipBox? ChipBox { get; set; }
    /// <summary>
    /// The three offer members are null when the response names no offer.
    /// </summary>
    [JsonPropertyName("oi")] public string? OfferId { get; set; }
    [JsonPropertyName("on")] public string? OfferName { get; set; }
    [JsonPropertyName("os")] public string? OfferScheduleId { get; set; }
}
