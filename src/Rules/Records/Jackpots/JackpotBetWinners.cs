namespace Vell.Rules;

/// <summary>The jackpot side bet of a dealer game paid out.</summary>
public sealed class JackpotBetWinners
{
    [JsonPropertyName("rj")] public RoomJackpot? RoomJackpot { get; set; }
    [JsonPropertyName("j")] public long Jackpot { get; set; }
    [JsonPropertyName("r")] public long Reward { get; set; }
    [JsonPropertyName("s")] public List<JackpotBetWinner> Sits { get; set; } = [];
}
