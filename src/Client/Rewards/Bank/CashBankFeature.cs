/*
 * Keeps the cash bank's amount and lights its badge once that reaches the configured pay level and
 * the player has gold.
 */
namespace Vell.Client;

sealed class CashBankFeature : Feature
{
    public override IEnumerable<Badge> Badges =>
        [new(CircleType.Cashbank, () => Values.BonusState.CashBank >= Values.GameSettings?.Config.Rewards.CashPay && Values.MyInfo.Gold > 0)];

    public static void Update(long chips)
    {
        Values.BonusState.CashBank = chips;
        CircleNotifications.Check(CircleType.Cashbank);
    }
}
