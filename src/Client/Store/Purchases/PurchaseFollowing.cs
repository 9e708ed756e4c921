namespace Vell.Client;

/// <summary>How a screen hears of purchases. Call each once, when it is built.</summary>
public static class PurchaseFollowing
{
    extension(Control screen)
    {
        /// <summary>Takes <see cref="Master.LoadPurchase"/> whenever the screen is shown, and leaves it alone once another has taken it.</summary>
        public void FollowPurchases(Action<LoadPurchaseType> follow) => screen.WhileShown(() => Master.LoadPurchase = follow, () =>
        {
            if (Master.LoadPurchase == follow) Master.LoadPurchase = null;
        });

        /// <summary>After a purchase has been booked, while the screen is shown.</summary>
        public void WhenPurchased(Action<PurchaseResponse> take) =>
            screen.WhileShown(() => Master.Purchased += take, () => Master.Purchased -= take);

        /// <inheritdoc cref="WhenPurchased(Control, Action{PurchaseResponse})"/>
        public void WhenPurchased(ProductType type, Action<PurchaseResponse> take) => screen.WhenPurchased(reply =>
        {
            if (reply.Result?.ProductType == type) take(reply);
        });
    }
}
