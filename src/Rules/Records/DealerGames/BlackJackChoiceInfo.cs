/*
 * Reports one decision at a blackjack seat: the hand it concerns, the action, any extra stake and
 * the chip amounts that go with it.
 */
namespace Vell.Rules;

public sealed class BlackJackChoiceInfo
{
    [JsonPropertyName("s")] public int SitNo { get; set; }
    /// <summary>
    /// As in BlackJackCard, 1 is the second hand after a split.
    /// </summary>
    [JsonPropertyName("h")] public int Hand { get; set; }
    [JsonPropertyName("c")] public ActionType Choice { get; set; }
    [JsonPropertyName("sc")] public long SitInChip { get; set; }
    [JsonPropertyName("ca")] public long ChipAmount { get; set; }

    /// <summary>The extra stake of a double or a split.</summary>
    [JsonPropertyName("b")] public long Bet { get; set; }

    [JsonPropertyName("f")] public bool IsFree { get; set; }
}
