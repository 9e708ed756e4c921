/*
 * Gives one seat its own cards and reward within JackpotBetWinners.Sits, whereas JackpotWinnerInfo
 * lists bare seat numbers.
 */
namespace Vell.Rules;

public sealed class JackpotBetWinner
{
    [JsonPropertyName("c")] public string Cards { get; set; } = "";
    [JsonPropertyName("r")] public long Reward { get; set; }
    [JsonPropertyName("s")] public int SitNo { get; set; }
}
