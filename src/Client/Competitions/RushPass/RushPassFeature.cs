/*
 * Ties the rush pass to the badges, purchases and viewers of the client.
 */
namespace Vell.Client;

sealed class RushPassFeature : Feature
{
    /// <summary>
    /// The badge stays at 0 until GameSettings has arrived, so default settings can't light it.
    /// </summary>
    public override IEnumerable<Badge> Badges =>
        [new(CircleType.RushPass, () => Values.GameSettings is { } settings ? Values.RushInfo.CollectableBonus(settings.Config.Rush) : 0)];

    public override void Purchased(PurchaseSuccess result, bool endsOffer)
    {
        if (result.ProductType != ProductType.RushPass) return;
        // Stored before RefreshAll, which redraws from it. A result without a pass keeps the
        // present one.
        Values.RushInfo = Use.Cast<RushInfo>(result.O) ?? Values.RushInfo;
        RushPass.RefreshAll();
        AnalyticsEvents.EventSend("RushPassPurchaseSuccess");
    }

    [Opens(ViewerType.RushPass)]
    static void Open() => Viewers.RushPass.Show();

    [Opens(ViewerType.BuyRushPassReward)]
    static void OpenPrice() => Viewers.BuyRushPassReward.Show();
}
