namespace Vell.Server;

/// <summary>
/// Three equal bets, two of which can be pulled back, on a pair of tens or better from three cards and two shared ones.
/// Lucky 3 pays on the player's three, Lucky 6 on those five and one more.
/// </summary>
sealed class Ridem(RidemRatios pays) : CardGame
{
    public override PokerMode Mode => PokerMode.Ridem;
    public override BetLayout Layout { get; } = new(Spots: 5, Open: [0, 1, 2, 3, 4]) { AnteSpots = 3 };
    public override Phase[] Phases { get; } = [Phase.Decision, Phase.FlopCard, Phase.Decision, Phase.Street, Phase.Showdown, Phase.River];
    public override int BoardCards => 3;

    public override int SpotOf(int step) => step;

    public override int EntryOf(int step) => step;

    /// <summary>Who does not answer risks no more than necessary, and leaves a sure win riding.</summary>
    public override int Default(Wager wager, List<Card> board) => Odds([.. wager.Cards, .. board]) > 0 ? Choices.Pass : Choices.PullBack;

    public override int Advise(int step, Wager wager, List<Card> board)
    {
        List<Card> seen = [.. wager.Cards, .. board];
        var drawsWell = seen.TrueForAll(card => card.Suit == seen[0].Suit) && (step == 2 || seen.TrueForAll(card => card.Rank >= 10));
        return drawsWell ? Choices.Pass : Default(wager, board);
    }

    public override long[] Results(Wager wager, Deal deal)
    {
        var main = Odds([.. wager.Cards, .. deal.Board[..2]]);
        var (three, six) = (HandEvaluate.Evaluate(wager.Cards, threeCard: true), Best([.. wager.Cards, .. deal.Board]));
        return [.. wager.Stakes.Zip([main, main, main, pays.Lucy3[three.Id], pays.Lucy6[six.Id]], (stake, odds) => stake * odds)];
    }

    protected override bool MayCheck(int step) => true;

    int Odds(List<Card> cards) => Best(cards) is var hand && hand is { Id: HandIds.OnePair, Cards: [{ Rank: < 10 }, ..] } ? 0 : pays.Ante[hand.Id];
}
