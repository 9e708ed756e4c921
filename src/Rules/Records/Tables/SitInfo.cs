namespace Vell.Rules;

/// <summary>An occupied seat.</summary>
public sealed class SitInfo
{
    [JsonPropertyName("s")] public int SitNo { get; set; }
    [JsonPropertyName("c")] public long SitChip { get; set; }
    [JsonPropertyName("a")] public ActionType ActionType { get; set; }

    /// <summary>Chips bet in the current street.</summary>
    [JsonPropertyName("p")] public long Pot { get; set; }

    /// <summary>In a dealer game, the chips on each bet spot.</summary>
    [JsonPropertyName("b")] public long[] Bet { get; set; } = [];

    /// <summary>The seat holds cards.</summary>
    [JsonPropertyName("r")] public bool InRound { get; set; }

    [JsonPropertyName("l")] public bool IsAllIn { get; set; }
    [JsonPropertyName("f")] public bool IsFold { get; set; }

    /// <summary>The cards that the receiver may see, comma-separated.</summary>
    [JsonPropertyName("d")] public string Cards { get; set; } = "";

    [JsonPropertyName("i")] public PlayerInfo UInfo { get; set; } = new();
}
