/*
 * Plays the event games directly on the world's services, without a client, for one player. Start
 * switches to an event and sets its points, then Spin, Pop, Roll and Act each make one move.
 * Commands fix the die, box or ball where a test needs a known result. Mine, Heat and Run look the
 * state up again at each use, so they follow the clock. A refused move shows in its Status: 0 in
 * the spin, step and pop games, -1 in the heat wave.
 */
using static Vell.Rules.AlbumEventAction;

namespace Vell.Server.Tests;

public sealed class EventTests : TableTest
{
    readonly Account _player;

    public EventTests() => _player = Person().Account;

    UserEvent Mine => World.Get<PokerEvents>().Of(_player)[0].UserEvent;
    UserEvent Heat => World.Get<PokerEvents>().Of(_player)[1].UserEvent;
    BoxUserEvent Run => (BoxUserEvent)Heat.Data!;

    [Fact]
    public void Every_event_runs_within_any_week_and_keeps_its_points_for_its_next_turn()
    {
        var first = Mine.EventId;
        World.Cashier.Grant(_player, new() { EventPoints = 7 });
        HashSet<string> seen = [];
        // Twenty-eight steps of six hours make one week, after which the first event is back with
        // its 7 points. Another event in its place shows 0, because points belong to one event.
        for (var hours = 0; hours < 7 * 24; hours += 6)
        {
            var running = World.Get<PokerEvents>().Of(_player);
            Assert.All(running, each => Assert.True(each.TimeLeft > 0 && each.UserEvent.ScheduleId == each.ScheduleId));
            Assert.Equal(Mine.EventId == first ? 7 : 0, Mine.Point);
            seen.UnionWith(running.Select(each => each.Event.Id));
            Time.Advance(TimeSpan.FromHours(6));
        }
        Assert.Equal((4, first, 7), (seen.Count, Mine.EventId, Mine.Point));
    }

    [Fact]
    public void A_move_that_is_not_covered_not_offered_or_of_another_event_changes_nothing()
    {
        Start("spin", points: 4);
        Assert.All(new[] { 5, 3, 0, -1 }, points => Assert.Equal(0, Spin(points).Status));
        Assert.Equal(0, World.Get<StepGame>().Roll(_player, "step").Status);
        Assert.Equal(0, World.Get<StepGame>().Roll(_player, "spin").Status);
        Assert.Equal(4, Mine.Point);

        Start("pop", points: 5);
        Assert.All(new[] { -1, 8 }, box => Assert.Equal(0, Pop(box).Status));
        Assert.Equal((5, Rich), (Mine.Point, _player.Info.Chip));
        World.Commands.Run("eventbox Chip1");
        Assert.Equal([3], Pop(3).PopItems.Select(box => box.Id));
        // The first box took 2 of the 5 points. Box 3 is open now and box 4 still closed, yet both
        // are refused and the 3 points stay.
        Assert.Equal((0, 0, 3), (Pop(3).Status, Pop(4).Status, Mine.Point));
    }

    [Theory]
    [InlineData("spin")]
    [InlineData("step")]
    [InlineData("pop")]
    public void Replies_add_up_to_the_books_and_a_point_is_worth_about_as_much_in_each_game(string game)
    {
        const int Points = 20_000;
        Start(game, Points);
        var (gold, won) = (_player.Info.Gold, new Reward());
        while (Mine.Point > 60) won += Reward.Of(Move());

        Assert.Equal((Rich + won.Chips, gold + won.Gold), (_player.Info.Chip, _player.Info.Gold));
        // Gold counts as 35,000,000 chips apiece. The 20,000 points must bring between 16 and 40
        // billion chips, whichever game spends them.
        Assert.InRange((won.Chips + won.Gold * 35_000_000) / Points, 800_000, 2_000_000);

        // Pop opens the boxes from index 0 on, so the number open is the index of the next closed
        // one.
        SideProductModel Move() => game switch
        {
            "spin" => Spin(5).Rewards!,
            "pop" => Pop(Mine.PopItems.Count).Rewards!,
            _ => Roll() is var reply && reply.LevelUpReward is { } level ? level : reply.Rewards!,
        };
    }

    /// <summary>
    /// From 4, a 1 leads to 5, which carries on to 9. From 10, a 2 leads to 12 and back to 8. From
    /// 13, a 3 leads to 16 and home to 0. On 29 the marker stays.
    /// </summary>
    [Theory]
    [InlineData(4, 1, 9, 3_000_000)]
    [InlineData(10, 2, 8, 0)]
    [InlineData(13, 3, 0, 0)]
    [InlineData(25, 4, 29, 12_000_000)]
    public void The_board_carries_the_marker_on_back_and_home(int from, int die, int to, long chips)
    {
        Start("step", points: 100);
        Mine.Current = from;
        var reply = Roll(die);
        // A roll costs the marker's field plus one: from 25 it takes 26 and leaves 74 of the 100
        // points.
        Assert.Equal((to, chips, 100 - from - 1, null), (Mine.Current, reply.Rewards!.Chip, Mine.Point, reply.LevelUpReward));
    }

