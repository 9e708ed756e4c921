/*
 * Merges the offers now running with the stored entries on their show and expiry times, saves the
 * merged list and starts a countdown for each running offer. The countdown writes the time left
 * back into the offer and raises OnSpecialOfferTimeTick.
 */
namespace Vell.Client;

public static partial class VellEventHandler
{
    /// <summary>Kind, time text, offer id, schedule id, ended.</summary>
    public static event Action<ProductType, string, string, string, bool>? OnSpecialOfferTimeTick;

    public static void SetSpecialOffers()
    {
        var now = Use.GetTime;
        var live = Values.BonusState.Offers?.Where(offer => offer.TimeLeft > 0).ToList() ?? [];
        // An offer may run again under its id; what is known of the last run is then outdated.
        var stored = StoredList.Read<OfferShowSequence>(Values.OfferShowSequenceKey);
        var known = stored.FindAll(entry => live.Exists(offer => offer.OfferId == entry.Id && (entry.ExpireTime > now || offer.ExpireTime > 0)));
        // A new entry takes over a show time that is still ahead. With now at 1000, ExpireTime 0
        // and TimeLeft 600, it expires at 1600.
        var fresh = live.Where(offer => !known.Exists(entry => entry.Id == offer.OfferId)).Select(offer => new OfferShowSequence
        {
            Id = offer.OfferId,
            AutoShow = offer.AutoShow,
            ShowTime = stored.Find(entry => entry.Id == offer.OfferId && entry.ShowTime > now)?.ShowTime ?? 0,
            ExpireTime = now + (offer.ExpireTime < 1 ? offer.TimeLeft : offer.ExpireTime),
        });
        // An offer that is not running keeps its entry only while its show time is still ahead.
        var resting = stored.Where(entry => entry.ShowTime > now && !live.Exists(offer => offer.OfferId == entry.Id));
        Values.OfferShowSequence = [.. known, .. fresh, .. resting];
        StoredList.Write(Values.OfferShowSequenceKey, Values.OfferShowSequence);

        live.ForEach(StartOffer);
    }

    static void StartOffer(OfferScheduleResult offer)
    {
        var hasTile = offer.Type is >= ProductType.Offer1 and <= ProductType.Offer3;
        // Types outside the range leave both ids empty, so their timer name depends on the type
        // alone.
        var (id, schedule) = hasTile ? (offer.OfferId ?? "", offer.ScheduleId ?? "") : ("", "");
        Start($"EndSpecialOffer{offer.Type}{id}{schedule}", offer.TimeLeft, left =>
        {
            offer.TimeLeft = (int)left;
            OnSpecialOfferTimeTick?.Invoke(offer.Type, TimeText(left), id, schedule, left == 0);
        }, () =>
        {
            if (hasTile) OnGamesChanged?.Invoke();
        });
    }
}
