/*
 * Ties the id of one gift request to the earnings that belong to it.
 */
namespace Vell.Rules;

public sealed class AcceptGift
{
    [JsonPropertyName("i")] public string RequestId { get; set; } = "";
    [JsonPropertyName("e")] public Earnings Earnings { get; set; } = new();
}
