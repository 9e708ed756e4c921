/*
 * Checks that bonuses pay the right amount, pay once, and pay nothing when they are not due. Each
 * test signs in a guest, brings the account into the wanted state with console commands, and then
 * claims over HTTP. Wealth reads chips, gold and tickets from the account itself, so a reply can
 * be compared with what was really booked. Tests that cross a day sign in again, and their local
 * helpers follow the client variable to the new connection.
 */
namespace Vell.Server.Tests;

public sealed class RewardTests : ServerTest
{
    const long M = 1_000_000;

    static readonly AdInfo Video = new();

    [Fact]
    public async Task What_is_not_due_or_not_owned_pays_nothing()
    {
        var client = await Player();
        // The guest owns a little of everything, so the requests below are refused for their
        // amounts and not because the purse is empty.
        Server.Command("tickets 14");
        Server.Command("specialcards 2 0 0");
        Server.Command("cashbank 99m");
        var before = Wealth(client);

        // The last path hides a step upwards in the name of a notification. It must not end at the
        // daily bonus.
        foreach (var path in new[] { "LevelUpReward", "HappyYear", "UsePromoCode/nothing", "NotificationBonus/..%2FDaily" })
            Assert.NotEqual(1, (await client.Ask<BonusResponse>("/bonus/" + path)).Success);
        foreach (var type in new[] { 2, 3, -1 }) Assert.Equal(0, (await client.Ask<BonusResponse>($"/bonus/LuckySpin/{type}", Video)).Success);
        // The pairs cover too many, zero, negative counts and kinds that do not exist. The last
        // count is so large that five times it wraps round to 4 in 32 bits, which would look
        // affordable if the product were taken as an int.
        foreach (var values in new[] { "0/3", "1/1", "0/0", "0/-1", "-1/1", "3/1", "0/858993460" })
        {
            Assert.False((await client.Ask<RedeemRewardResult>("/bonus/RedeemRewardCase/" + values)).Success);
            Assert.False((await client.Ask<RedeemRewardResult>("/bonus/ExchangeSpecialCard/" + values)).Success);
        }
        foreach (var gold in new[] { 2, 0, -1, int.MaxValue }) Assert.False((await client.Ask<CashPayResponse>($"/bonus/CashPay/{gold}")).Success);
        Assert.Null((await client.Ask<GoldenWheel>("/bonus/GoldenSpin")).Earnings);
        Assert.Equal(0, (await client.Ask<ChipBoxResponse>("/bonus/ChipBoxCollect")).Reward);

        // One comparison covers all the refusals above, so nothing between the two readings may
        // pay.
        Assert.Equal(before, Wealth(client));
    }

    /// <summary>
    /// The promo code is entered with a leading blank, in small letters and with a dotless ı, and
    /// must still match ALTIN.
    /// </summary>
    [Theory]
    [InlineData("Daily")]
    [InlineData("LevelUpReward")]
    [InlineData("HappyYear")]
    [InlineData("TutorialReward")]
    [InlineData("UsePromoCode/%20altın")]
    [InlineData("LuckySpin/0")]
    [InlineData("LuckySpin/2")]
    public async Task A_claim_pays_what_it_says_and_only_once(string path)
    {
        var client = await Player();
        // All rewards are made due for every row, so each path finds its own condition met
        // whichever row runs.
        foreach (var line in new[] { "level 6", "levelrewards 2", "holiday on", "megaspins 1", "vip 3", "league 7", "code ALTIN 5" }) Server.Command(line);
        var (chips, gold, tickets) = Wealth(client);
        var body = path.StartsWith("Lucky", StringComparison.Ordinal) ? Video : null;

        var paid = await client.Ask<BonusResponse>("/bonus/" + path, body);
        var again = await client.Ask<BonusResponse>("/bonus/" + path, body);

        // A spin reports its chips in Earnings, the other claims in Chip.
        var paidChips = paid.Earnings?.GrantedReward ?? paid.Chip;
        Assert.True(paid.Success == 1 && paidChips > 0);
        Assert.NotEqual(1, again.Success);
        // The purse is read after both claims, so a second payment would show here even if its
        // reply denied it.
        Assert.Equal((chips + paidChips, gold + paid.Gold, tickets + paid.Ticket), Wealth(client));
    }

    [Fact]
    public async Task Levels_are_claimed_together_with_their_gold_tickets_and_pack()
    {
        var client = await Player();
        foreach (var line in new[] { "level 6", "levelrewards 3", "vip 1" }) Server.Command(line);
        var reply = await client.Ask<BonusResponse>("/bonus/LevelUpReward");
        // One request settles all three open levels: the chips come as one sum, with one pack and
        // the index of the level reached.
        Assert.Equal((18 * M, 1, 16, 6, 1), (reply.Chip, reply.Gold, reply.Ticket, reply.Index, reply.AlbumPacks.Count));
        // After the claim the same sum is on offer once more, this time for a video.
        Assert.Equal(18 * M, (await State(client)).LevelUpVideo);
    }

