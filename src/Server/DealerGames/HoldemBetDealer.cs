namespace Vell.Server;

/// <summary>Shows the two hands and the board of <see cref="HoldemBetRules"/> at once.</summary>
sealed class HoldemBetDealer(World world, GameTable table) : HouseDealer(world, table)
{
    const double ReadingSeconds = 3.2;

    List<Card> _dealt = [];

    public override BetLayout Layout { get; } = new(Spots: 8, Open: [0, 1, 2, 3, 4, 5, 6, 7]) { AnteSpots = 0 };
    protected override double PayoutBeat => 0.02;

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
        yield return PayOut(punter => [.. punter.Stakes.Select((stake, spot) => stake * HoldemBetRules.Odds(spot, deal))]);
    }

    /// <summary>A bot backs one of the hands, and now and then a long shot.</summary>
    protected override long[] BotBets(Temper temper)
    {
        long[] counts = [.. Layout.Open.Select(spot => HoldemBetRules.Ratios[spot] > 1 && Random.Shared.NextDouble() < 0.1 + temper.Bluff ? 1 : 0)];
        counts[Random.Shared.Next(HoldemBetRules.Left, HoldemBetRules.Right + 1)] = Random.Shared.Next(1, 3 + (int)(6 * temper.Aggression));
        return counts;
    }

    protected override void ClearRound() => _dealt = [];
}
