/*
 * Shows a subscription as two rows of benefits, with one key to buy it. Initialize calls Fill once
 * for each row, and Fill picks the side products by their ProcessType. A locked product means that
 * the player is a member: the key then sells nothing and says so, and the offer's schedule is
 * removed.
 */
namespace Vell.Client;

/// <summary>The club: what a subscription grants at once, and what on every day.</summary>
[ScreenAddress(OfferScreens.Club)]
public sealed partial class WeeklySubscriptionPanel : DynamicPartialOffer
{
    public WeeklySubscriptionPanel()
    {
        InitializeComponent();
        hideDSOChip = hideDSOGold = false;
        Daily.Text = Localization.Text("Offers/Club/EveryDay", ("days", StandInReceipt.SubscriptionDays));
    }

    public override void Initialize(DynamicOfferResponse response, OfferScheduleResult offerScheduleResult, bool purchaseSuccess)
    {
        // The reply must hold at least one product; only the first is read.
        var membership = response.Products[0];
        Stage.Dress(offerScheduleResult);
        Fill(ClubInstantly, membership, SideProductProcessType.BuyPurchase);
        Fill(ClubEveryDay, membership, SideProductProcessType.OfferIn);

        // Sell comes first, so the member's text set below replaces whatever it put on the key.
        Buy.Sell(membership.IsLocked ? null : Use.FindProduct(membership.Id), offerScheduleResult);
        if (!membership.IsLocked) return;
        Buy.Content = Localization.Text("Offers/Club/Member");
        OfferSchedules.Remove(offerScheduleResult.ScheduleId);
    }

    static void Fill(Panel cards, DynamicProduct membership, SideProductProcessType when)
    {
        cards.DestroyChildren();
        // False sorts before true, so chips come first; the sort is stable and leaves the others
        // in the order of the reply.
        var granted = membership.SideProducts.Where(side => side.ProcessType == when).OrderBy(side => side.Type != SideProductType.Chip);
        foreach (var benefit in granted.Select(side => Benefit.Of(side.Type, side.Model)).OfType<Benefit>())
            cards.Add(BenefitView.Small(benefit, 100));
    }
}