    [Fact]
    public async Task A_day_has_one_series_of_videos_whose_last_brings_the_prize()
    {
        var client = await Player();
        Assert.True(await Watch() is { Success: 1, VideoCount: 1, NextVideoTime: 0, Chip: Income.Video, Gold: 0 });
        Server.Command("videos 19");
        Server.Command("booster Video 60");
        // The booster doubles the pay for the video but not the prize for the series. The clock
        // starts at noon, so the next video is 12 hours away, at midnight.
        Assert.True(await Watch() is { VideoCount: 20, NextVideoTime: 12 * 3600, Chip: 2 * Income.Video + Income.VideoSeries, Gold: 2, AlbumPack: not null });
        Assert.NotEqual(1, (await Watch()).Success);

        // Watch reads this variable when it is called, so it has to be replaced before the next
        // video is watched.
        client = await DaysLater(1);
        Assert.True(await State(client) is { VideoStreak: 0, VideoRemaining: 20, NextVideoTime: 0 });
        Assert.True(await Watch() is { Success: 1, VideoCount: 1 });

        Task<BonusResponse> Watch() => client.Ask<BonusResponse>("/bonus/Video", Video);
    }

    [Fact]
    public async Task Video_spins_run_out_with_a_prize_and_come_back_with_the_free_spin()
    {
        var client = await Player();
        List<(int Success, int Gold)> spins = [];
        // One free spin and then four for videos. The third video spin brings the gold, and the
        // fourth is refused.
        foreach (var type in new[] { 0, 1, 1, 1, 1 }) spins.Add(await Spin(type));
        // After four hours the free spin is back, and using it opens the video spins again.
        Time.Advance(TimeSpan.FromHours(4));
        foreach (var type in new[] { 0, 1 }) spins.Add(await Spin(type));
        Assert.Equal([(1, 0), (1, 0), (1, 0), (1, 1), (0, 0), (1, 0), (1, 0)], spins);

        // The var pattern always matches. It only gives the reply a name within the expression.
        async Task<(int, int)> Spin(int type) =>
            await client.Ask<BonusResponse>($"/bonus/LuckySpin/{type}", Video) is var reply ? (reply.Success, reply.Gold) : default;
    }

    [Fact]
    public async Task The_chip_box_releases_every_tenth_hand_and_keeps_its_chips_when_its_day_ends()
    {
        var client = await Player();
        Server.Command("chipbox 14 20m");
        // Of 14 hands only one full ten is released, worth 10 million. Current remains at 14
        // million because it counts what was gathered and is not lowered by collecting, and 86 of
        // 100 hands are left.
        Assert.True(await Collect() is { Reward: 10 * M, ChipBox: { Hands: 86, Current: 14 * M, Collectable: 0, Expire: 86_400 } });

        Server.Command("days");
        client = await Player();
        // The end of the day releases the rest, 14 less 10 million, although the second ten was
        // never completed. The box then starts anew with 100 hands.
        Assert.True(await Collect() is { Reward: 4 * M, ChipBox: { Hands: 100, Current: 0, Expire: 0 } });

        Server.Command("superbox 10");
        Server.Command("chipbox 200 1b");
        Assert.True(await Collect() is { Reward: 200 * M, ChipBox: { IsSuperBox: true, Hands: 108 } });
        Server.Command("days 3");
        client = await Player();
        // The super box is over after its days, and an ordinary one has taken its place.
        Assert.True(await Collect() is { Reward: 0, ChipBox.IsSuperBox: false });

        Task<ChipBoxResponse> Collect() => client.Ask<ChipBoxResponse>("/bonus/ChipBoxCollect");
    }

    [Fact]
    public async Task Allowing_notifications_pays_the_first_time_and_declining_for_good_ends_the_question()
    {
        var client = await Player();
        Assert.Equal(NotificationPopupStatus.None, (await State(client)).ShowNotificationPopup);
        // The question is put only to somebody who has played enough, so the counter is set
        // directly.
        World.Run(() => World.Accounts.Find(client.Me.UserId)!.Played.TimePlayedProfitBigPotBigJackRefBonus[1] = 20);
        Assert.Equal(NotificationPopupStatus.Show, (await State(client)).ShowNotificationPopup);

        // An answer without permission pays nothing but does not use up the reward, which the next
        // answer still brings.
        Assert.Equal(0, await Answer(new()));
        Assert.Equal(RewardRules.NotificationChips, await Answer(new() { IsNotificationAuthorized = true }));
        Assert.Equal(0, await Answer(new() { IsNotificationAuthorized = true }));
        await Answer(new() { IsNeverShow = true });
        // Eight days and a new sign-in must not bring the question back.
        Server.Command("days 8");
        client = await Player();
        Assert.Equal(NotificationPopupStatus.None, (await State(client)).ShowNotificationPopup);

        Task<long> Answer(NotificationPreference preference) => client.Ask<long>("/user/SetNotificationPreference", preference);
    }

    static Task<BonusStateResponse> State(TestClient client) => client.Ask<BonusStateResponse>("/bonus/State");

    (long Chips, long Gold, int Tickets) Wealth(TestClient client) =>
        World.Run(() => World.Accounts.Find(client.Me.UserId) is { } account ? (account.Info.Chip, account.Info.Gold, account.Ticket) : default);
}
