/*
 * Joins the league's data to its rows; nothing here checks playerIndex against Players.
 */
namespace Vell.Rules;

/// <summary>A page of league standings.</summary>
public sealed class LeaguePlayerResultDto
{
    public LeagueInfoResultDto League { get; set; } = new();
    public List<LeaguePlayerDto> Players { get; set; } = [];
    public int playerIndex { get; set; }
}
