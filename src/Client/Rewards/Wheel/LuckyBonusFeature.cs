/*
 * Ties the lucky wheel to the app's badges, state updates and purchases, and hands the real work
 * to LuckyCountdown and LuckyBonusV2.
 */
namespace Vell.Client;

sealed class LuckyBonusFeature : Feature
{
    static BonusStateResponse State => Values.BonusState;

    public override IEnumerable<Badge> Badges =>
    [
        new(CircleType.LuckyBonus, () => State.IsReady && State.IsLuckyNotification()),
        new(CircleType.LuckyVideoCount, () => (int)(Values.GameSettings?.Config.Limits.LuckyVideo - State.LuckyVideoCount ?? 0)),
    ];

    public override void StateArrived(BonusStateResponse state)
    {
        ScheduleNotification.Add(state.LuckyTime, NotificationType.LuckyBonus, repeat: false);
        // Start reads Values.BonusState and not the argument, so the new state must be stored
        // there by now.
        LuckyCountdown.Start();
    }

    public override void Purchased(PurchaseSuccess result, bool endsOffer)
    {
        if (result.ProductType == ProductType.LuckySpin) LuckyBonusV2.PurchaseSuccess(result);
    }
}
