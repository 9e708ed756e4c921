namespace Vell.Client;

/// <summary>A card of the pool, and whose it is at the moment.</summary>
public sealed class CardPoolItem(CardObj card)
{
    const int Nobody = -2;

    public CardObj Card { get; } = card;
    public bool IsFree => SitNo == Nobody;
    public int SitNo { get; set; } = Nobody;
    public int Index { get; set; }

    public void Reset() => (SitNo, Index) = (Nobody, 0);
}
