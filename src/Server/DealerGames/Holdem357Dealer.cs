/*
 * Plays a round without decisions on one shared set of cards. PlayRound turns them up stage by
 * stage in _open, pausing after each, and pays only once all are open. Describe, Log and the
 * jackpot read the same list, so it must last until ClearRound.
 */
namespace Vell.Server;

/// <summary>Opens the seven cards of <see cref="Holdem357Rules"/> in three stages.</summary>
sealed class Holdem357Dealer(World world, GameTable table) : HouseDealer(world, table)
{
    const double StageSeconds = 2.4;

    readonly List<Card> _open = [];

    public override BetLayout Layout { get; } = BetLayout.Fields(4);

    public override void Describe(TableState state, Account viewer)
    {
        base.Describe(state, viewer);
        state.Cards = Text(_open);
    }

    protected override GameLogDto Log(Account? viewer)
    {
        // Halving the count drops the remainder, so 3, 5 and 7 open cards give steps 1, 2 and 3.
        var log = base.Log(viewer);
        (log.Cards, log.Step, log.IsAllinWar) = (Text(_open), _open.Count / 2, _open.Count / 2 == Holdem357Rules.Stages);
        return log;
    }

    protected override IEnumerable<double> PlayRound()
    {
        var deck = Shuffle(holeCards: 0);
        foreach (var size in Enumerable.Range(0, Holdem357Rules.Stages).Select(Holdem357Rules.Size))
        {
            // Size is a running total, so the range takes only the cards beyond those already
            // open.
            List<Card> cards = [.. deck.Take(_open.Count..size)];
            _open.AddRange(cards);
            Table.Push("TableCard", new TableCardInfo { Type = $"hand{size}", Cards = Text(cards) });
            yield return StageSeconds;
        }
        yield return PayOut(punter => [.. punter.Stakes.Select((stake, spot) => stake * Holdem357Rules.Odds(spot, _open))]);
    }

    protected override JackpotHand JackpotHand(Punter punter) => new(HandEvaluate.Evaluate(_open).Id);

    protected override void ClearRound() => _open.Clear();
}
