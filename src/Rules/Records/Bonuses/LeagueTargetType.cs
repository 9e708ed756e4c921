/*
 * Names the zone in which a LeagueResult ends; an unset zone reads as LeagueUp, which is 0.
 */
namespace Vell.Rules;

public enum LeagueTargetType
{
    LeagueUp,
    LeagueNormal,
    LeagueDown,
}
