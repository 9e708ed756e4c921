using System.Globalization;

namespace Vell.Server;

/// <summary>One time that an offer is on sale, between two Unix seconds.</summary>
sealed record OfferRun(Offer Offer, long Start, long End)
{
    public string ScheduleId => Start.ToString(CultureInfo.InvariantCulture);
}
