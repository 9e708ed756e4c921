/*
 * Pairs a league with a result; either is null when its key is absent.
 */
namespace Vell.Rules;

public sealed class LeaguePlayerResult
{
    [JsonPropertyName("l")] public League? League { get; set; }
    [JsonPropertyName("r")] public LeagueResult? Result { get; set; }
}
