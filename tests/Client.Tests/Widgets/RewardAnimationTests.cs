/*
 * Tests the animations that accompany a win or a payment, from popups, coin bursts and tickets to
 * trails and confetti. Each test puts a widget on the canvas of WidgetTest, starts it and steps
 * the clock to moments just before and after something is due. That pins down both the timing and
 * the tidying up: callbacks run, pieces leave the tree and counters end at the amount owned. The
 * numbers passed to Clock.Step add up within a test.
 */
namespace Vell.Client.Tests;

public class RewardAnimationTests : WidgetTest
{
    [AvaloniaFact]
    public void A_second_amount_finishes_the_first_and_gets_its_own_full_time()
    {
        var (popup, finished) = (Put(new SpendingPopup()), 0);
        popup.SpendingAnim("+$5", () => finished++);
        Clock.Step(0.3);
        // Ends the first run at once: its callback has added 1, and the popup starts over, unseen,
        // at stayPosition. The second callback adds 10, so the later 11 proves that each ran once.
        popup.SpendingAnim("", () => finished += 10);
        Assert.Equal((1, "+$5", 0, popup.stayPosition), (finished, popup.Text, popup.Opacity, popup.Position));

        Clock.Step(0.95);
        Assert.Equal((11, 1, popup.goPosition), (finished, popup.Opacity, popup.Position));
        Clock.Step(0.6);
        Assert.False(popup.IsVisible || Clock.IsMoving);

        popup.Show(1_250_500);
        Assert.Equal("+$1,250,500", popup.Text);
    }

    /// <summary>
    /// The counter starts below the 100 owned and climbs back as the burst lands: five pieces start
    /// it at 95, none leave it at 100. A count of -1 gives 20 pieces and a start of 78.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(-1, 20, "78")]
    [InlineData(5, 5, "95")]
    [InlineData(0, 0, "100")]
    public void A_gold_burst_counts_up_to_what_the_player_owns_and_leaves_nothing_behind(int count, int pieces, string start)
    {
        Values.MyInfo.Gold = 100;
        var counter = Put(new GoldSpawnTarget(), 700, 400);
        var burst = Put(new CoinSpawnController { spawnType = CoinSpawner.SpawnType.gold, targetTransform = counter }, -200, -100);
        burst.SpawnCoin(count);
        Assert.Equal((pieces, start), (burst.Children.Count, counter.valueText.Text));

        Clock.Step(0.74);
        if (pieces > 0) Assert.InRange(Point.Distance(burst.Children[0].WorldPosition, counter.WorldPosition), 0, 30);
        Clock.Step(2);
        Assert.Equal(("100", 1), (counter.valueText.Text, counter.Scale));
        // The full counter stays for a while after the burst, then shrinks to 0 and lets the clock
        // rest.
        Clock.Step(2.5);
        Assert.Equal((0, 0, false), (burst.Children.Count, counter.Scale, Clock.IsMoving));
    }

    [AvaloniaFact]
    public void Overlapping_bursts_never_count_beyond_what_the_player_owns()
    {
        var counter = Put(new GoldSpawnTarget(), 700, 400);
        var burst = Put(new CoinSpawnController { spawnType = CoinSpawner.SpawnType.gold, targetTransform = counter });
        for (var i = 0; i < 2; i++)
        {
            // Two bursts of 10 bring the gold to 20. The second starts 0.5 after the first, so
            // both add to one counter, which must still end at 20.
            Values.MyInfo.Gold += 10;
            burst.SpawnCoin(10);
            Clock.Step(0.5);
        }
        Clock.Step(3);
        Assert.Equal("20", counter.valueText.Text);
    }

    /// <summary>
    /// Rounding halves up would show 12.5 as 13.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(12.5, "12")]
    [InlineData(13.5, "14")]
    public void The_gold_counter_rounds_halves_to_even(double value, string shown)
    {
        var counter = new GoldSpawnTarget();
        counter.IncrementGold(value);
        Assert.Equal(shown, counter.valueText.Text);
    }

    [AvaloniaFact]
    public void A_spray_calls_back_and_tidies_up_even_when_its_target_goes()
    {
        var (spray, target, done) = (Put(new CollectItemAnimate()), Put(new Border(), 500, 400), 0);
        spray.Show(CollectItemAnimate.Pref_Chips, target, () => done++);
        Clock.Step(0.7);
        Assert.Equal(10, spray.Children.Count);
        // The target goes at 0.7, in mid-flight. The pieces must still be gone by 1.55, and the
        // callback must still come, after that and before 1.65.
        target.Destroy();
        Clock.Step(0.85);
        Assert.Equal((0, 0), (spray.Children.Count, done));
        Clock.Step(0.1);
        Assert.Equal(1, done);
    }

