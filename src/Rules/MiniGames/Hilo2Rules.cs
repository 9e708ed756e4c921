namespace Vell.Rules;

/// <summary>Higher or lower, red or black, through one deck. The ace is low, and an equal rank loses.</summary>
public static class Hilo2Rules
{
    public static List<Card> DeckOf(string seed) => Deck.GetCards(PokerMode.Holdem, 9, Use.Sha256(seed));

    public static bool IsRight(Hilo2Choice guess, Card current, Card next) => guess switch
    {
        Hilo2Choice.High => next.Rank1 > current.Rank1,
        Hilo2Choice.Low => next.Rank1 < current.Rank1,
        Hilo2Choice.Red => next.Suit is "h" or "d",
        Hilo2Choice.Black => next.Suit is "s" or "c",
        _ => false,
    };

    /// <summary>Nothing is above a king or below an ace.</summary>
    public static bool CanGuess(Hilo2Choice guess, Card current) => Deck.Holdem.Any(next => IsRight(guess, current, next));

    /// <summary>The share of the unseen cards with which a guess on the last card of <paramref name="dealt"/> is right.</summary>
    public static double Chance(Hilo2Choice guess, IReadOnlyList<string> dealt)
    {
        var current = new Card(dealt[^1]);
        var unseen = Deck.Holdem.Where(card => !dealt.Contains(card.Value)).ToList();
        return Use.ToShare(unseen.Count(next => IsRight(guess, current, next)), unseen.Count);
    }

    /// <summary>Nothing before the first right guess, and nothing beyond the ladder.</summary>
    public static long Payout(Hilo2Config config, long chips, int level) =>
        level < 1 || level >= config.PayoutRatio.Length ? 0 : (long)(chips * (decimal)config.PayoutRatio[level]);
}
