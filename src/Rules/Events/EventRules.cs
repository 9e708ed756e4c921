using System.Text.Json;

namespace Vell.Rules;

/// <summary>What both sides reckon about the events.</summary>
public static class EventRules
{
    /// <summary>The levels of a heat wave run, and of each of its three bands.</summary>
    public const int HeatLevels = 15, HeatBand = 5, HeatBalls = 4;

    public static long RaisedChips(long chips, (VipConfig Vip, LeagueInfo League) benefit) =>
        AlbumRules.Raised(chips, benefit.Vip.EventSpin, benefit.League.EventSpin);

    public static long StepCost(EventLevel level, UserEvent mine) => level.StartCost * (mine.Current + 1);

    public static long PopCost(EventLevel level, UserEvent mine) => level.StartCost * (mine.PopItems.Count(box => box.IsOpen) + 1);

    /// <summary>By how much a spin for these points multiplies chips, gold and potions.</summary>
    public static int SpinMultiplier(EventConfig config, int points) => points / Math.Max(1, config.Spins.FirstOrDefault());

    public static bool IsChips(this EventRewardType type) => type is >= EventRewardType.Chip1 and <= EventRewardType.Chip3;

    /// <summary>A waiting factor is kept for the next prize that is no factor and no points.</summary>
    public static bool TakesPopFactor(this EventRewardType type) => type is not (EventRewardType.Factor or EventRewardType.EventItem);

    public static BoostType? Boost(this EventRewardType type) => type switch
    {
        EventRewardType.XpBooster => BoostType.Xp,
        EventRewardType.LeagueBooster => BoostType.League,
        EventRewardType.GiftBooster => BoostType.Gift,
        EventRewardType.VideoBooster => BoostType.Video,
        _ => null,
    };

    /// <summary>A prize's whole number; card groups count as their cards, and anything else as 0.</summary>
    public static long Amount(this EventLevelReward prize) => prize.Value switch
    {
        long number => number,
        int number => number,
        JsonElement { ValueKind: JsonValueKind.Number } number => number.TryGetInt64(out var whole) ? whole : 0,
        _ => prize.Groups().Sum(group => group[0]),
    };

    /// <summary>The card groups of a pack that is given by them; none for any other value.</summary>
    public static List<int[]> Groups(this EventLevelReward prize)
    {
        if (prize.Value is List<int[]> groups) return groups;
        var isList = prize.Value is JsonElement { ValueKind: JsonValueKind.Array };
        return isList && Json.TryRead<List<int[]>>($"{prize.Value}", out var read, out _) ? read?.FindAll(group => group is { Length: 4 }) ?? [] : [];
    }
}
