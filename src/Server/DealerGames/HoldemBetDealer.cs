/*
 * Deals a whole round in one go and pays it without any decision. PlayRound keeps the dealt cards
 * in _dealt for Describe and Log, and builds from them the deal that is both shown to the table
 * and used for the odds.
 */
namespace Vell.Server;

/// <summary>Shows the two hands and the board of <see cref="HoldemBetRules"/> at once.</summary>
sealed class HoldemBetDealer(World world, GameTable table) : HouseDealer(world, table)
{
    const double ReadingSeconds = 3.2, SweepSeconds = 2;

    List<Card> _dealt = [];

    public override BetLayout Layout { get; } = BetLayout.Fields(8) with { Sides = [HoldemBetRules.Left, HoldemBetRules.Right] };

    /// <summary>The cards are told in the order of the deck.</summary>
    public override void Describe(TableState state, Account viewer)
    {
        base.Describe(state, viewer);
        state.Cards = Text(_dealt);
    }

    protected override GameLogDto Log(Account? viewer)
    {
        var log = base.Log(viewer);
        log.Cards = Text(_dealt.TakeLast(5));
        return log;
    }

    protected override IEnumerable<double> PlayRound()
    {
        _dealt = [.. Shuffle(holeCards: 0).Take(HoldemBetRules.DealtCards)];
        var deal = HoldemBetRules.Deal(_dealt.Select(card => card.Value));
        Table.Push("HoldemBetCards", deal);
        yield return ReadingSeconds;
        // The pause that PayOut returns is ignored here; the fixed sweep time below takes its
        // place.
        PayOut(punter => [.. punter.Stakes.Select((stake, spot) => stake * HoldemBetRules.Odds(spot, deal))]);
        yield return SweepSeconds;
    }

    protected override void ClearRound() => _dealt = [];
}
