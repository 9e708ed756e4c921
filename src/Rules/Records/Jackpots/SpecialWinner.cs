/*
 * Describes one remarkable win: the player, the game, the cards, the amount and flags for the kind
 * of win. As a record it compares by value, so two entries with equal properties are equal. The
 * properties stay settable and feed the hash code, so an entry must not be changed while it sits
 * in a hash set or serves as a dictionary key.
 */
namespace Vell.Rules;

/// <summary>An entry of the lists of remarkable wins.</summary>
public sealed record SpecialWinner
{
    [JsonPropertyName("id")] public string Id { get; set; } = "";
    [JsonPropertyName("g")] public string GameId { get; set; } = "";
    [JsonPropertyName("i")] public string UserId { get; set; } = "";
    [JsonPropertyName("m")] public PokerMode Mode { get; set; }
    [JsonPropertyName("b")] public long MinBuy { get; set; }

    /// <summary>Separated by spaces.</summary>
    [JsonPropertyName("c")] public string Cards { get; set; } = "";

    [JsonPropertyName("im")] public bool IsTrioMini { get; set; }
    [JsonPropertyName("is")] public bool IsStraightFlush { get; set; }
    [JsonPropertyName("ij")] public bool IsJackpot { get; set; }
    [JsonPropertyName("h")] public int HandId { get; set; }
    [JsonPropertyName("w")] public long WinAmount { get; set; }
    [JsonPropertyName("t")] public long Time { get; set; }
    [JsonPropertyName("n")] public string UserName { get; set; } = "";
    [JsonPropertyName("f")] public string Flag { get; set; } = "";
    [JsonPropertyName("p")] public string PictureUrl { get; set; } = "";
    [JsonPropertyName("l")] public int Level { get; set; }
}
