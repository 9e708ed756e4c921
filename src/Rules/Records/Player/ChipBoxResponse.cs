/*
 * Pairs a reward with a chip box, which starts blank, not null.
 */
namespace Vell.Rules;

public sealed class ChipBoxResponse
{
    public long Reward { get; set; }
    public ChipBox ChipBox { get; set; } = new();
}
