/*
 * Holds one row of league standings: the player's JSON data, then display flags without short
 * keys.
 */
namespace Vell.Rules;

public sealed class LeaguePlayerDto
{
    [JsonPropertyName("i")] public string UserId { get; set; } = "";
    [JsonPropertyName("n")] public string UserName { get; set; } = "";
    [JsonPropertyName("lv")] public int Level { get; set; }
    [JsonPropertyName("p")] public string PictureUrl { get; set; } = "";
    [JsonPropertyName("o")] public bool IsPlayerOnline { get; set; }
    /// <summary>
    /// "cc" is the current balance and "c" the season's total, so swapping the two keys mixes them
    /// up silently.
    /// </summary>
    [JsonPropertyName("cc")] public long CurrentChip { get; set; }
    [JsonPropertyName("c")] public long SeasonTotalChip { get; set; }
    /// <summary>
    /// A long here but an int in LeagueInfoResultDto, so copying it there needs a cast.
    /// </summary>
    [JsonPropertyName("l")] public long LeagueId { get; set; }
    [JsonPropertyName("pt")] public int Position { get; set; }
    [JsonPropertyName("f")] public string Flag { get; set; } = "";

    public bool isInvisible { get; set; }
    public bool isPlayer { get; set; }

    /// <summary>Not 0 in the row that stands for the relegation zone's caption.</summary>
    public int isRelegationZoneText { get; set; }
}
