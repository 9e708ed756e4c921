/*
 * Describes one league and its season as JSON, with the ids of the seasons before and after.
 */
namespace Vell.Rules;

public sealed class LeagueInfoResultDto
{
    [JsonPropertyName("l")] public int LeagueId { get; set; }
    [JsonPropertyName("n")] public string Name { get; set; } = "";
    [JsonPropertyName("tr")] public string Tier { get; set; } = "";
    [JsonPropertyName("s")] public string SeasonId { get; set; } = "";
    [JsonPropertyName("ps")] public string PrevSeasonId { get; set; } = "";
    [JsonPropertyName("ns")] public string NextSeasonId { get; set; } = "";
    /// <summary>
    /// The key "t" is the target, not the tier, which is "tr".
    /// </summary>
    [JsonPropertyName("t")] public long Target { get; set; }
    [JsonPropertyName("r")] public long Reward { get; set; }
    [JsonPropertyName("g")] public string GroupId { get; set; } = "";

    /// <summary>Seconds until the season ends.</summary>
    [JsonPropertyName("se")] public long SeasonExpireTime { get; set; }

    public bool pendingUpdate { get; set; }

    /// <summary>
    /// Worked out from LeagueId at each read, so it follows a changed id and cannot be assigned.
    /// </summary>
    public bool isPlayoff => Use.IsPlayoff(LeagueId);
}
