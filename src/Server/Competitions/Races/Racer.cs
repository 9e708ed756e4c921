/*
 * Ties a player's id to the score that ranks them in a race.
 */
namespace Vell.Server;

sealed record Racer(string UserId, RaceScore Score);
