namespace Vell.Rules;

/// <summary>One claimed level of one track.</summary>
public sealed class RushClaimed
{
    [JsonPropertyName("l")] public int Level { get; set; }
    [JsonPropertyName("c")] public long Chip { get; set; }
    [JsonPropertyName("g")] public long Gold { get; set; }
    [JsonPropertyName("j")] public long Jackpot { get; set; }
    [JsonPropertyName("p")] public bool IsPremium { get; set; }
    [JsonPropertyName("s")] public bool IsPayed { get; set; }
    [JsonPropertyName("sp")] public SideProductModel? SideProducts { get; set; }

    /// <summary>What it credits: nothing unless it is paid.</summary>
    public Reward Reward() => IsPayed ? Rules.Reward.Of(SideProducts ?? new()) + new Reward { Chips = Chip + Jackpot, Gold = Gold } : new();
}