    [AvaloniaFact]
    public void Only_the_later_ticket_flies()
    {
        var ticket = Put(new TicketAnim());
        ticket.ShowTicketAnim(1, default, new(-500, 0));
        Clock.Step(1.2);
        // Replaces the first ticket, which was asked for 1.2 earlier. With below: true the ticket
        // stands at (200, -200) after 1, which is 70 from the point given, and then flies to (300,
        // 400).
        ticket.ShowTicketAnim(2, new(200, -130), new(300, 400), below: true);
        Clock.Step(1);
        Assert.Equal(0, Point.Distance(new(200, -200), ticket.Position), 6);
        Clock.Step(0.6);
        Assert.Equal(("2", 1), (ticket.TicketCount.Text, ticket.Scale));
        Assert.Equal(0, Point.Distance(new(300, 400), ticket.WorldPosition), 6);
        Clock.Step(0.7);
        Assert.Equal(0, ticket.Scale);
    }

    [AvaloniaFact]
    public void The_daily_reward_needs_no_lobby()
    {
        var reward = Put(new DCRewardAnimation());
        // Nothing of a lobby is set up here, yet the reward must remove itself between 3.4 and
        // 3.6.
        Clock.Step(3.4);
        Assert.False(reward.IsGone);
        Clock.Step(0.2);
        Assert.True(reward.IsGone);
    }

    [AvaloniaFact]
    public void A_trail_goes_round_its_corners_with_its_twin_opposite()
    {
        var trail = Put(new TrailMover { Width = 300, Height = 150, hasTrailBorder = true });
        Clock.Step(1.3);
        // Positions count from the middle, so X = 150 is the edge of a box 300 wide. The twin has
        // both signs turned.
        Assert.Equal(150, trail.trailParticle.X);
        Assert.InRange(trail.trailParticle.Y, -20, 0);
        Assert.Equal(-trail.trailParticle.Position, trail.trailBorder.Position);
        Clock.Step(2);
        Assert.Equal(1, trail.currentCornerIndex);
    }

    [AvaloniaFact]
    public void Confetti_takes_its_effects_in_turn_while_it_is_shown()
    {
        var fired = "";
        // Making an effect appends its letter to fired, which so records the order and the number
        // of effects.
        Func<ParticleView> Effect(string name) => () => new() { Tag = fired += name };
        var cycler = Put(new Confetti2Cycler { Effects = [Effect("a"), Effect("b")], loopMax = 6 });
        Clock.Step(13);
        Assert.Single(cycler.Children);
        cycler.IsVisible = false;
        Clock.Step(60);
        Assert.Equal("aba", fired);
    }

    [AvaloniaFact]
    public void A_mover_swings_spawns_once_and_ends()
    {
        var mover = Put(new Particle { translatevector = new(100, 0), PingPongTime = 1, DestroyTime = 2, insTime = 0.5, Insobject = () => new Border() });
        // At 100 per unit of time, with a turn after 1, the mover is back at 100 - 75 = 25.
        Clock.Step(1.75);
        Assert.InRange(mover.X, 22, 30);
        Clock.Step(1.4);
        // The mover ended at 2, so the root holds only the border, left near 50, where the mover
        // was at 0.5. A second spawn would fail Assert.Single.
        Assert.InRange(Assert.IsType<Border>(Assert.Single(Root.Children)).X, 48, 56);
    }

    [AvaloniaFact]
    public void A_count_survives_a_bump_and_gives_way_to_a_later_count()
    {
        var text = Put(new RichText());
        Use.TextIncrementMoney(text, 0, 5, 3);
        Use.TextIncrementMoney(text, 0, long.MaxValue, 1);
        Use.BumpAnim(text, 0, 1, 0.5);
        Clock.Step(0.1);
        Assert.DoesNotContain("807", text.Text![^3..]);
        // By now the first count would have ended at 5 had it lived on. The exact last digits also
        // show that the final amount does not pass through a double, which cannot hold
        // long.MaxValue.
        Clock.Step(3);
        Assert.Equal(("$9,223,372,036,854,775,807", 1), (text.Text, text.Scale));
    }
}
