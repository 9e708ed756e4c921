/*
 * Turns a successful server reply into new balances and then into what the player sees. The totals
 * are written before features and listeners are told, so these read the new values. The banner,
 * album pack and analytics come last.
 */
namespace Vell.Client;

/// <summary>Books what the server has granted for a purchase, and then shows it.</summary>
static class PurchaseResults
{
    public static void Apply(PurchaseResponse reply, PurchaseSuccess result, StoreProduct paid)
    {
        BookTotals(result);
        Features.Tell(feature => feature.Purchased(result, endsOffer: reply.Status == PurchaseStatus.SuccessAndRemove));
        Master.AnnouncePurchase(reply);

        Viewers.PurchaseScreen.Show(result);
        if (result.AlbumPack is { } pack && Use.CheckAlbumIsUsable())
            AlbumPacks.Open(pack, isNext: true, isPurchase: true);

        AnalyticsEvents.PurchaseEvent(result, paid);
        AnalyticsEvents.EventSend("purchasesuccess");
    }

    static void BookTotals(PurchaseSuccess result)
    {
        var me = Values.MyInfo;
        if (result.ProductType != ProductType.GiftChip) me.Chip = Ledger.Chips(result.TotalChip);
        me.Gold = Ledger.Gold(result.TotalGold);

        // Needs the old level beside the new one, so it must run before the next line overwrites
        // it.
        AnalyticsEvents.VipEvent(me.VipInfo.VipLevel, result.VipLevel);
        me.VipInfo.VipLevel = result.VipLevel;
        // Capped before the cast: 3,000,000,000 points become 2,147,483,647.
        me.VipInfo.CurrentPoint = (int)Math.Min(result.VipPoints, int.MaxValue);
        VipLeagueMultiplier.UpdateVipLeagueMultiplier();
        Features.Tell(feature => feature.TakeTotals(result));
    }
}
