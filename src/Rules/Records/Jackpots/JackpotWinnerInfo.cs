namespace Vell.Rules;

/// <summary>The table jackpot was hit; the seats share the reward.</summary>
public sealed class JackpotWinnerInfo
{
    [JsonPropertyName("rj")] public RoomJackpot? RoomJackpot { get; set; }
    [JsonPropertyName("j")] public long Jackpot { get; set; }
    [JsonPropertyName("r")] public long Reward { get; set; }
    [JsonPropertyName("s")] public int[] Sits { get; set; } = [];
}
