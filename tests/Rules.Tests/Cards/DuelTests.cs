namespace Vell.Rules.Tests;

public class DuelTests
{
    /// <summary>Every way that a fresh shoe of eight decks can fall, so a single wrong cell of the drawing rules shows.</summary>
    [Fact]
    public void Baccarat_returns_what_the_game_is_known_for() => Assert.Equal([98.765, 98.942, 89.639, 89.639, 85.640], Returns(new BaccaratDuel(), "s"));

    [Fact]
    public void Dragon_tiger_returns_what_its_odds_promise() => Assert.Equal([92.530, 92.530, 89.639, 86.024], Returns(new DragonTigerDuel(), "shdc"));

    /// <summary>By spot, in per cent of the stake.</summary>
    /// <param name="suits">Those that the game tells apart.</param>
    static IEnumerable<double> Returns(Duel duel, string suits)
    {
        Card[] cards = [.. "A23456789TJQK".SelectMany(rank => suits.Select(suit => new Card($"{rank}{suit}")))];
        var left = Array.ConvertAll(cards, _ => 416 / cards.Length);
        var (odds, returns) = (Array.ConvertAll(duel.Odds, each => (double)each), new double[duel.Odds.Length]);
        Deal(1, 416);
        return returns.Select(share => Math.Round(100 * share, 3));

        void Deal(double chance, int inShoe)
        {
            if (duel.NextSide is not { } side)
            {
                for (var spot = 0; spot < odds.Length; spot++)
                    returns[spot] += chance * (duel.Wins(spot) switch { true => 1 + odds[spot], false => 0, null => 1 });
                return;
            }
            for (var card = 0; card < cards.Length; card++)
            {
                duel.Hands[side].Add(cards[card]);
                Deal(chance * left[card]-- / inShoe, inShoe - 1);
                left[card]++;
                duel.Hands[side].RemoveAt(duel.Hands[side].Count - 1);
            }
        }
    }
}
