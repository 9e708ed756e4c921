using System.Globalization;

namespace Vell.Rules;

/// <summary>The deck of every game family, and the keyed shuffle from which anyone can rebuild the order that was dealt.</summary>
public static class Deck
{
    static readonly string[] Jokers = ["Xs", "Xh", "Xd", "Xc"];

    public static IReadOnlyList<Card> Holdem { get; } = [.. "shdc".SelectMany(suit => Enumerable.Range(2, 13).Select(rank => new Card(rank, $"{suit}")))];
    public static IReadOnlyList<Card> Royal { get; } = [.. Holdem.Where(card => card.Rank >= 10)];
    public static IReadOnlyList<Card> Royal79 { get; } = [.. Holdem.Where(card => card.Rank >= 9)];
    public static IReadOnlyList<Card> Red { get; } = [.. Holdem.Where(card => card.Suit is "h" or "d")];
    public static IReadOnlyList<Card> Black { get; } = [.. Holdem.Where(card => card.Suit is "s" or "c")];
    public static IReadOnlyList<Card> Joker { get; } = [.. Holdem, .. HandEvaluate.ToCardValues(Jokers)];
    public static IReadOnlyList<Card> WildCardStud { get; } = [.. Holdem.Where(card => card.Rank >= 3), .. HandEvaluate.ToCardValues([.. Jokers, "Xx"])];

    /// <summary>The unshuffled deck of a table.</summary>
    public static IReadOnlyList<Card> Of(PokerMode mode, int maxPlayers) => mode switch
    {
        PokerMode.KingVellRoyal or PokerMode.KingRoyal or PokerMode.Royal or PokerMode.VellRoyal => maxPlayers > 5 ? Royal79 : Royal,
        PokerMode.Joker => Joker,
        PokerMode.WildCardStud => WildCardStud,
        _ => Holdem,
    };

    /// <summary>New cards of a table's deck in the order that <paramref name="key"/> gives them.</summary>
    public static List<Card> GetCards(PokerMode mode, int maxPlayers, string key) =>
        Shuffle([.. Of(mode, maxPlayers).Select(card => new Card(card.Value))], key);

    public static List<Card> GetCards(string key) => GetCards(PokerMode.Holdem, 0, key);

    /// <summary>Draws every card out of <paramref name="deck"/>, led by the pairs of digits of a hexadecimal text.</summary>
    public static List<T> Shuffle<T>(List<T> deck, string hash)
    {
        if (deck.Count > 0 && hash.Length == 0) throw new FormatException("A shuffle needs a hash.");
        var shuffled = new List<T>(deck.Count);
        var sum = hash.Sum(digit => digit);
        for (var at = 0; deck.Count > 0; at += 2)
        {
            sum += int.Parse([hash[at % hash.Length], hash[(at + 1) % hash.Length]], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture);
            var index = sum % deck.Count;
            shuffled.Add(deck[index]);
            deck.RemoveAt(index);
        }
        return shuffled;
    }
}
