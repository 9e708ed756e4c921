namespace Vell.Client;

/// <summary>Keeps the offer that each purchase under way was made from, so that one paid just before a crash is still validated for it.</summary>
public static class PurchaseHistory
{
    public static bool IsKept(string productId) => productId.StartsWith("offer", StringComparison.Ordinal);

    /// <summary>Tells whether the purchase is one to be kept.</summary>
    public static bool Begin(string productId, string? offerId, string? scheduleId)
    {
        if (!IsKept(productId) || string.IsNullOrEmpty(offerId + scheduleId)) return false;
        Change(begun => begun.Add(new() { ProductId = productId, OfferId = offerId, ScheduleId = scheduleId }));
        return true;
    }

    /// <summary>The purchase of this product was validated, cancelled or refused. Others may still be under way.</summary>
    public static void End(string productId) => Change(begun => begun.RemoveAll(purchase => purchase.ProductId == productId));

    static void Change(Action<List<PurchaseProcessResult>> change)
    {
        var begun = Master.GetPurchaseHistory();
        change(begun);
        StoredList.Write(Values.PurchasesProcessKey, begun);
    }
}
