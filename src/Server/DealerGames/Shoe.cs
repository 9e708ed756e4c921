using System.Security.Cryptography;

namespace Vell.Server;

/// <summary>Eight decks with a cut card, which last for many rounds of blackjack, baccarat or dragon tiger.</summary>
/// <param name="random">For simulations; a table's shoe is shuffled beyond prediction.</param>
public sealed class Shoe(Random? random = null)
{
    const int Decks = 8, EarliestCut = 280, LatestCut = 320;

    readonly Card[] _cards = [.. Enumerable.Repeat(Deck.Holdem, Decks).SelectMany(deck => deck)];
    int _cut, _current;

    public BlackJackDeckInfo Info => new() { Count = _cards.Length, Cut = _cut, Current = _current };

    /// <summary>Of the order of the cards: the previous shoe's and this one's.</summary>
    public string[] Hashes { get; private set; } = ["", ""];

    /// <summary>For the console and for tests: these come out next, in place of the shoe's own cards; null leaves one as it is.</summary>
    public Queue<string?> Forced { get; } = [];

    /// <summary>Call it before every round: shuffles a new shoe, and one whose cut card has come out.</summary>
    public bool ShuffleIfDue()
    {
        if (_current < _cut) return false;
        if (random is null) RandomNumberGenerator.Shuffle<Card>(_cards);
        else random.Shuffle(_cards);
        (_cut, _current) = ((random ?? Random.Shared).Next(EarliestCut, LatestCut + 1), 0);
        Hashes = [Hashes[1], Use.Sha256(string.Join<Card>(',', _cards))];
        return true;
    }

    /// <summary>For the console: the cut card comes out with the next card.</summary>
    public void CutNext() => _cut = Math.Min(_cut, _current + 1);

    public Card Draw()
    {
        var card = _cards[_current++];
        return Forced.TryDequeue(out var forced) && forced is not null ? new(forced) : card;
    }
}
