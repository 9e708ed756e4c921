/*
 * Tests offers that run for a limited time: their calendar, ordered steps, free products, packs
 * and clubs that pay by the day, and event points. A run is named by its offer id together with
 * its schedule id, and most tests depend on that pair, since the same offer can come back with a
 * new schedule. Start forces an offer to run and returns this pair, Send buys under it, and
 * ContentOf shows which steps are locked. Days are skipped by server command, after which the
 * player signs in again.
 */
using static Vell.Rules.DayOfferState;

namespace Vell.Server.Tests;

public class OfferTests : StoreTest
{
    [Fact]
    public void Three_offers_run_at_any_time_and_every_one_within_a_week()
    {
        var calendar = World.Get<OfferCalendar>();
        HashSet<Offer> seen = [];
        // Twenty-eight steps of a quarter day make up the seven days in which every offer has to
        // turn up.
        for (var quarter = 0; quarter < 28; quarter++)
        {
            var running = World.Run(calendar.Running);
            // Counts just the offers that take turns, as others may run beside them.
            Assert.Equal(3, running.Count(run => run.Offer.TakesTurns));
            seen.UnionWith(running.Select(run => run.Offer));
            Server.Command("days 0.25");
        }

        Assert.Equal(calendar.All.Count, seen.Count);
    }

    [Fact]
    public async Task An_ordered_offer_is_sold_step_by_step_until_it_is_used_up()
    {
        var player = await Player();
        var ladder = await Start(player, "ladder");
        var first = (await Send(player, Paid("offer_ladder_3"), ladder)).Result!;
        Assert.Equal((2_104_200_000, 15), (first.PurchaseInChip, first.PurchaseInGold));
        // The step that was bought is locked again and the second one is open, so there is one way
        // forward at a time.
        Assert.Equal([true, false, true], (await ContentOf(player, ladder)).Products.Select(product => product.IsLocked));

        // The second has lost its offer's ids on the way.
        Assert.Equal(PurchaseStatus.Success, (await Send(player, Paid("offer_ladder_5"))).Status);
        // The last step uses up the offer. The status tells the client to remove it, and the list
        // no longer has it.
        Assert.Equal(PurchaseStatus.SuccessAndRemove, (await Send(player, Paid("offer_ladder_10"), ladder)).Status);
        Assert.DoesNotContain(await OffersOf(player), offer => offer.OfferId == "ladder");
    }

    [Fact]
    public async Task A_purchase_that_comes_after_its_offer_is_delivered_and_leaves_the_next_run_alone()
    {
        var player = await Player();
        var over = await Start(player, "ladder");
        await Send(player, Paid("offer_ladder_3"), over);

        player = await Tomorrow(7);
        var anew = await Start(player, "ladder");
        // The new run is moved to its second step, so that a late purchase wrongly counted for it
        // would show in the locks at the end.
        await Send(player, Paid("offer_ladder_3"), anew);
        Assert.Empty((await ContentOf(player, over)).Products);

        // The old run has no products to show any more, yet what was paid for under it is still
        // delivered, here 40 gold.
        Assert.Equal(40, (await Send(player, Paid("offer_ladder_5"), over)).Result!.PurchaseInGold);

        // The last has lost its offer's ids on the way, and stands for no step of the new run.
        Assert.Equal(PurchaseStatus.Success, (await Send(player, Paid("offer_ladder_10"))).Status);
        // The third product was bought while the new run stood at its second, so the locks have
        // not moved.
        Assert.Equal([true, false, true], (await ContentOf(player, anew)).Products.Select(product => product.IsLocked));
    }

    [Fact]
    public async Task A_free_product_is_given_once_in_its_turn_and_only_in_a_real_run()
    {
        var player = await Player();
        var trail = await Start(player, "trail");
        // Taken after the offer has started and before the first product is collected, as the base
        // for the sum at the end.
        var gold = BooksOf(player).Gold;

        Assert.Empty(await Collect("offer_trail_free_1"));
        // A schedule id that belongs to no run gives nothing, even for the product whose turn it
        // is.
        Assert.Empty(await Collect("offer_trail_free_0", schedule: "12345"));
        Assert.Single(await Collect("offer_trail_free_0"));
        Assert.Empty(await Collect("offer_trail_free_0"));
        Assert.Single(await Collect("offer_trail_free_1"));
        Assert.Empty(await Collect("offer_trail_3"));
        // The two products that were given make 3 gold together. The four refused attempts add
        // nothing.
        Assert.Equal(gold + 3, BooksOf(player).Gold);

        // Without a schedule of its own the call uses the run that was started above.
        async Task<List<SideProduct>> Collect(string productId, string? schedule = null) =>
            (await player.Ask<OfferFreeResult>($"/product/CollectFreeOffer/trail/{schedule ?? trail.ScheduleId}/{productId}")).Model;
    }

