namespace Vell.Rules;

/// <summary>How a league season ended for the player.</summary>
public sealed class LeagueResult
{
    [JsonPropertyName("c")] public int CurrentId { get; set; }
    [JsonPropertyName("o")] public int OldId { get; set; }
    [JsonPropertyName("s")] public string SeasonId { get; set; } = "";

    /// <summary>The final position, counted from 0.</summary>
    [JsonPropertyName("i")] public int Index { get; set; }

    [JsonPropertyName("z")] public LeagueTargetType Zone { get; set; }
    [JsonPropertyName("d")] public DateTime Date { get; set; }
}
