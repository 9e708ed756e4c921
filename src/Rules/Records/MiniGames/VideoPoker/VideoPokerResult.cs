namespace Vell.Rules;

public sealed class VideoPokerResult
{
    /// <summary>The step that the player takes next.</summary>
    [JsonPropertyName("s")] public VideoPokerStep Step { get; set; }

    [JsonPropertyName("t")] public VideoPokerGameState State { get; set; } = new();
    [JsonPropertyName("g")] public VideoPokerGameResult Game { get; set; } = new();
    [JsonPropertyName("d")] public int PlayerTotalDeals { get; set; }
    [JsonPropertyName("h")] public int PlayerMaxHandId { get; set; }

    /// <summary>The level of each pay-table row, by hand id.</summary>
    [JsonPropertyName("l")] public int[] PlayerLevel { get; set; } = [];
}
