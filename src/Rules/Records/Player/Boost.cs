/*
 * Keeps the seconds in separate properties for JSON, while the indexer, IsActive and Set reach
 * them by BoostType. A new type needs a property and a case in both switches.
 */
namespace Vell.Rules;

/// <summary>The seconds left of each booster.</summary>
public sealed class Boost
{
    [JsonPropertyName("x")] public long Xp { get; set; }
    [JsonPropertyName("g")] public long Gift { get; set; }
    [JsonPropertyName("l")] public long League { get; set; }
    [JsonPropertyName("v")] public long Video { get; set; }
    [JsonPropertyName("vp")] public long Vip { get; set; }

    /// <summary>
    /// A type without a case reads as 0, which IsActive takes as not running.
    /// </summary>
    public long this[BoostType type] => type switch
    {
        BoostType.Xp => Xp,
        BoostType.Gift => Gift,
        BoostType.Video => Video,
        BoostType.League => League,
        BoostType.Vip => Vip,
        _ => 0,
    };

    public bool IsActive(BoostType type) => this[type] > 0;

    /// <summary>
    /// Replaces the time instead of adding to it: 60 set over 100 leaves 60.
    /// </summary>
    public void Set(BoostType type, long seconds)
    {
        switch (type)
        {
            case BoostType.Xp: Xp = seconds; break;
            case BoostType.Gift: Gift = seconds; break;
            case BoostType.Video: Video = seconds; break;
            case BoostType.League: League = seconds; break;
            case BoostType.Vip: Vip = seconds; break;
        }
    }
}
