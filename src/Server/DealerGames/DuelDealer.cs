/*
 * Runs a round between two hands that needs no answers from players. PlayRound draws from the shoe
 * for as long as the Duel names a next side, yielding the seconds to wait after each card, and
 * then settles each spot through Result. The hands belong to the Duel, so Describe and Log read
 * the same lists that PlayRound fills, and ClearRound empties them through it.
 */
namespace Vell.Server;

/// <summary>Baccarat and dragon tiger: once the bets are made, nobody has anything to decide.</summary>
sealed class DuelDealer(World world, GameTable table, Duel duel) : ShoeDealer(world, table)
{
    const double CardSeconds = 0.8, SuspenseSeconds = 0.7, OutcomeSeconds = 0.5;

    public override BetLayout Layout { get; } = BetLayout.Fields(duel.Odds.Length) with { Sides = [0, 1] };

    public override void Describe(TableState state, Account viewer)
    {
        base.Describe(state, viewer);
        if (duel is BaccaratDuel) state.BaccaratInfo = new() { Player = [.. duel.Hands[0]], Banker = [.. duel.Hands[1]], DeckInfo = Shoe.Info };
        else state.DragonTigerInfo = new() { Dragon = [.. duel.Hands[0]], Tiger = [.. duel.Hands[1]], DeckInfo = Shoe.Info };
    }

    protected override GameLogDto Log(Account? viewer)
    {
        var log = base.Log(viewer);
        (log.Cards, log.DealerCards) = (Text(duel.Hands[0]), Text(duel.Hands[1]));
        return log;
    }

    protected override IEnumerable<double> PlayRound()
    {
        ForceCards();
        while (duel.NextSide is { } side)
        {
            // A third card is waited for, and so is the tiger's only one.
            if (duel.Hands[side].Count == 2 || duel is DragonTigerDuel && side == 1) yield return SuspenseSeconds;
            var card = Shoe.Draw();
            duel.Hands[side].Add(card);
            // Shoe.Info is read after the draw, so players see the deck as this card left it.
            Table.Push($"{Table.Info.Mode}Card", new BlackJackCard { Hand = side, Card = card.Value, Deck = Shoe.Info });
            yield return CardSeconds;
        }
        yield return OutcomeSeconds;
        yield return PayOut(punter => [.. punter.Stakes.Select(Result)]);
    }

    protected override void ClearRound() => duel.Clear();

    /// <summary>
    /// A null from Wins returns the stake. The cast cuts off any fraction: a stake of 5 at odds of
    /// 0.95 wins 4.
    /// </summary>
    long Result(long stake, int spot) => duel.Wins(spot) switch
    {
        true => (long)(stake * duel.Odds[spot]),
        false => Wager.Lost,
        null => Wager.Returned,
    };
}
