/*
 * Tests what a player's inbox pays and lists: prizes, friends' gifts, video rewards, chip
 * transfers and referrals. Each test brings about its state through server commands or directly in
 * the world, then acts over HTTP as a client would. Results are checked twice where money moves,
 * in the reply and in the account read through On. The client's Me is a snapshot that changes only
 * when a CurrentUserInfo push is read, so it serves as the balance from before the payment.
 */
using System.Net;

namespace Vell.Server.Tests;

public class InboxTests : SocialTest
{
    [Fact]
    public async Task A_prize_pays_once_and_only_at_its_own_door()
    {
        var ann = await Player();
        Server.Command("prize Lottery 5m");
        var id = (await ann.Expect<ChipSended>("ChipReceive")).RequestId;
        // The raised VIP level must not touch the prize: the balance below grows by exactly
        // 5,000,000, while friends' gifts in the next test do get a VIP extra.
        On(ann, account => account.Info.VipInfo.VipLevel = 4);

        // The right door comes third and then once more, so the states 0, 0, 1, 0 show that wrong
        // doors neither pay nor use up the prize, and that a repeat pays nothing.
        var doors = new[] { "AcceptGift", "AcceptPurchasedGift", "AcceptVellGift", "AcceptVellGift" };
        var states = new List<int>();
        foreach (var door in doors) states.Add((int)(await ann.Ask<AcceptGiftResponse>($"/bonus/{door}/{id}")).State);
        Assert.Equal([0, 0, 1, 0], states);
        Assert.Equal(ann.Me.Chip + 5_000_000, On(ann, account => account.Info.Chip));
        Assert.Equal(0, (await ann.Ask<BonusStateResponse>("/bonus/State")).GiftCollected);
    }

    [Fact]
    public async Task Gifts_stop_at_the_daily_limit_and_go_on_the_next_day()
    {
        var ann = await Player();
        Server.Command("friends 12");
        On(ann, account => account.Info.VipInfo.VipLevel = 2);

        var all = (await ann.Ask<AcceptGiftResponse>("/bonus/AcceptGiftAll")).AcceptGifts;
        Assert.Equal(10, all.Count);
        // Multiplied before it is divided, because 13 / 10 alone is 1 in whole numbers. A reward
        // of 1,000 gives 1,300 at VIP level 2.
        Assert.All(all, gift => Assert.Equal(gift.Earnings.Reward * 13 / 10, gift.Earnings.GrantedReward));
        Assert.Equal(ann.Me.Chip + all.Sum(gift => gift.Earnings.GrantedReward), On(ann, account => account.Info.Chip));
        Assert.Equal(AcceptGiftState.DailyLimit, (await ann.Ask<AcceptGiftResponse>("/bonus/AcceptGiftAll")).State);

        Server.Command("days 1");
        // Signing in replaces the client's token, which does not outlast the day that was skipped.
        await ann.SignIn(new() { Sn = SN.GuestAndroid, Key = "device" });
        Assert.Equal(2 + 6, (await ann.Ask<AcceptGiftResponse>("/bonus/AcceptGiftAll")).AcceptGifts.Count);
    }

    [Fact]
    public async Task An_overflowing_inbox_loses_no_prize_and_a_video_pays_once()
    {
        var ann = await Player();
        World.Run(() =>
        {
            var account = World.Accounts.Find(ann.Me.UserId)!;
            // Thirty more than the list shows. The 100 rows must still add up to 130 times 1,000
            // chips, so what has no row of its own is kept in the sum.
            for (var i = 0; i < 130; i++) World.Inbox.Put(account, PlayerRequestType.CoinFlip, 1000);
            World.Inbox.OfferVideo(account, PlayerRequestType.TicketVideo, 777);
        });
        var rows = await ann.Ask<List<PlayerRequest>>("/friend/Requests");
        Assert.Equal((100, 130_000), (rows.Count, rows.Sum(row => row.Chip)));

        // The offer was made for the ticket video, so the daily video finds nothing to pay and
        // leaves the 777 chips for the right call.
        Assert.Equal(0, (await ann.Ask<BonusResponse>("/bonus/DailyVideo", new AdInfo())).Success);
        Assert.Equal(777, (await ann.Ask<BonusResponse>("/bonus/VideoTicket", new AdInfo())).Chip);
        Assert.Equal(0, (await ann.Ask<BonusResponse>("/bonus/VideoTicket", new AdInfo())).Success);
    }

