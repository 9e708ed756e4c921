/*
 * Gathers the ratio objects of the dealer games for JSON. Each starts as a new object, so a game
 * that the JSON omits keeps its own presets: blackjack then has full tables, while trio and
 * ultimate have empty ones.
 */
namespace Vell.Rules;

/// <summary>The pay tables of the dealer games. Each pays N to 1, from the lowest hand up.</summary>
public sealed class ModeConfig
{
    [JsonPropertyName("t")] public TrioRatios Trio { get; set; } = new();
    [JsonPropertyName("r")] public RidemRatios Ridem { get; set; } = new();
    [JsonPropertyName("u")] public UltimateRatios Ultimate { get; set; } = new();
    [JsonPropertyName("b")] public BlackJackRatios BlackJack { get; set; } = new();
    [JsonPropertyName("s")] public HoldemBonusRatios HoldemBonus { get; set; } = new();
    [JsonPropertyName("f")] public HighCardFlushRatios HighCardFlush { get; set; } = new();
    [JsonPropertyName("c")] public CasinoHoldemRatios CasinoHoldem { get; set; } = new();
    /// <summary>
    /// Key cs, as c is casino hold'em and ch Caribbean hold'em.
    /// </summary>
    [JsonPropertyName("cs")] public CaribbeanStudRatios CaribbeanStud { get; set; } = new();
    [JsonPropertyName("ch")] public CaribbeanHoldemRatios CaribbeanHoldem { get; set; } = new();
}
