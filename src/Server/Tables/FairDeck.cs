namespace Vell.Server;

/// <summary>
/// A table's seeds. The hash of a seed is published before its hand and the seed itself after it; with the players' own seeds it fixes the deck,
/// so that nobody can choose the cards and everybody can check them.
/// </summary>
public sealed class FairDeck
{
    /// <summary>Stands for the seat number where the dealer holds cards.</summary>
    public const int DealerSeat = -1;

    const int SeedLength = 32, LongestBoard = 9;
    string _next = Use.RndmStr(SeedLength);

    /// <summary>The seed of the hand being played or just played.</summary>
    public string Seed { get; private set; } = Use.RndmStr(SeedLength);

    /// <summary>The hashes of this hand's seed and of the next one's.</summary>
    public string[] Hashes => [Use.Sha256(Seed), Use.Sha256(_next)];

    /// <summary>For the console: the next board starts with these cards. Such a hand fails the players' check, as it should.</summary>
    public IReadOnlyList<string> ForcedBoard { get; set; } = [];

    /// <summary>For the console: the next hole cards by seat number.</summary>
    public Dictionary<int, string[]> ForcedHoles { get; } = [];

    /// <param name="entrants">In dealing order.</param>
    public List<Card> Shuffle(PokerMode mode, int maxPlayers, int holeCards, IReadOnlyList<(int SitNo, string Seed)> entrants)
    {
        (Seed, _next) = (_next, Use.RndmStr(SeedLength));
        var deck = Deck.GetCards(mode, maxPlayers, Use.Sha256(Seed + string.Concat(entrants.Select(entrant => entrant.Seed))));

        foreach (var (place, entrant) in entrants.Index())
        {
            foreach (var (round, card) in ForcedHoles.GetValueOrDefault(entrant.SitNo, []).Take(holeCards).Index())
                Place(deck, card, round * entrants.Count + place);
        }
        foreach (var (index, card) in ForcedBoard.Take(LongestBoard).Index()) Place(deck, card, holeCards * entrants.Count + index);
        ForcedBoard = [];
        ForcedHoles.Clear();
        return deck;
    }

    static void Place(List<Card> deck, string card, int at)
    {
        if (at < deck.Count && deck.FindIndex(other => other.Value == card) is >= 0 and var from) (deck[at], deck[from]) = (deck[from], deck[at]);
    }
}
