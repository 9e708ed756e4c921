/*
 * Holds figures that count only while Period matches the board's current beginning.
 */
namespace Vell.Server;

sealed record FlipTally(long Period, long Plays, long Wins, long Chips);
