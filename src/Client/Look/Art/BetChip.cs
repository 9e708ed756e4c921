namespace Vell.Client;

/// <summary>One chip from above, with any amount on its face.</summary>
/// <param name="rank">Its place among the six amounts of a table, which gives it its colour.</param>
public sealed class BetChip(long amount, int rank) : Painting(hasClearEdges: true)
{
    static readonly long[] ColourOf = [5, 25, 10_000_000, 500, 100_000_000, 1_000_000];

    protected override string Subject => $"{amount} {rank}";

    protected override void Paint(Easel canvas, float width, float height) => ChipStack.FromAbove(canvas, width, ColourOf[rank], amount.ToChipKMB());
}