    [Fact]
    public async Task A_weekly_pack_pays_a_seventh_a_day_beyond_the_end_of_its_offer()
    {
        var player = await Player();
        var weekly = await Start(player, "weekly");
        Assert.Empty((await Collect()).SeriesOffers);
        // The first purchase pays no chips at once, as they come day by day. A second one in the
        // same run cannot start another series and is paid out in chips instead.
        Assert.Equal(0, (await Send(player, Paid("offer_weekly_5"), weekly)).Result!.PurchaseInChip);
        var again = (await Send(player, Paid("offer_weekly_5"), weekly)).Result!;
        Assert.Equal((ProductType.Chip, true), (again.ProductType, again.PurchaseInChip > 0));

        var before = BooksOf(player).Chips;
        Assert.Equal([Collected], (await Collect()).SeriesOffers[0].Days);
        Assert.Empty((await Collect()).SeriesOffers);
        // A seventh of 6,143,375,000 is 877,625,000 without remainder, and the second call on the
        // same day adds nothing to it.
        Assert.Equal(before + 6_143_375_000 / 7, BooksOf(player).Chips);

        player = await Tomorrow(6);
        // Collect reads the variables player and weekly when it is called, so the calls below use
        // the new client and this listing.
        weekly = (await OffersOf(player)).Single(offer => offer.OfferId == "weekly");
        Assert.True(Use.Cast<DynamicOfferBonusResponse>(weekly.O)!.IsCollectable);
        var last = await Collect();
        Assert.True(last.IsLast);
        // Six days later it is the seventh day. The five missed days stay uncollected and are not
        // paid afterwards, and the series ends.
        Assert.Equal([Collected, .. Enumerable.Repeat(UnCollected, 5), Collected], last.SeriesOffers[0].Days);
        Assert.Empty((await Collect()).SeriesOffers);
        Assert.False(new DailySeries { FirstDay = 10 }.IsDue(today: 9)); // the clock was set back

        Task<SeriesCollectResult> Collect() => player.Ask<SeriesCollectResult>($"/bonus/SeriesOfferCollect/weekly/{weekly.ScheduleId}/offer_weekly_5");
    }

    [Fact]
    public async Task The_club_pays_each_of_its_days_once_however_long_the_member_stays_away()
    {
        var player = await Player();
        await Send(player, Paid("offer_club_10"), await Start(player, "club"));

        player = await Tomorrow(2);
        // Asked twice on purpose: the repeat must not turn the two days' gift into more.
        await player.Ask<bool>("/product/Purchases/Subscription/offer_club_10");
        await player.Ask<bool>("/product/Purchases/Subscription/offer_club_10");
        Assert.Equal(2_000_000_000, await NextGift(player));

        Server.Command("days 30");
        var back = NewClient();
        // Has to come before Connect, which puts the token into the address.
        await back.SignIn(new() { Sn = SN.GuestAndroid, Key = "device" });
        await back.Connect();
        // Thirty days away bring 5,000,000,000 where two brought 2,000,000,000, so the gift does
        // not grow with the absence without end.
        Assert.Equal(5_000_000_000, await NextGift(back));

        static async Task<long> NextGift(TestClient member)
        {
            // Other chips may arrive under the same push name and are skipped. The loop also ends
            // when the line closes, because Expect then throws.
            while (true)
            {
                if (await member.Expect<ChipSended>("ChipReceive") is { Type: PlayerRequestType.VellGift } gift) return gift.Chip;
            }
        }
    }

    [Fact]
    public async Task An_event_sells_its_points_while_it_runs_and_never_unasked()
    {
        var player = await Player();
        Server.Command("event step");
        var state = await player.Ask<BonusStateResponse>("/bonus/State");
        var offer = state.Offers.Single(listed => listed.OfferId == state.Events[0].Event.GameInOfferId);
        // The event's offer lasts exactly as long as the event and does not open by itself.
        Assert.Equal((false, state.Events[0].TimeLeft), (offer.AutoShow, offer.TimeLeft));

        var bought = (await Send(player, Paid((await ContentOf(player, offer)).Products[0].Id), offer)).Result!;
        Assert.Equal(("step", 150), (bought.EventId, bought.EventPoint));
        Assert.Equal(150, (await player.Ask<BonusStateResponse>("/bonus/State")).Events[0].UserEvent.Point);

        Server.Command("event pop");
        // With the new event its own offer is the one left that does not show itself, so that of
        // the step event is gone.
        Assert.Equal(["pop_points"], (await OffersOf(player)).Where(listed => !listed.AutoShow).Select(listed => listed.OfferId));
    }

    static Task<DynamicOfferResponse> ContentOf(TestClient player, OfferScheduleResult offer) =>
        player.Ask<DynamicOfferResponse>($"/product/DynamicOffers/{offer.OfferId}/{offer.ScheduleId}");
}
