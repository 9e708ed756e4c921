namespace Vell.Rules;

/// <summary>A ranked hand. Of two results of one ranking the higher <see cref="Id"/> wins, then the higher <see cref="Total"/>.</summary>
public sealed class HandResponse : IComparable<HandResponse>
{
    /// <summary>The kind of hand (<see cref="HandIds"/>); in high card flush the size of the flush.</summary>
    public int Id { get; set; }

    public long Total { get; set; }

    /// <summary>The cards that make the hand.</summary>
    public List<Card> Cards { get; set; } = [];

    /// <summary>High card flush only: the longest run in one suit, lowest first.</summary>
    public List<Card> Straight { get; set; } = [];

    public string[] GetCards => [.. Cards.Select(card => card.Value)];

    public string AllCards(string separator) => string.Join(separator, GetCards);

    public void Clear()
    {
        Id = 0;
        Total = 0;
        Cards = [];
        Straight = [];
    }

    public int CompareTo(HandResponse? other) => other is null ? 1 : (Id, Total).CompareTo((other.Id, other.Total));
}
