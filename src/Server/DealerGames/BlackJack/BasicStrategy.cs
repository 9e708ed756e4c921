/*
 * Picks a bot's move from its current hand, the dealer's open card and its chips, with free
 * doubles and splits tried first.
 */
using static Vell.Rules.ActionType;

namespace Vell.Server;

/// <summary>How bots play blackjack: by the book, and never saying no to a free bet.</summary>
static class BasicStrategy
{
    public static ActionType Choose(BlackJackSeat seat, Card dealer, long chips)
    {
        var (value, open) = (BlackJackValue.Of(seat.Hands[seat.HandsDone]), dealer.BlackJackRank);
        if (seat.IsFree(BlackJackDouble)) return BlackJackDouble;
        if (seat.IsFree(BlackJackSplit)) return BlackJackSplit;
        // A hard 12 stands against an open 4 to 6, but draws against a 3.
        if (!value.IsSoft) return value.Best >= (open switch { >= 7 => 17, >= 4 => 12, _ => 13 }) ? BlackJackStand : BlackJackHit;
        if (value.Best is 17 or 18 && open is 5 or 6 && seat.May(BlackJackDouble, chips)) return BlackJackDouble;
        return value.Best >= (open >= 9 ? 19 : 18) ? BlackJackStand : BlackJackHit;
    }
}
