namespace Vell.Server;

/// <summary>A player before one run of an offer.</summary>
sealed record OfferVisit(World World, Account Account, OfferRun Run)
{
    public long SecondsLeft => World.SecondsUntil(Run.End);

    /// <summary>The ids of the products that the player has had in this run.</summary>
    public IReadOnlyList<string> Taken =>
        Account.Peek<OfferBook>()?.Progress.GetValueOrDefault(Run.Offer.Id) is { } progress && progress.Start == Run.Start ? progress.Taken : [];

    /// <summary>A purchase that comes late, when the offer runs anew, leaves the new run alone.</summary>
    public void Take(string productId)
    {
        var all = Account.State<OfferBook>().Progress;
        if (all.GetValueOrDefault(Run.Offer.Id)?.Start > Run.Start) return;
        all[Run.Offer.Id] = new() { Start = Run.Start, Taken = [.. Taken.Union([productId])] };
    }
}
