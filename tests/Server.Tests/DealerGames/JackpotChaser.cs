/*
 * Works out the expected profit on a bet of 1 for hitting, doubling and standing, and picks the
 * best; a split is taken whenever it is free. Choose asks Hitting for the worth of another card
 * and Standing for that of stopping, and both rest on the chances that Duel finds against the
 * dealer's open card. Two caches live as long as the object, so the prize must stay the same for
 * the same number of cards.
 */
using static Vell.Rules.ActionType;

namespace Vell.Server.Tests;

/// <summary>Plays blackjack for the most that a bet of 1 and a prize for long winning hands bring together, reckoned with an endless shoe.</summary>
sealed class JackpotChaser(Func<int, double> prize)
{
    static readonly int[] Points = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 10, 10, 10];

    /// <summary>
    /// The number of cards is in this key because the prize depends on it; a duel depends only on
    /// the totals.
    /// </summary>
    readonly Dictionary<(int Low, bool HasAce, int Cards, int Open), double> _hitting = [];
    readonly Dictionary<(int Low, bool HasAce, int Own), (double Wins, double Loses)> _duels = [];

    public double Prize(int cards) => prize(cards);

    public ActionType Choose(BlackJackSeat seat, Card dealer)
    {
        if (seat.IsFree(BlackJackSplit)) return BlackJackSplit;
        var hand = seat.Hands[seat.HandsDone];
        var (low, hasAce, open) = (BlackJackValue.Of(hand).Low, hand.Exists(card => card.Rank == Card.Ace), BlackJackValue.Of([dealer]).Low);
        var hitting = Hitting(low, hasAce, hand.Count, open);
        // Doubling is one card and then a stand on three. A win brings 2 and the prize, but a loss
        // still costs 1, as the free part adds to wins alone.
        if (seat.IsFree(BlackJackDouble) && Points.Average(card => Standing(low + card, hasAce || card == 1, 3, open, free: 1)) > hitting)
            return BlackJackDouble;
        return hitting > Standing(low, hasAce, hand.Count, open) ? BlackJackHit : BlackJackStand;
    }

    static int Best(int low, bool hasAce) => hasAce && low <= 11 ? low + 10 : low;

    double Standing(int low, bool hasAce, int cards, int open, int free = 0) =>
        low > 21 ? -1 : Duel(open, open == 1, Best(low, hasAce)) is var (wins, loses) ? wins * (1 + free + prize(cards)) - loses : 0;

    double Hitting(int low, bool hasAce, int cards, int open)
    {
        if (_hitting.TryGetValue((low, hasAce, cards, open), out var known)) return known;
        return _hitting[(low, hasAce, cards, open)] = Points.Average(card =>
        {
            var (sum, ace) = (low + card, hasAce || card == 1);
            var standing = Standing(sum, ace, cards + 1, open);
            // A best total of 21 or more ends the recursion: low 7 with an ace counts 17, and a 4
            // makes low 11, which is 21.
            return Best(sum, ace) >= 21 ? standing : Math.Max(standing, Hitting(sum, ace, cards + 1, open));
        });
    }

    (double Wins, double Loses) Duel(int low, bool hasAce, int own)
    {
        var dealer = Best(low, hasAce);
        // The tie is tested before the bust, so DealerTies is a draw even above 21. What wins and
        // loses leave of 1 is the chance of a draw.
        if (dealer >= BlackJackValue.DealerStands)
            return dealer == own || dealer == BlackJackValue.DealerTies ? (0, 0) : dealer > 21 || dealer < own ? (1, 0) : (0, 1);
        if (_duels.TryGetValue((low, hasAce, own), out var known)) return known;
        var next = Array.ConvertAll(Points, card => Duel(low + card, hasAce || card == 1, own));
        return _duels[(low, hasAce, own)] = (next.Average(each => each.Wins), next.Average(each => each.Loses));
    }
}