    [Fact]
    public void A_factor_waits_for_the_next_prize_and_a_round_earns_one_emoji()
    {
        var step = World.Get<StepGame>();
        Start("step", points: 200);
        // Field 7 gives factor 3. The 5 then leads to 12 and back to 8, which pays nothing, so the
        // factor waits. On 9 it turns 3,000,000 into 9,000,000 and falls back to 1.
        Mine.Current = 6;
        Assert.Equal(3, Roll(1).Rewards!.Factor);
        Assert.Equal((0, 3), (Roll(5).Rewards!.Chip, Mine.Factor));
        Assert.Equal((9_000_000, 1), (Roll(1).Rewards!.Chip, Mine.Factor));
        Assert.False(step.CollectEmoji(_player, "step", 1001));

        Mine.Current = StepBoard.Last;
        Assert.Equal((StepBoard.RoundChips, 0, 0), (Roll(1).LevelUpReward!.Chip, Mine.Current, _player.Info.EmojiList.Count));
        // The order matters: 301 is refused without using up the earned choice, 1004 takes it, and
        // 1005 comes too late.
        Assert.Equal([false, true, false], new[] { 301, 1004, 1005 }.Select(emoji => step.CollectEmoji(_player, "step", emoji)));
    }

    [Fact]
    public void The_heat_wave_is_free_once_in_a_while_and_its_pot_is_paid_once_or_lost()
    {
        Start("heatwave", points: 0);
        Assert.All(new[] { OpenBox, UseFree, Discard, Collect }, action => Assert.Equal(-1, Act(action).Status));
        Assert.Equal([1, -1, -1, -1], new[] { Act(StartGame), Act(StartGame), Act(Collect), Act(OpenBox, 4) }.Select(reply => reply.Status));
        Pick("Chip1");
        Pick("Shotdown");
        Assert.Equal((-1, 1), (Act(Collect).Status, Act(UseFree).Status));
        Pick("Shotdown");
        // The free continue was used after the first Shotdown. Discarding loses the pot, so the
        // chips are still Rich, and a new start is refused until time has passed.
        Assert.Equal((-1, 1, -1, Rich), (Act(UseFree).Status, Act(Discard).Status, Act(StartGame).Status, _player.Info.Chip));

        Time.Advance(TimeSpan.FromHours(8));
        Act(StartGame);
        foreach (var kind in Enumerable.Repeat<string[]>(["Collection", "Album", "Chip1"], 5).SelectMany(three => three)) Pick(kind);
        Assert.Equal((BoxStatus.Collectable, 14, -1), (Run.State, Heat.Level, Act(OpenBox).Status));
        // The tuple is evaluated from the left, so the pot is read before Collect pays it out.
        var (pot, reply) = (Run.Rewards.Chip, Act(Collect));
        var album = World.Get<Albums>().Of(_player);
        Assert.Equal((Rich + pot, 5, 5, 5), (_player.Info.Chip, reply.EventItems.Count, album.EventItems.Sum(), PackModel.Of(album.Packs.Single()).Total));
        Assert.Equal(-1, Act(Collect).Status);
    }

    [Fact]
    public void A_continue_that_arrives_after_the_heat_wave_is_kept_for_its_next_turn()
    {
        Start("heatwave", points: 0);
        Act(StartGame);
        Pick("Shotdown");
        Time.Advance(TimeSpan.FromDays(6));
        Assert.Single(World.Get<PokerEvents>().Of(_player));

        // The purchase is accepted while the heat wave is away, because the stopped run still
        // waits for a continue. Once it is delivered the run goes on, and a second purchase is
        // refused.
        var (game, paid) = (World.Get<HeatWaveGame>(), new Purchase(_player, new() { Type = ProductType.Event }));
        Assert.False(game.Refuses(paid));
        game.Deliver(paid);
        Assert.True(game.Refuses(paid));
        Time.Advance(TimeSpan.FromDays(3));
        Assert.Equal(BoxStatus.InProgress, Run.State);
    }

    [Fact]
    public void The_big_reward_takes_one_of_each_heat_card()
    {
        var heatWave = World.Get<HeatWaveGame>();
        World.Commands.Run("heatcards 19");
        Assert.Equal(0, heatWave.CollectBigReward(_player).Success);
        World.Commands.Run("heatcards 20");
        // 19 cards and 20 more make 39. The reward takes 20 and leaves 19, too few for a second
        // claim.
        Assert.Equal(19, heatWave.CollectBigReward(_player).Album!.EventItems.Sum());
        Assert.Equal((0, Rich + 2_000_000_000), (heatWave.CollectBigReward(_player).Success, _player.Info.Chip));
    }

    void Start(string game, int points)
    {
        Assert.Equal("Done.", World.Commands.Run($"event {game}"));
        World.Commands.Run($"eventpoints {points}");
    }

    EventSpinResponse Spin(int points) => World.Get<SpinGame>().Spin(_player, new() { EventId = "spin", Spin = points });

    EventPopResponse Pop(int box) => World.Get<PopGame>().Pop(_player, new() { EventId = "pop", PopIndex = box });

    EventJumpResponse Roll(int? die = null)
    {
        if (die is not null) World.Commands.Run($"eventdie {die}");
        return World.Get<StepGame>().Roll(_player, "step");
    }

    EventBoxResponse Act(AlbumEventAction action, int ball = 0) =>
        World.Get<HeatWaveGame>().Act(_player, new() { EventId = "heatwave", ActionType = action, BoxIndex = ball });

    void Pick(string kind)
    {
        // Needs a run in progress. The reply must show one Shotdown among the balls, whether or
        // not it was the one picked.
        World.Commands.Run($"eventball {kind}");
        var balls = Act(OpenBox, 2).Items;
        Assert.Equal((kind, 1), ($"{balls[2].Type}", balls.Count(ball => ball.Type == EventRewardType.Shotdown)));
    }
}
