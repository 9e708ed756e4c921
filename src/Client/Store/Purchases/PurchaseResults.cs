namespace Vell.Client;

/// <summary>Books what the server has granted for a purchase, and then shows it.</summary>
static class PurchaseResults
{
    public static void Apply(PurchaseResponse reply, PurchaseSuccess result, StoreProduct paid)
    {
        BookTotals(result);
        Values.BonusState.LastPurchaseMultiSpecial = result.LastMultiPurchase ?? Values.BonusState.LastPurchaseMultiSpecial;
        BookEventPoints(result);
        AlbumPacks.Add(result.AlbumPack);

        ByType(reply, result);
        Master.AnnouncePurchase(reply);
        if (result.PurchaseInChip > 0) Values.Scripts.Room?.BuyInScreenViewer.Buyin?.SetValues();

        Viewers.PurchaseScreen.Show(result);
        if (result.AlbumPack is { } pack && Use.CheckAlbumIsUsable())
            AlbumPacks.Open(pack, isPurchase: true);

        AnalyticsEvents.PurchaseEvent(result, paid);
        AnalyticsEvents.EventSend("purchasesuccess");
    }

    /// <summary>All that the result tells as it now stands, which may be booked any number of times.</summary>
    public static void BookTotals(PurchaseSuccess result)
    {
        var me = Values.MyInfo;
        if (result.ProductType != ProductType.GiftChip) me.Chip = Ledger.Chips(result.TotalChip);
        me.Gold = Ledger.Gold(result.TotalGold);

        AnalyticsEvents.VipEvent(me.VipInfo.VipLevel, result.VipLevel);
        me.VipInfo.VipLevel = result.VipLevel;
        me.VipInfo.CurrentPoint = (int)Math.Min(result.VipPoints, int.MaxValue);
        VipLeagueMultiplier.UpdateVipLeagueMultiplier();

        AlbumPacks.Replace(result.Album);
        if (result.ChipBox is { } box) RewardPushes.UpdateChipBox(box);
        Values.Scripts.Lobby?.SetVip();
    }

    /// <summary>What a kind of product changes or opens, whether its screen is there or not.</summary>
    static void ByType(PurchaseResponse reply, PurchaseSuccess result)
    {
        var state = Values.BonusState;
        switch (result.ProductType)
        {
            case ProductType.Multi:
                state.PurchaseMultiSpecial++;
                break;

            case ProductType.TrioWheel or ProductType.Slot or ProductType.Lottery:
                OfferGameDoors.Purchased(result);
                break;

            case ProductType.RushPass:
                Values.RushInfo = Use.Cast<RushInfo>(result.O) ?? Values.RushInfo;
                RushPass.RefreshAll();
                AnalyticsEvents.EventSend("RushPassPurchaseSuccess");
                break;

            case ProductType.Event:
                HeatRun.UpdateEventData(result);
                break;

            case ProductType.LuckySpin:
                LuckyBonusV2.PurchaseSuccess(result);
                break;

            case ProductType.Bingo:
                state.GoldBingo++;
                CircleNotifications.Check(CircleType.Bingo);
                break;

            case ProductType.Offer1 or ProductType.Offer2 or ProductType.Offer3:
                if (reply.Status == PurchaseStatus.SuccessAndRemove) RemoveOffer(result);
                AnalyticsEvents.EventSend("DinamicOfferPurchaseSuccess");
                AnalyticsEvents.SetUserProperty("offerId", result.OfferId ?? "");
                AnalyticsEvents.SetUserProperty("offerName", result.OfferName ?? "");
                break;
        }
    }

    static void RemoveOffer(PurchaseSuccess result)
    {
        OfferSchedules.Remove(result.OfferId);
        Master.LoadPurchaseClose?.Invoke(result.OfferScheduleId);
    }

    static void BookEventPoints(PurchaseSuccess result)
    {
        var running = Values.BonusState.Events.Find(scheduled => scheduled.Event?.Id == result.EventId);
        if (result.EventId is null || running?.UserEvent is not { } mine) return;
        mine.Point += result.EventPoint;
        VellEventHandler.OnPokerEventPointUpdate?.Invoke(running, true);
    }
}
