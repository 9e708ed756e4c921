namespace Vell.Rules;

/// <summary>The player's state in the bar slot offer.</summary>
public sealed class BarSlotUserOffer
{
    /// <summary>Where the reels stop in the waiting spin.</summary>
    [JsonPropertyName("i")] public int Index { get; set; }

    /// <summary>The product of the waiting spin; a free one has "free" in its id.</summary>
    [JsonPropertyName("p")] public string? ProductId { get; set; }

    /// <summary>Bought products whose spins are still to come.</summary>
    [JsonPropertyName("ps")] public List<string> ProductIds { get; set; } = [];

    [JsonPropertyName("r")] public SideProductModel Rewards { get; set; } = new();

    /// <summary>Unix seconds of the last free spin.</summary>
    [JsonPropertyName("d")] public long LastPlayTime { get; set; }
}
