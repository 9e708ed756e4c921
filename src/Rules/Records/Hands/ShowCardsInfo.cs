/*
 * Shows one seat's cards with the id of their hand type.
 */
namespace Vell.Rules;

public sealed class ShowCardsInfo
{
    [JsonPropertyName("s")] public int SitNo { get; set; }
    [JsonPropertyName("h")] public int HandTypeId { get; set; }
    [JsonPropertyName("c")] public string[] Cards { get; set; } = [];
}
