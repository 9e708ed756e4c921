namespace Vell.Client;

/// <summary>What a purchase is made from and for whom.</summary>
public readonly record struct PurchaseContext(string? OfferId, string? ScheduleId, string? ToUserId)
{
    /// <summary>That of the purchase last begun or sent.</summary>
    public static PurchaseContext Last
    {
        get => AccountState.Of<InProgress>().Context;
        set => AccountState.Of<InProgress>().Context = value;
    }

    /// <summary>That of a product's purchase. What is not known is what the local settings remember, also from an earlier run.</summary>
    public static PurchaseContext Of(string productId, PurchaseContext known = default)
    {
        if (string.IsNullOrEmpty(known.OfferId) && Master.GetPurchaseHistory().FindLast(begun => begun.ProductId == productId) is { } noted)
            known = known with { OfferId = noted.OfferId, ScheduleId = noted.ScheduleId };
        return LocalSettings.Has(productId) ? known with { ToUserId = LocalSettings.GetString(productId) } : known;
    }

    /// <summary>Posts an entry of the purchase log.</summary>
    public void Log(PurchaseProcessState state, string productId, PurchaseProcessRequest? details = null)
    {
        var entry = details ?? new();
        entry.State = state;
        entry.UserId = Values.MyInfo.UserId;
        entry.ProductId = productId;
        entry.OfferId = OfferId;
        entry.OfferScheduleId = ScheduleId;
        entry.ToUserId = ToUserId;
        entry.CreatedDate = Use.GetTime;
        Api.Products.SetPurchaseLog(entry);
    }

    sealed class InProgress
    {
        public PurchaseContext Context { get; set; }
    }
}
