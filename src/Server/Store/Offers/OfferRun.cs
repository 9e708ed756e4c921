namespace Vell.Server;

/// <summary>One time that an offer is on sale, between two Unix seconds.</summary>
sealed record OfferRun(Offer Offer, long Start, long End)
{
    /// <summary>A purchase comes back with it. Two offers may begin at the same moment.</summary>
    public string ScheduleId => $"{Offer.Id}-{Start}";
}
