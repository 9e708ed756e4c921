/*
 * Buys the store's offer games as a player and checks that each result follows from the seeds
 * shown and is paid exactly once. The tests repeat the server's calculation: they hash the
 * revealed seeds, let FairDraw turn the hash into outcomes and compare the prize and the balance
 * with it. The lottery, box and magic slot tests also put a restart, a crash or an absence between
 * purchase and prize. After a restart the player is signed in again, and the local helper
 * functions use whatever the player variable then holds.
 */
namespace Vell.Server.Tests;

public class OfferGameTests : StoreTest
{
    /// <summary>
    /// The mini slot test needs a number that leaves 1 when divided by 3, and the lottery test wins
    /// at every 50th draw.
    /// </summary>
    const int Draws = 1000;

    /// <summary>
    /// The tests with a restart or a crash have to find purchases and open games again.
    /// </summary>
    protected override bool IsSaved => true;

    Ratios Ratios => World.Settings.Config.Ratios;

    /// <summary>
    /// Slices are numbered through all rings: the middle one starts at 8 and the outer one at 16.
    /// Stops 0, 0, 7 therefore give 0, 8 and 16 + 7 = 23, while an inner stop at 5 or 4 ends the
    /// path at once.
    /// </summary>
    [Theory]
    [InlineData(5, 2, 9, new[] { 5 })]
    [InlineData(1, 3, 9, new[] { 1, 11 })]
    [InlineData(0, 0, 7, new[] { 0, 8, 23 })]
    [InlineData(4, 0, 3, new[] { 4 })]
    public void A_spin_goes_outwards_only_over_next(int inner, int middle, int outer, int[] path) => Assert.Equal(path, TrioRules.Path([inner, middle, outer]));

    /// <summary>
    /// The tests below use FairDraw on both sides and would follow a change in it unnoticed. These
    /// fixed numbers would not.
    /// </summary>
    [Fact]
    public void The_outcomes_of_a_known_hash() => Assert.Equal([1, 7, 6], FairDraw.Outcomes(Use.Sha256("abc"), TrioRules.Sizes));

    [Fact]
    public async Task Every_spin_of_the_trio_wheel_pays_what_its_announced_seeds_give_until_the_packet_is_done()
    {
        var player = await Player();
        // Has no step of its own, because the inner loop counts the spins. The last packet is
        // played to its end even when that goes past 1000.
        for (var spins = 0; spins < Draws;)
        {
            var wheel = Use.Cast<TrioWheel>((await Send(player, Paid("triowheel_3"))).Result!.O)!;
            // Read after the purchase, so only the wins of the spins lie between the two balances.
            var before = BooksOf(player).Chips;
            for (; wheel.IsSpinable; spins++)
            {
                // The second entry is the hash of the next seed. It has to be kept before the
                // spin, whose answer then reveals the seed itself in the first entry.
                var announced = wheel.ServerSeed[1];
                wheel = await player.Ask<TrioWheel>("/bonus/TrioWheelSpin");
                var stops = FairDraw.Outcomes(Use.Sha256(wheel.ServerSeed[0] + wheel.PlayerSeed[0]), TrioRules.Sizes);
                Assert.Equal(announced, Use.Sha256(wheel.ServerSeed[0]));
                // The path ends at the slice that pays, whichever ring that is in.
                Assert.Equal(TrioRules.SliceValues(Ratios, wheel.Data.StartValue)[TrioRules.Path(stops)[^1]], wheel.Amount);
            }
            // A spin too many gives null, and the balance compared next shows that it pays nothing
            // either.
            Assert.Null(await player.Ask<TrioWheel?>("/bonus/TrioWheelSpin"));
            Assert.Equal(before + wheel.Data.WinValue, BooksOf(player).Chips);
            Assert.Equal(wheel.Data.WinValue >= 1.5 * wheel.Data.MinValue, wheel.AlbumPack is not null);
        }
    }

