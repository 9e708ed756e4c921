namespace Vell.Client;

/// <summary>How a screen hears of purchases. Call each once, when it is built.</summary>
public static class PurchaseFollowing
{
    /// <summary>The handlers of the screens that are shown, the latest last.</summary>
    static readonly List<Action<LoadPurchaseType>> Followers = [];

    static void Take(Action<LoadPurchaseType> follow)
    {
        Followers.Add(follow);
        Master.LoadPurchase = follow;
    }

    static void GiveBack(Action<LoadPurchaseType> follow)
    {
        Followers.Remove(follow);
        if (Master.LoadPurchase == follow) Master.LoadPurchase = Followers.LastOrDefault();
    }

    extension(Control screen)
    {
        /// <summary>Takes <see cref="Master.LoadPurchase"/> whenever the screen is shown, and gives it back to the screen below.</summary>
        public void FollowPurchases(Action<LoadPurchaseType> follow) => screen.WhileShown(() => Take(follow), () => GiveBack(follow));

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
