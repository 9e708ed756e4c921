namespace Vell.Rules;

public sealed class LeagueConfig
{
    /// <summary>Entry N describes league N.</summary>
    [JsonPropertyName("l")] public List<LeagueInfo> Leagues { get; set; } = [];

    /// <summary>Bands of [first place, last place, chips], the places counted from 0.</summary>
    [JsonPropertyName("p")] public List<long[]> PlayOffReward { get; set; } = [];
}
