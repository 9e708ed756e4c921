/*
 * Tallies one player's chips in one period; the entry outlives its settlement so rankings can use
 * it.
 */
namespace Vell.Server;

sealed class PeriodScore
{
    public required Period Period { get; set; }
    public long Chips { get; set; }
    public bool IsSettled { get; set; }
}
