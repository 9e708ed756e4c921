namespace Vell.Rules;

/// <summary>A chip reward, broken down into its base and its extras.</summary>
public sealed class Earnings
{
    [JsonPropertyName("b")] public long Reward { get; set; }

    /// <summary>None where the server does not name it.</summary>
    [JsonPropertyName("s")] public long? StreakBonus { get; set; }

    [JsonPropertyName("v")] public long VipBonus { get; set; }
    [JsonPropertyName("l")] public long LeagueBonus { get; set; }
    [JsonPropertyName("r")] public long ReferenceBonus { get; set; }

    /// <summary>The total.</summary>
    [JsonPropertyName("g")] public long GrantedReward { get; set; }

    [JsonPropertyName("t")] public BonusResponseRatio Ratios { get; set; } = new();
    [JsonPropertyName("ri")] public long RewardIndex { get; set; }

    /// <summary>Without extras.</summary>
    public static Earnings Plain(long chips) => new() { Reward = chips, GrantedReward = chips };
}
