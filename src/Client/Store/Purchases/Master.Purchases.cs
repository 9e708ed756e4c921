namespace Vell.Client;

// A paid purchase's way to the server and back.
public static partial class Master
{
    const double ResendSeconds = 10;

    /// <summary>A purchase is booked. For open screens: see <see cref="PurchaseFollowing"/>.</summary>
    public static event Action<PurchaseResponse>? Purchased;

    /// <summary>Nothing more will be heard for now of the purchase of this product, however it went.</summary>
    public static event Action<string>? PurchaseEnded;

    /// <summary>One slot: the screen that was shown last holds it.</summary>
    public static Action<LoadPurchaseType>? LoadPurchase { get; set; }

    /// <summary>Hears the schedule id of an offer that a purchase has used up.</summary>
    public static Action<string?>? LoadPurchaseClose { get; set; }

    public static void SetPurchaseProcess(string productId, string? offerId, string? scheduleId, string? toUserId)
    {
        if (PurchaseHistory.Begin(productId, offerId, scheduleId))
            new PurchaseContext(offerId, scheduleId, toUserId).Log(PurchaseProcessState.Start, productId);
    }

    /// <param name="heard">Runs first, for a reply as for a failure.</param>
    public static void SendPurchase(StoreProduct paid, PurchaseContext context, Action heard)
    {
        var id = paid.Definition.StoreSpecificId;
        var buyer = Values.MyInfo.UserId;
        Api.Products.SendPurchase(paid, context, reply => Hear(() => Answered(reply)), () => Hear(Failed));

        void Hear(Action handle)
        {
            heard();
            if (Values.MyInfo.UserId == buyer) Logger.Guard("SendPurchase", handle);
            EndPurchase(id, LoadPurchaseType.CloseLoader);
        }

        void Answered(PurchaseResponse reply)
        {
            if (reply.Status is PurchaseStatus.Success or PurchaseStatus.SuccessAndRemove && reply.Result is { } result)
            {
                Purchaser.Instance.PendingPurchaseValidated(id);
                result.OfferId ??= context.OfferId;
                result.OfferScheduleId ??= context.ScheduleId;
                PurchaseResults.Apply(reply, result, paid);
                new PurchaseContext(result.OfferId, result.OfferScheduleId, context.ToUserId).Log(PurchaseProcessState.Success, id);
            }
            else if (reply.Status == PurchaseStatus.AlreadyPurchased)
            {
                Purchaser.Instance.PendingPurchaseValidated(id);
                Ledger.ReplyLost(); // the first one
                Toast.Tell("✅", "Purchase/Already");
            }
            else
            {
                Toast.Tell("🚫", "Purchase/Refused");
                if (reply.Status != PurchaseStatus.Failed) return;
                Purchaser.Instance.PendingPurchaseValidated(id);
                Ledger.ReplyLost(); // an earlier sending may have been carried out
                context.Log(PurchaseProcessState.ApiFail, id, new() { Message = nameof(PurchaseStatus.Failed) });
            }
        }

        void Failed()
        {
            Logger.Log("SendPurchase error", null, $"product:{id} transaction:{paid.TransactionID}", "info");
            (context with { ToUserId = null }).Log(PurchaseProcessState.ApiFail, id);
            Toast.Tell("⏳", "Purchase/Pending");
            CoroutineDictionary.PlayNewCoroutine(nameof(SendPurchase), SendAgain, ResendSeconds);
        }

        // Without a line the next greeting sees to it.
        static void SendAgain()
        {
            if (Connection.Socket.IsConnected) Purchaser.Instance.Service.Restore();
        }
    }

    internal static void EndPurchase(string productId, LoadPurchaseType how)
    {
        PurchaseEnded?.Invoke(productId);
        LoadPurchase?.Invoke(how);
    }

    internal static void AnnouncePurchase(PurchaseResponse reply)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(Purchased)) Logger.Guard(nameof(Purchased), () => listener(reply));
    }
}
