namespace Vell.Client;

/// <summary>Shuffles a round's deck anew from its revealed seeds, and holds it against the cards that the table showed.</summary>
public sealed class FairCheck
{
    /// <summary>Whether the order in which the seats got their cards is known.</summary>
    readonly bool _isDealSeen;

    public FairCheck(GameLogDto log)
    {
        IsOffered = log.IsAllinWar && log.Type != PokerMode.BlackJack;
        IsRevealed = IsOffered && !string.IsNullOrEmpty(log.Seed);
        if (!IsRevealed) return;
        Seeds = log.Seed + string.Concat(log.Sits.Select(seat => seat.Seed));
        Hash = Use.Sha256(Seeds);
        Cards = [.. Deck.GetCards(log.Type, log.MaxPlayers, Hash).Select(card => card.Value)];
        Seen = [.. Dealt(log).Select((dealt, place) => new SeenCard(place, dealt.SitNo, dealt.Card)).Where(seen => seen.Card is not (null or Card.Hidden))];
        IsSeedAnnounced = log.SeedHashes.Max(hash => Use.IsKept(log.Seed!, hash));
        if (log.Sent is var (userId, sent) && log.Sits.Find(seat => seat.UserId == userId) is { } own) IsOwnSeedKept = sent.Contains(own.Seed);
        _isDealSeen = log.DealtSits is not null || LogFamily.Of(log.Type).HoleCards == 0;
    }

    public bool IsOffered { get; }
    public bool IsRevealed { get; }

    /// <summary>The table's seed, then the seats' in the order of the deal.</summary>
    public string Seeds { get; } = "";

    public string Hash { get; } = "";

    /// <summary>The deck, from the top.</summary>
    public string[] Cards { get; } = [];

    public SeenCard[] Seen { get; } = [];

    /// <summary>The table's seed is the one that it had announced before the deal. None where that can't be told.</summary>
    public bool? IsSeedAnnounced { get; }

    /// <summary>The player's seed is the one he had sent. None for a round that he did not play, or did not see begin.</summary>
    public bool? IsOwnSeedKept { get; }

    public int Misplaced => Seen.Count(seen => Cards.ElementAtOrDefault(seen.Place) != seen.Card);

    public FairVerdict Verdict => !IsOffered ? FairVerdict.Closed
        : !IsRevealed ? FairVerdict.Waiting
        : IsSeedAnnounced == false || IsOwnSeedKept == false || Misplaced > 0 ? _isDealSeen ? FairVerdict.Failed : FairVerdict.Revealed
        : IsSeedAnnounced is null ? FairVerdict.Revealed
        : FairVerdict.Fair;

    /// <summary>In the order of the deck: a card to each seat and to the dealer's two, round after round, then the cards in the middle.</summary>
    static IEnumerable<(int SitNo, string? Card)> Dealt(GameLogDto log)
    {
        var hands = log.Sits.ConvertAll(seat => (seat.SitNo, Cards: Card.Split(seat.Cards[0])));
        if (ModeFacts.Of(log.Type).DealerHasHoleCards) hands.Add((CardPool.Dealer, Card.Split(log.DealerCards)));
        if (log.DealtSits is { } order) hands = order.ConvertAll(sitNo => hands.Find(hand => hand.SitNo == sitNo));
        return Enumerable.Range(0, LogFamily.Of(log.Type).HoleCards)
            .SelectMany(round => hands.Select(hand => (hand.SitNo, hand.Cards?.ElementAtOrDefault(round))))
            .Concat(Card.Split(log.Cards).Select(card => (CardPool.Dealer, (string?)card)));
    }

    /// <param name="Place">Where in the deck it must have been.</param>
    /// <param name="SitNo">-1 for the dealer and the board.</param>
    public sealed record SeenCard(int Place, int SitNo, string? Card);
}
