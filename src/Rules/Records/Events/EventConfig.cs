namespace Vell.Rules;

public sealed class EventConfig
{
    [JsonPropertyName("k")] public long TargetStart { get; set; }
    [JsonPropertyName("l")] public double TargetRate { get; set; }

    /// <summary>The reward of level 0, by stake group.</summary>
    [JsonPropertyName("w")] public long[] RewardStart { get; set; } = [];

    [JsonPropertyName("a")] public double RewardRate { get; set; }
    [JsonPropertyName("xr")] public int MaxRewardLevel { get; set; }
    [JsonPropertyName("xt")] public int MaxTargetLevel { get; set; }
    [JsonPropertyName("xb")] public int MaxTargetRate { get; set; }

    /// <summary>Seconds between two free plays of the album event.</summary>
    [JsonPropertyName("rt")] public long RepeatTime { get; set; }

    /// <summary>The points that one spin may cost.</summary>
    [JsonPropertyName("s")] public int[] Spins { get; set; } = [];

    [JsonPropertyName("i")] public int[] ItemRate { get; set; } = [];

    public long Target(int level) => (long)(Math.Pow(TargetRate, Math.Min(level, MaxTargetLevel)) * TargetStart);

    public long Reward(int level, int groupId) =>
        (long)(Math.Pow(RewardRate, Math.Min(level, MaxRewardLevel)) * RewardStart[Math.Clamp(groupId, 0, RewardStart.Length - 1)]);
}
