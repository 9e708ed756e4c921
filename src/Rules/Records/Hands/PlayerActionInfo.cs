namespace Vell.Rules;

public sealed class PlayerActionInfo
{
    [JsonPropertyName("s")] public int SitNo { get; set; }
    [JsonPropertyName("a")] public ActionType Action { get; set; }

    /// <summary>Chips left at the seat.</summary>
    [JsonPropertyName("c")] public long SitInChip { get; set; }

    /// <summary>The seat's whole bet in this street.</summary>
    [JsonPropertyName("ac")] public long ActionChip { get; set; }

    /// <summary>The player's balance.</summary>
    [JsonPropertyName("ca")] public long ChipAmount { get; set; }
}
