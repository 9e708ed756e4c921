/*
 * Describes a gift; System.Text.Json by default reads Details as a JsonElement, not a typed
 * object.
 */
namespace Vell.Rules;

public sealed class ProductGift
{
    [JsonPropertyName("t")] public ProductGiftType GiftType { get; set; }
    [JsonPropertyName("v")] public long Value { get; set; }
    [JsonPropertyName("d")] public object? Details { get; set; }
}
