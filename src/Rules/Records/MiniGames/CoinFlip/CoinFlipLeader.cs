/*
 * Holds one entry of a leader list: who the player is and three totals. The totals are all long
 * and their keys t, tp and tw look alike, so a mix-up compiles unnoticed.
 */
namespace Vell.Rules;

public sealed class CoinFlipLeader
{
    [JsonPropertyName("i")] public string UserId { get; set; } = "";
    [JsonPropertyName("n")] public string Username { get; set; } = "";
    [JsonPropertyName("p")] public string Picture { get; set; } = "";
    [JsonPropertyName("f")] public string Flag { get; set; } = "";
    [JsonPropertyName("l")] public int Level { get; set; }
    [JsonPropertyName("t")] public long TotalWinChipAmount { get; set; }
    [JsonPropertyName("tp")] public long TotalPlay { get; set; }
    [JsonPropertyName("tw")] public long TotalWin { get; set; }
}
