namespace Vell.Rules;

/// <summary>The player's result at the end of a tournament.</summary>
public sealed class OverArenaResult
{
    /// <summary>1 is the winner.</summary>
    [JsonPropertyName("p")] public int Position { get; set; }

    [JsonPropertyName("r")] public long Reward { get; set; }
    [JsonPropertyName("e")] public long Extra { get; set; }
    [JsonPropertyName("c")] public long ChipAmount { get; set; }
    [JsonPropertyName("t")] public int Ticket { get; set; }
    [JsonPropertyName("pr")] public long Profit { get; set; }

    /// <summary>Ring points won.</summary>
    [JsonPropertyName("po")] public long Point { get; set; }

    [JsonPropertyName("xe")] public XpEarnedInfo? XpEarned { get; set; }
    [JsonPropertyName("cr")] public int CurrentRound { get; set; }
    [JsonPropertyName("nr")] public int NextRound { get; set; }
}