    [Fact]
    public async Task Every_pull_of_the_mini_slot_pays_what_its_seeds_give_and_grows_over_three_purchases()
    {
        var player = await Player();
        List<long> tops = [];
        for (var pull = 0; pull < Draws; pull++)
        {
            // Read before the purchase, since the pull happens with it and its win is already in
            // the balance when the answer arrives.
            var before = BooksOf(player).Chips;
            var spin = Use.Cast<LastMiniSpinDto>((await Send(player, Paid("slot_3"))).Result!.O)!;
            Assert.Equal(before + spin.Values[FairDraw.Outcomes(Use.Sha256(spin.ServerSeed[0] + spin.PlayerSeed[0]), 8)[0]], BooksOf(player).Chips);
            tops.Add(spin.Values.Max());
        }
        // The highest prize rises over three pulls and then starts again. Of 1000 pulls the last
        // has index 999, a multiple of 3 like 996, so both open a round and must be equal.
        Assert.True(tops[^4] < tops[^3] && tops[^3] < tops[^2] && tops[^1] == tops[^4]);
    }

    [Fact]
    public async Task A_lottery_keeps_its_seed_until_the_draw_goes_on_after_a_restart_and_pays_the_place_that_the_seeds_give()
    {
        var player = await Player();
        var running = Use.Cast<SpecialLotteryPacket>((await Send(player, Paid("lottery_20"))).Result!.O)!.Info!;
        // Until the draw the player gets only the hash; the seed would give the winner away.
        Assert.Equal("", running.Seed);

        await Restart();
        player = await Player();
        for (var second = 0; second < 80; second++) Time.Advance(TimeSpan.FromSeconds(1));
        var draw = await player.Expect<LotteryInfoResponse>("LotteryWinnerNotif");
        // The same lottery has outlasted the restart, and the seed now shown matches the hash
        // given at the purchase.
        Assert.Equal((running.Id, running.Hash, 10), (draw.Id, Use.Sha256(draw.Seed), draw.Players.Count));

        for (var count = 0; count < Draws; count++)
        {
            // Every 50th draw, 20 in all, is won by the player, and only for these is the payment
            // checked. The winner's place is compared with the seeds in each draw.
            Server.Command(count % 50 == 0 ? "lottery win" : "lottery");
            draw = await player.Expect<LotteryInfoResponse>("LotteryWinnerNotif");
            var winner = Assert.Single(draw.Players, ticket => ticket.WinAmount > 0);
            Assert.Same(draw.Players[FairDraw.Outcomes(OfferRules.LotteryHash(draw), 10)[0]], winner);
            if (count % 50 != 0) continue;
            // The win is announced first and paid later, so the clock has to move before the chips
            // arrive.
            Time.Advance(TimeSpan.FromSeconds(11));
            Assert.Equal(winner.WinAmount, (await player.Expect<ChipSended>("ChipReceive")).Chip);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_lottery_won_in_absence_or_just_before_a_crash_waits_in_the_inbox(bool isCrash)
    {
        var player = await Player();
        var before = BooksOf(player).Chips;
        // Ends the session, so the player is away when the lottery is drawn.
        if (!isCrash) World.Run(() => World.Sessions.End(World.Accounts.Find(player.Me.UserId)!.Session!));
        Server.Command($"@{player.Me.UserId} lottery win");
        // The win isn't in the balance yet. The crash below falls into this gap, where a prize
        // that was not saved would be lost.
        Assert.Equal(before, BooksOf(player).Chips);
        if (isCrash) await Crash();
        else Time.Advance(TimeSpan.FromSeconds(11));

        player = await Player();
        // Exactly one letter, so the prize is neither lost nor given twice.
        var letter = Assert.Single(await player.Ask<List<PlayerRequest>>("/friend/Requests"), letter => letter.Type == PlayerRequestType.Lottery);
        await player.Ask<AcceptGiftResponse>($"/bonus/AcceptVellGift/{letter.Id}");
        Assert.Equal(before + letter.Chip, BooksOf(player).Chips);
        // Without this a letter of 0 chips would pass the comparison above.
        Assert.NotEqual(0, letter.Chip);
    }

    [Fact]
    public async Task Closed_boxes_tell_nothing_outlast_their_offer_and_pay_once_with_the_last_pick()
    {
        var player = await Player();
        var offer = await Start(player, "cups");
        await Send(player, Paid("offer_cups_10"), offer);
        // The answer to a pick shows what is in the opened box only; the others must not carry
        // their content.
        Assert.All((await Pick(4)).Model.Where((_, box) => box != 4), entry => Assert.Null(entry.Value!.Model));

        await Restart();
        player = await Tomorrow(3);
        // Pick uses the player and offer variables as they are when it is called, so both are
        // renewed after the restart.
        offer = (await OffersOf(player)).Single(listed => listed.OfferId == "cups");
        var before = BooksOf(player);
        // Box 4 is already open, and -1 and 6 lie outside boxes 0 to 5. None of them may use up a
        // pick.
        foreach (var box in (int[])[4, -1, 6]) Assert.Empty((await Pick(box)).Model);
        await Pick(0);
        Assert.Equal(before, BooksOf(player));

        // The third valid pick, after 4 and 0, ends the game and pays all wins together.
        var entries = (await Pick(1)).Model;
        var won = OfferRules.Picked([.. entries.Where(entry => entry.Id == OfferRandomWinType.Win).Select(entry => entry.Value!)]);
        // The end reveals the boxes that were not picked: 6 less 3 picks leaves 3.
        Assert.Equal(3, entries.Count(entry => entry is { Id: OfferRandomWinType.Lost, Value.Model: not null }));
        Assert.Empty((await Pick(2)).Model);
        Assert.Equal((before.Chips + won.Chips, before.Gold + won.Gold), BooksOf(player));

        Task<OfferRandomModel> Pick(int box) => player.Ask<OfferRandomModel>($"/product/CollectRandomOffer/cups/{offer.ScheduleId}/{box}");
    }

    [Fact]
    public async Task The_magic_slot_is_free_once_a_day_and_finishes_that_game_before_a_bought_one()
    {
        var player = await Player();
        var offer = await Start(player, "magic");
        var chips = (await Spin()).Model!.Rewards.Chip;
        await Send(player, Paid("offer_magic_5"), offer);
        // Has to come after the purchase and before the restart, so that the server loads this
        // reduced state with a free game running and a bought one waiting.
        World.Run(AsAnEarlierVersionSavedIt);
        await Restart();
        player = await Player();

        var before = BooksOf(player).Chips;
        var second = (await Spin()).Model!;
        var third = (await Spin()).Model!;
        Assert.Contains("free", second.ProductId);
        // Read after the third spin, so the bought game has paid nothing yet. With a multiplier of
        // 2 the free game adds three times the chips of its first spin.
        Assert.Equal(before + (long)(chips * (second.Rewards.Multiplier + 1)), BooksOf(player).Chips);
        Assert.Equal(["offer_magic_5"], third.ProductIds);
        // The bought game has three more spins, and the fourth try is refused.
        for (var spin = 0; spin < 4; spin++) Assert.Equal(spin < 3, (await Spin()).Success);

        Task<OfferBarSlotResult> Spin() => player.Ask<OfferBarSlotResult>($"/product/CollectBarSlotOffer/magic/{offer.ScheduleId}");

        // Overwrites the saved state with one that has only Game and Start, so loading has to cope
        // with the lack of anything else.
        void AsAnEarlierVersionSavedIt()
        {
            var account = World.Accounts.All.Single(account => !account.IsBot);
            var state = account.State<MagicSlotPlayer>();
            account.States[nameof(MagicSlotPlayer)] = Json.ToElement(new { state.Game, state.Start });
            World.Accounts.Save(account);
        }
    }
}
