/*
 * Pins the rules of tasks, passes, play-off prizes, pack summaries, challenges and league results.
 * The first four tests hand small models to a static method and compare what comes back. The last
 * two show real controls and step Clock by hand, so fades and toasts run without real waiting.
 * Balances live in the static Values, and the sums expected for challenges count from a balance of
 * zero.
 */
namespace Vell.Client.Tests;

public class CompetitionRuleTests : OnCanvasTest
{
    /// <param name="tables">The least buy-in of each, and how many of its nine seats are taken.</param>
    [AvaloniaTheory]
    [InlineData(PokerMode.Holdem, 0, 10_000, "20000:3 10000:2 5000:0", 10_000L)]
    [InlineData(PokerMode.Trio, 0, 10_000, "10000:2 5000:0", 5000L)]
    [InlineData(PokerMode.Holdem, 0, 30_000, "5000:2 20000:3 10000:2", 5000L)]
    [InlineData(PokerMode.Holdem, 1, 30_000, "5000:2 20000:9 10000:2", 10_000L)]
    [InlineData(PokerMode.Holdem, 0, 4999, "5000:2", null)]
    public void A_task_leads_to_a_table_that_counts_and_that_the_player_can_afford(PokerMode mode, int group, long chips, string tables, long? buyIn)
    {
        // Group 0 asks for a stake of 5000 and group 1 for 10,000. For group 1 with 30,000 chips
        // the 5000 table is too low and the 20,000 one has all nine seats taken, so 10,000 is
        // left.
        var game = new GameMode { Mode = mode, Stakes = [new() { Stake = [1, 2, 5000, 5000] }, new() { GroupId = 1, Stake = [1, 2, 10_000, 10_000] }] };
        var listed = tables.Split(' ').Select(table => Array.ConvertAll(table.Split(':'), int.Parse))
            .Select(table => new RoomItemInfo { Mode = mode, Stake = [1, 2, table[0], table[0]], Players = [table[1], 9, table[1]] });
        // With 4999 chips not even the 5000 table can be paid for, so Choose gives null and the
        // buy-in compared is null as well.
        Assert.Equal(buyIn, TaskTables.Choose(new() { GroupId = group }, game, [.. listed], chips)?.MinBuy);
    }

    [AvaloniaTheory]
    [InlineData(7, 4, 0, false, 7)]
    [InlineData(7, 6, 0, true, 8)]
    [InlineData(7, 6, 0, false, null)]
    [InlineData(50, 48, 0, false, 50)]
    [InlineData(51, 51, 50, true, null)]
    public void The_collect_key_stands_after_the_last_level_that_is_due(int level, int free, int premium, bool isActive, int? card)
    {
        var models = RushPassVAV.Models(new() { Level = level, Free = free, Premium = premium, IsActive = isActive, StartChip = 1 });
        // SingleOrDefault throws when two cards carry the key, so this also proves that there is
        // at most one; null stands for no key at all.
        Assert.Equal(card, models.SingleOrDefault(model => model.IsCollectButtonActive)?.ItemId);
    }

    [AvaloniaFact]
    public void Play_off_bands_fill_the_places_in_order_and_never_beyond_them()
    {
        // A band is first place, last place and prize, counted from 0. The band [7] is incomplete
        // and adds nothing, and the last one is cut off at the end of the array: 1000 + 2 × 500 +
        // 98 × 10 = 2980 over 101 places.
        var prizes = PlayOffScreen.PrizesByPlace([[0, 0, 1000], [1, 2, 500], [7], [3, long.MaxValue - 1, 10]]);
        Assert.Equal([1000, 500, 500, 10], prizes[..4]);
        Assert.Equal((101, 2980), (prizes.Length, prizes.Sum()));
    }

    [AvaloniaFact]
    public void Packs_are_summed_up_with_the_best_that_is_promised()
    {
        // The first numbers of the four packs, 3, 1, 2 and 1, add up to 7, which the summary
        // splits into 5 and 2; its last row has 0 there and carries the highest fourth number, 3.
        var summary = RushPassCollectViews.Summary([new() { Packs = [[3, 1, 3, 0], [1, 2, 2, 0]] }, new() { Packs = [[2, 4, 4, 1], [1, 5, 6, 3]] }]);
        Assert.Equal([[5, -1, -2, 0], [2, 4, 4, 0], [0, -1, -2, 3]], summary.Packs);
    }

    [AvaloniaFact]
    public void Every_update_is_credited_once_though_only_three_are_shown_and_a_new_run_replaces_the_old()
    {
        var tasks = Enumerable.Range(1, 5)
            .Select(index => new Challenge { Index = index, Status = ChallengeStatus.Completed, Current = 2, Target = 2, Reward_Chip = 10 });
        var update = new ChallengeUpdateResponse { Updates = [.. tasks.Select(task => task.ToArry())] };
        update.ChallengeInfo.Challenges = update.Updates;
        ChallengeFeature.Take(update.ChallengeInfo);
        ChallengeFeature.Update(update);
        // The same update again must add nothing: five rewards of 10 make 50, not 100.
        ChallengeFeature.Update(update);
        Assert.Equal(50, Values.MyInfo.Chip);
        ChallengeFeature.Take(new()); // the tasks of another day
        ChallengeFeature.Update(update);
        Assert.Equal(100, Values.MyInfo.Chip);

        var toasts = Show(new ChallengesProgress());
        // The border is what lies beneath the toasts; it is faded out while they show and must
        // come back after the last one.
        var chat = toasts.Beneath = toasts.Add(new Border());
        toasts.Show(update, []);
        Clock.Step(3);
        Assert.Equal(3, toasts.Shown.DistinctBy(toast => toast.Y).Count());
        // A run of one toast starts while the first run is still up, so a single toast left proves
        // that the old three were taken away.
        toasts.Show(new() { Updates = update.Updates[..1] }, []);
        Clock.Step(2);
        Assert.Equal((1, 0), (Assert.Single(toasts.Shown).Opacity, chat.Opacity));
        Clock.Step(1.5);
        Assert.Empty(toasts.Shown);
        Assert.Equal(1, chat.Opacity);
    }

    [AvaloniaFact]
    public void A_result_in_an_unknown_league_is_shown_and_can_be_left_in_mid_show()
    {
        var screen = new LeagueResultScreen();
        // None of the three values is one the game knows. The result is stored as well as shown,
        // so that the null below proves it is cleared during the show and cannot come up a second
        // time.
        screen.Set(Values.BonusState.LeagueResult = new() { CurrentId = 99, OldId = -5, Zone = (LeagueTargetType)7 });
        Clock.Step(2.9);
        Assert.Equal(("Unknown", false, null), (screen.LeagueName.Text, screen.Bottom.IsVisible, Values.BonusState.LeagueResult));
        screen.Dismiss();
        Clock.Step(1.5);
        Assert.True(screen.IsGone);
    }
}
