/*
 * Sells cases for tickets through the flow of PrizeTab. Besides the chips, a reply may bring
 * experience, which Book stores with any chips it earned.
 */
namespace Vell.Client;

/// <summary>Cases for tickets.</summary>
public sealed class TicketCenter : PrizeTab
{
    public TicketCenter() : base(PrizeType.Ticket, "Rewards/Cases/Advice")
    {
        InfoButton.IsVisible = true;
        InfoButton.Click += (_, _) => Viewers.ChallengeSideInfo.Show();
    }

    protected override void Ask(int grade, int count, Action<RedeemRewardResult> reply, Action failed) =>
        Api.Bonus.RedeemRewardCase(grade, count, reply, failed);

    protected override void Book(RedeemRewardResult result)
    {
        PushNotifications.SetTopic("ticketspent", "true");
        // Price times count, told under the ticket counter only while this page is shown.
        if (this.IsShown) Center.SpendTickets(Settings.Config.Targets.TicketCase.Ratio(result.Case) * result.Count);
        if (result.XpEarned is not { } earned) return;

        // Must come before the next line, which overwrites the old level.
        AnalyticsEvents.LevelUpEvent(Values.MyInfo.LevelInfo.Level, earned.Now.Level);
        Values.MyInfo.LevelInfo = earned.Now;
        Books.Grant(new() { Chips = earned.Chip });
    }
}
