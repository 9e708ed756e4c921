namespace Vell.Rules;

/// <summary>The player's personal buy-in limit at a table.</summary>
public sealed class PlayerMinBuyIn
{
    [JsonPropertyName("t")] public long CreateTime { get; set; }

    /// <summary>Seconds for which the limit holds.</summary>
    [JsonPropertyName("tl")] public long TimeLeft { get; set; }

    /// <summary>0 or less when the table's own minimum applies.</summary>
    [JsonPropertyName("c")] public long MinBuyinForMe { get; set; }

    [JsonPropertyName("b")] public long BreakPoint { get; set; }
}
