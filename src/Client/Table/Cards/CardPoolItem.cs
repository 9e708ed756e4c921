namespace Vell.Client;

/// <summary>A card of the pool, and whose it is at the moment.</summary>
public sealed class CardPoolItem(CardObj card)
{
    const int Nobody = -2;

    public CardObj Card { get; } = card;
    public bool IsFree { get; private set; } = true;
    public int SitNo { get; private set; } = Nobody;

    /// <summary>1 for the second hand of a split.</summary>
    public int Hand { get; private set; }
    public int Index { get; private set; }
    public bool IsHeld => SitNo != Nobody;

    public void Give(int sitNo, int hand, int index)
    {
        SitNo = sitNo;
        Hand = hand;
        Index = index;
        IsFree = false;
    }

    /// <summary>On its way off the table.</summary>
    public void Leave() => SitNo = Nobody;

    public void Reset()
    {
        SitNo = Nobody;
        Hand = 0;
        Index = 0;
        IsFree = true;
    }
}
