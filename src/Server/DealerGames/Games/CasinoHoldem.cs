namespace Vell.Server;

/// <summary>Ante, bonus and call. The dealer needs a pair of fours; the bonus pays a pair of aces or better in the first five cards.</summary>
sealed class CasinoHoldem(CasinoHoldemRatios pays) : CardGame
{
    public override PokerMode Mode => PokerMode.CasinoHoldem;
    public override BetLayout Layout { get; } = new(Spots: 3, Open: [0, 1]) { Reserve = 2 };
    public override Phase[] Phases { get; } = [Phase.Flop, Phase.Decision, Phase.Showdown, Phase.Street, Phase.River];
    public override int DealerHoles => 2;

    /// <summary>Only low cards without a draw are worth folding.</summary>
    public static int AdviseOnFlop(List<Card> holes, List<Card> flop)
    {
        List<Card> seen = [.. holes, .. flop];
        var ranks = seen.Select(card => card.Rank).Concat(seen.Select(card => card.Rank1)).ToHashSet();
        var hasDraw = seen.CountBy(card => card.Suit).Any(suit => suit.Value >= 4)
            || Enumerable.Range(1, 10).Any(low => Enumerable.Range(low, 5).Count(ranks.Contains) >= 4);
        var isHigh = holes.Exists(card => card.Rank >= 12 || card.Rank > flop.Max(other => other.Rank)) || holes.Sum(card => card.Rank) >= 17;
        return hasDraw || isHigh || Improves(holes, flop) ? 2 : Choices.Pass;
    }

    /// <summary>Against a dealer below a pair of fours the ante wins and the call comes back.</summary>
    public static (long Ante, long Call) Showdown(Wager wager, long call, Deal deal, int[] antePays)
    {
        var (hand, dealer) = (Best([.. wager.Cards, .. deal.Board]), Best([.. deal.Holes, .. deal.Board]));
        var qualifies = dealer.Id > HandIds.OnePair || dealer is { Id: HandIds.OnePair, Cards: [{ Rank: >= 4 }, ..] };
        var comparison = hand.CompareTo(dealer);
        return (Duel(qualifies ? comparison : 1, wager.Ante, antePays[hand.Id]), Duel(qualifies ? comparison : 0, call, deal.Multiplier));
    }

    public override int Advise(int step, Wager wager, List<Card> board) => Bonus(wager, board) > 0 ? 2 : AdviseOnFlop(wager.Cards, board);

    public override long[] Results(Wager wager, Deal deal)
    {
        var (ante, call) = Showdown(wager, wager.Stakes[2], deal, pays.Ante);
        return [ante, Bonus(wager, deal.Board), call];
    }

    long Bonus(Wager wager, List<Card> board)
    {
        var hand = Best([.. wager.Cards, .. board[..3]]);
        return hand is { Id: HandIds.OnePair, Cards: [{ Rank: < Card.Ace }, ..] } ? 0 : wager.Stakes[1] * pays.Bonus[hand.Id];
    }
}
