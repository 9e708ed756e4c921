namespace Vell.Server;

/// <summary>Something that the calendar puts on sale once a week. A feature names its own in <see cref="Feature.Offers"/>.</summary>
class Offer(string id, ProductType type)
{
    public string Id => id;
    public ProductType Type => type;

    /// <summary>On the picture host.</summary>
    public string Picture { get; init; } = "";

    public OfferShowArea[] Areas { get; init; } =
        [OfferShowArea.Lobby, OfferShowArea.ChipStore, OfferShowArea.OfferStore, OfferShowArea.AutoShow, OfferShowArea.OfferTab];

    /// <summary>One that does not has an <see cref="OwnRun"/> instead.</summary>
    public virtual bool TakesTurns => true;

    public virtual OfferRun? OwnRun(World world) => null;

    /// <summary>It has nothing more for this player in this run, and is not listed.</summary>
    public virtual bool IsUsedUp(OfferVisit visit) => false;

    /// <summary>The event whose points it gives.</summary>
    public virtual string? EventId(World world) => null;

    /// <summary>Something waits in it.</summary>
    public virtual bool IsCollectable(OfferVisit visit) => false;

    /// <summary>The start of an earlier run from which the player still has something to get; it keeps the offer listed.</summary>
    public virtual long? Unfinished(World world, Account account) => null;
}
