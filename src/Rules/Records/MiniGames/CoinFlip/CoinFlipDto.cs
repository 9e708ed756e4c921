namespace Vell.Rules;

/// <summary>One coin flip between two players.</summary>
public sealed class CoinFlipDto
{
    public string Id { get; set; } = "";
    [JsonPropertyName("a")] public long Amount { get; set; }
    [JsonPropertyName("s")] public string Seed { get; set; } = "";
    [JsonPropertyName("h")] public string Hash { get; set; } = "";
    [JsonPropertyName("l")] public CoinFlipPlayer? Left { get; set; }
    [JsonPropertyName("r")] public CoinFlipPlayer? Right { get; set; }
    [JsonPropertyName("c")] public bool IsComplete { get; set; }
    [JsonPropertyName("t")] public long StartTime { get; set; }
    [JsonPropertyName("e")] public long EndTime { get; set; }

    /// <summary>Seconds that a finished game stays among the open ones; above 50 the coin is still to be thrown.</summary>
    [JsonPropertyName("tl")] public long TimeLeft { get; set; }

    [JsonPropertyName("wu")] public string WinUserId { get; set; } = "";
    [JsonPropertyName("lu")] public string LossUserId { get; set; } = "";

    public bool IsNew { get; set; }
    public bool IsJoin { get; set; }
}
