namespace Vell.Server;

/// <summary>A player before one run of an offer.</summary>
sealed record OfferVisit(World World, Account Account, OfferRun Run)
{
    public long SecondsLeft => World.SecondsUntil(Run.End);

    /// <summary>The ids of the products that the player has had in this run.</summary>
    public IReadOnlyList<string> Taken => Account.Peek<OfferBook>()?.Runs.GetValueOrDefault(Run.Offer.Id)?.GetValueOrDefault(Run.Start) ?? [];

    /// <summary>
    /// The player has had something of a later run, so the clock was set back, and that gives nothing until a new date comes.
    /// What was had in this run may be forgotten.
    /// </summary>
    public bool IsPast => !World.Gifts.IsNewDate && Account.Peek<OfferBook>()?.Runs.GetValueOrDefault(Run.Offer.Id)?.Keys.Any(start => start > Run.Start) == true;

    public void Take(string productId)
    {
        var all = Account.State<OfferBook>().Runs;
        var runs = all.GetValueOrDefault(Run.Offer.Id) ?? [];
        runs[Run.Start] = [.. Taken.Union([productId])];
        all[Run.Offer.Id] = runs.OrderBy(run => run.Key).TakeLast(OfferBook.RunsKept).ToDictionary();
    }
}
