/*
 * Advises on and settles a stud game in which the dealer's five cards lie on the board, so
 * board[0] is the up card. Advise weighs the player's hand against that card alone, while Results
 * compares both full hands. Both use the same bonus sum and ace-king test.
 */
namespace Vell.Server;

/// <summary>Ante, bonus and call. The dealer needs ace-king; the bonus pays on the player's five cards and the dealer's up card.</summary>
sealed class CaribbeanStud(CaribbeanStudRatios pays) : CardGame
{
    public override PokerMode Mode => PokerMode.CaribbeanStud;
    public override BetLayout Layout { get; } = new(Spots: 3, Open: [0, 1]) { Reserve = 2 };
    public override Phase[] Phases { get; } = [Phase.UpCard, Phase.Decision, Phase.Showdown, Phase.DownCards];

    public override int Advise(int step, Wager wager, List<Card> board)
    {
        var hand = Best(wager.Cards);
        var blocksDealer = IsAceKingOrBetter(hand) && wager.Cards.Exists(card => card.Rank == board[0].Rank);
        return hand.Id > HandIds.HighCard || blocksDealer || Bonus(wager, board) > 0 ? 2 : Choices.Pass;
    }

    public override long[] Results(Wager wager, Deal deal)
    {
        var (hand, dealer) = (Best(wager.Cards), Best(deal.Board));
        var (qualifies, comparison) = (IsAceKingOrBetter(dealer), hand.CompareTo(dealer));
        // Without ace-king the comparison is overruled, even if the dealer's hand is better: 1
        // pays the ante even money and 0 returns the call.
        return [Duel(qualifies ? comparison : 1, wager.Ante), Bonus(wager, deal.Board), Duel(qualifies ? comparison : 0, wager.Stakes[2], pays.Call[hand.Id])];
    }

    static bool IsAceKingOrBetter(HandResponse hand) => hand is { Id: > HandIds.HighCard } or { Cards: [{ Rank: Card.Ace }, { Rank: 13 }, ..] };

    long Bonus(Wager wager, List<Card> board) => wager.Stakes[1] * pays.Bonus[Best([.. wager.Cards, board[0]]).Id];
}
