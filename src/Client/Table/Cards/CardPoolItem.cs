namespace Vell.Client;

/// <summary>A card of the pool, and whose it is at the moment.</summary>
public sealed class CardPoolItem(CardObj card)
{
    const int Nobody = -2;

    public CardObj Card { get; } = card;
    public bool IsFree { get; private set; } = true;
    public int SitNo { get; private set; } = Nobody;
    public int Index { get; private set; }
    public bool IsHeld => SitNo != Nobody;

    public void Give(int sitNo, int index) => (SitNo, Index, IsFree) = (sitNo, index, false);

    /// <summary>On its way off the table.</summary>
    public void Leave() => SitNo = Nobody;

    public void Reset() => (SitNo, Index, IsFree) = (Nobody, 0, true);
}
