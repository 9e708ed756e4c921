/*
 * Gives one seat's part in the showdown of a pot, as an entry of WinnersInfo.
 */
namespace Vell.Rules;

public sealed class Winner
{
    [JsonPropertyName("s")] public int SitNo { get; set; }
    [JsonPropertyName("w")] public long ChipWon { get; set; }
    /// <summary>
    /// Sent as "a", because "c" holds the cards here; DefaultWinnerInfo sends the seat's chips as
    /// "c".
    /// </summary>
    [JsonPropertyName("a")] public long SitChip { get; set; }
    [JsonPropertyName("h")] public string Hand { get; set; } = "";
    [JsonPropertyName("i")] public int HandId { get; set; }
    [JsonPropertyName("c")] public string Cards { get; set; } = "";
    [JsonPropertyName("p")] public long Profit { get; set; }
}
