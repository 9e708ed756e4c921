/*
 * Carries one announced win with the player, the stakes, the reward and the cards. Its JSON is not
 * interchangeable with SpecialWinner's: cards are an array here and one string there, and the
 * username is under u here and under n there.
 */
namespace Vell.Rules;

/// <summary>A remarkable win, announced to everybody.</summary>
public sealed class SpecialWinnerPlayer
{
    [JsonPropertyName("m")] public PokerMode Mode { get; set; }
    [JsonPropertyName("s")] public long[] Stake { get; set; } = [];
    [JsonPropertyName("r")] public long Reward { get; set; }
    [JsonPropertyName("ij")] public bool IsJackpot { get; set; }
    [JsonPropertyName("im")] public bool IsMini { get; set; }
    [JsonPropertyName("i")] public string UserId { get; set; } = "";
    [JsonPropertyName("l")] public int Level { get; set; }
    [JsonPropertyName("u")] public string Username { get; set; } = "";
    [JsonPropertyName("p")] public string Picture { get; set; } = "";
    [JsonPropertyName("f")] public string Flag { get; set; } = "";
    [JsonPropertyName("c")] public string[] Cards { get; set; } = [];
}
