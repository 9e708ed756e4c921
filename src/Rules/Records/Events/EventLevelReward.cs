namespace Vell.Rules;

/// <summary>A prize, or what one reel shows.</summary>
public class EventLevelReward
{
    [JsonPropertyName("t")] public EventRewardType Type { get; set; }

    /// <summary>By <see cref="Type"/> an amount, a booster's seconds or a pack's card groups.</summary>
    [JsonPropertyName("v")] public object? Value { get; set; }
}
