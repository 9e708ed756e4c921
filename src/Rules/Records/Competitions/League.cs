namespace Vell.Rules;

/// <summary>The player's standing in the leagues.</summary>
public sealed class League
{
    /// <summary>Seconds in which the safe zone must be reached.</summary>
    public const int Period = 48 * 3600;

    /// <summary>The place of the league in the settings' list.</summary>
    [JsonPropertyName("i")] public int Id { get; set; }

    [JsonPropertyName("s")] public string SeasonId { get; set; } = "";
    [JsonPropertyName("g")] public string GroupId { get; set; } = "";
    [JsonPropertyName("sc")] public long SeasonTotalChip { get; set; }
    [JsonPropertyName("mc")] public long MonthlyTotalChip { get; set; }

    /// <summary>Chips earned toward the league's target.</summary>
    [JsonPropertyName("cc")] public long CurrentChip { get; set; }

    [JsonPropertyName("st")] public long SeasonTime { get; set; }
    [JsonPropertyName("l")] public long LastInGroupTime { get; set; }
    [JsonPropertyName("ip")] public bool IsPlayOff { get; set; }
    [JsonPropertyName("m")] public int MaxLeagueId { get; set; }

    /// <summary>Seconds left to reach the safe zone.</summary>
    [JsonPropertyName("t")] public long TimeLeft { get; set; }

    /// <summary>Adds a profit and promotes as far as the chips reach; the last league has no target. Tells whether they reached a target.</summary>
    public bool Climb(long profit, List<LeagueInfo> leagues)
    {
        CurrentChip += profit;
        var isPromoted = false;
        while (leagues.ElementAtOrDefault(Id) is { Target: > 0 } league && CurrentChip >= league.Target)
        {
            CurrentChip -= league.Target;
            Id = (leagues.Find(next => next.Id == Id + 1) ?? leagues[^1]).Id;
            (MaxLeagueId, TimeLeft, isPromoted) = (Math.Max(MaxLeagueId, Id), Period, true);
        }
        return isPromoted;
    }
}
