/*
 * Holds the player, hand and point fields shared by a race entry and a winner entry.
 * GlobalJackPotWinnerResponse derives from it and its keys land in the same JSON object, so a key
 * added here must differ from jt and jl, or serialization throws.
 */
namespace Vell.Rules;

/// <summary>A player in the race for a global jackpot.</summary>
public class GlobalJackPotWinnerResponseBase
{
    [JsonPropertyName("u")] public string Username { get; set; } = "";
    [JsonPropertyName("l")] public int Level { get; set; }
    [JsonPropertyName("p")] public string PictureUrl { get; set; } = "";
    [JsonPropertyName("f")] public string Flag { get; set; } = "";
    [JsonPropertyName("i")] public string UserId { get; set; } = "";
    [JsonPropertyName("c")] public string[] Cards { get; set; } = [];
    [JsonPropertyName("h")] public int HandId { get; set; }
    [JsonPropertyName("hv")] public long HandValue { get; set; }
    [JsonPropertyName("w")] public long WinningJackpot { get; set; }
    [JsonPropertyName("r")] public int RingPoint { get; set; }
    [JsonPropertyName("rp")] public int RiskPoint { get; set; }
    [JsonPropertyName("t")] public long Time { get; set; }
}
