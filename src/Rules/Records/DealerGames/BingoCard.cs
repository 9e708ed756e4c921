/*
 * Carries the card's state, contents and prizes under short JSON keys. A new object starts at
 * WaitPurchase, the state with value 0, and has no cards.
 */
namespace Vell.Rules;

/// <summary>The player's card in table bingo.</summary>
public sealed class BingoCard
{
    [JsonPropertyName("s")] public BingoCardState State { get; set; }
    [JsonPropertyName("c")] public string[] Cards { get; set; } = [];

    /// <summary>Hands left.</summary>
    [JsonPropertyName("l")] public int Life { get; set; }

    [JsonPropertyName("p")] public long Prize { get; set; }
    [JsonPropertyName("b")] public long CardPrize { get; set; }
}