    [Fact]
    public async Task Transfers_are_paged_and_filtered()
    {
        var (ann, bob) = (await Player("ann"), await Player("bob"));
        World.Run(() =>
        {
            var (from, to) = (World.Accounts.Find(ann.Me.UserId)!, World.Accounts.Find(bob.Me.UserId)!);
            for (var chips = 1; chips <= 21; chips++) World.Inbox.Put(to, PlayerRequestType.ChipGift, chips, from: from);
        });
        // Pages count from zero and run from the newest down. With 21 transfers, page 1 is the
        // second and holds just the oldest, of 1 chip, which means 20 to a page.
        var last = await ann.Ask<PagingModel<List<ChipTransfer>>>("/user/ChipTransfer/True?p=1");
        Assert.Equal((2, 1), (last.TotalPage, Assert.Single(last.Data!).Chip));
        Assert.Equal(0, (await ann.Ask<PagingModel<List<ChipTransfer>>>("/user/ChipTransfer/False?p=0")).Total);
        // A page below zero is answered with the first one, which starts with the newest transfer,
        // of 21 chips.
        Assert.Equal(21, (await bob.Ask<PagingModel<List<ChipTransfer>>>("/user/ChipTransfer?p=-5")).Data![0].Chip);
    }

    [Fact]
    public async Task A_referral_welcomes_the_newcomer_at_once_and_the_referrer_at_level_ten_and_is_removed_for_gold()
    {
        var (ann, bob) = (await Player("ann"), await Player("bob"));
        Assert.Equal(0, (await Redeem(ann, ann)).Success);
        Assert.Equal(ReferralRules.Welcome, (await Redeem(bob, ann)).Reward);
        // Bob already has a referrer, and Ann cannot take as hers the player she referred herself.
        Assert.Equal((0, 0), ((await Redeem(bob, ann)).Success, (await Redeem(ann, bob)).Success));

        Assert.Equal(HttpStatusCode.OK, await bob.StatusOf("/user/RemoveReferrer/-"));
        // The referrer cannot undo the tie from her side, and the refused attempt costs her no
        // gold. Bob alone pays the 10.
        Assert.Equal(HttpStatusCode.Conflict, await ann.StatusOf($"/user/RemoveReferrer/{bob.Me.UserId}"));
        Assert.Equal((ann.Me.Gold, bob.Me.Gold - 10), (On(ann, account => account.Info.Gold), On(bob, account => account.Info.Gold)));
        // The tie can be made anew, but the welcome is not paid a second time. The loop below
        // needs this tie for Ann to earn.
        var again = await Redeem(bob, ann);
        Assert.Equal((1, 0), (again.Success, again.Reward));

        // Each rise brings the referrer a quarter of its 400 chips, and level 10 adds the welcome:
        // 100, then Welcome + 100, then 100 again.
        foreach (var (level, earned) in new[] { (9, 100), (10, ReferralRules.Welcome + 100), (11, 100) })
        {
            On(bob, account =>
            {
                account.Info.LevelInfo.Level = level;
                World.Get<Referrals>().LevelRose(account, new() { Chip = 400 });
                return true;
            });
            Assert.Equal(earned, await ann.Ask<long>("/user/ReferralsClaimChip"));
            Assert.Equal(0, await ann.Ask<long>("/user/ReferralsClaimChip"));
        }

        // The code is the owner's user id, sent in capitals to show that its case does not matter.
        static Task<ReferralsClaimResponse> Redeem(TestClient player, TestClient owner) =>
            player.Ask<ReferralsClaimResponse>($"/user/ReferralsClaimCode/{owner.Me.UserId.ToUpperInvariant()}");
    }
}
