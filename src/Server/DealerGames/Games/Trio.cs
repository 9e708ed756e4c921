namespace Vell.Server;

/// <summary>
/// Ante, pair plus, six-card bonus and play, with three cards each. The dealer needs a queen. A straight or better earns the play bet a bonus,
/// whatever the dealer holds; that and the side bets can be multiplied.
/// </summary>
sealed class Trio(TrioRatios pays) : CardGame
{
    static readonly HandResponse WeakestPlay = BestThree(HandEvaluate.ToCardValues("Qs 6h 4d"));

    public override PokerMode Mode => PokerMode.Trio;
    public override BetLayout Layout { get; } = new(Spots: 4, Open: [0, 1, 2]) { Reserve = 1 };
    public override Phase[] Phases { get; } = [Phase.Decision, Phase.Multiplier, Phase.Showdown, Phase.DealerHand];
    public override int BoardCards => 3;
    protected override int Forfeits => 2;
    protected override string LuckySuits => "sh";

    public override int Advise(int step, Wager wager, List<Card> board) => BestThree(wager.Cards).CompareTo(WeakestPlay) >= 0 ? 1 : Choices.Pass;

    public override long[] Results(Wager wager, Deal deal)
    {
        var (hand, dealer) = (BestThree(wager.Cards), BestThree(deal.Board));
        var qualifies = dealer.Id > HandIds.HighCard || dealer.Cards[0].Rank >= 12;
        var comparison = Math.Sign(hand.CompareTo(dealer));
        var playOdds = (qualifies ? comparison : 0) + pays.Play[hand.Id] * deal.Multiplier;
        return
        [
            Duel(qualifies ? comparison : 1, wager.Ante),
            wager.Stakes[1] * pays.PairPlus[hand.Id] * deal.Multiplier,
            wager.Stakes[2] * pays.SixCard[Best([.. wager.Cards, .. deal.Board]).Id] * deal.Multiplier,
            Duel(playOdds, wager.Stakes[3], playOdds),
        ];
    }

    /// <summary>The best five of both hands, and the player's three on their own.</summary>
    public override JackpotHand JackpotHand(Wager wager, Deal deal) =>
        new(Best([.. wager.Cards, .. deal.Board]).Id) { MiniRank = BestThree(wager.Cards).Id + HandIds.RoyalFlush - HandIds.MiniRoyal };

    static HandResponse BestThree(List<Card> cards) => HandEvaluate.Evaluate(cards, threeCard: true);
}
