/*
 * Checks tweens and sequences on a stepped Clock, by the values elements have at chosen moments
 * and by the order of callbacks in Log. Several tests set a linear ease, so that a value in
 * mid-course follows from the time alone. A tween needs no window; elements that are to be hidden
 * or faded are put into one with Show.
 */
namespace Vell.Stage.Tests;

public class TweenTests : SteppedTest
{
    [Fact]
    public void Every_ease_runs_from_0_to_1_without_a_leap()
    {
        // Goes over the public fields by reflection, so a new ease is tested as soon as it is
        // added.
        foreach (var field in typeof(Ease).GetFields())
        {
            var values = Enumerable.Range(0, 2001).Select(i => ((Ease)field.GetValue(null)!).At(i / 2000.0)).ToArray();
            Assert.True(values[0] == 0 && values[^1] == 1, field.Name);
            // The 2001 points lie so close that a step of 0.04 between neighbours means a jump.
            Assert.True(values.Zip(values.Skip(1), (a, b) => Math.Abs(a - b)).Max() < 0.04, field.Name);
        }
        Ease[] known = [Ease.OutQuad, Ease.OutBack, Ease.OutBounce, Ease.OutElastic, Ease.Through((0, 0), (0.5, 1.2), (1, 1))];
        Assert.Equal([0.75, 1.088, 0.766, 1.016, 1.2], known.Select(ease => Math.Round(ease.At(0.5), 3)));
    }

    [AvaloniaFact]
    public void A_win_is_shown_step_by_step()
    {
        var (chips, amount) = (new Border(), new TextBlock());
        // Runs from 0 to 2.5: move and scale start together, landed comes at 1, the wait ends at
        // 1.5, and move and count take the last second. The sound is set at 0.25 from the start,
        // though it is added last.
        chips.Sequence()
            .Append(chips.MoveTo(100, 50, 1).Ease(Ease.Linear)).Join(chips.ScaleTo(2, 0.5))
            .Call(Note("landed")).Wait(0.5)
            .Append(chips.MoveBy(10, 0, 1)).Join(amount.Count(long.MinValue, long.MaxValue, 1, value => $"{value}"))
            .Call(0.25, Note("sound")).OnComplete(Note("done"));

        Clock.Step(0.5);
        Assert.Equal((50, 25, 2), (Math.Round(chips.X, 6), Math.Round(chips.Y, 6), chips.Scale));
        Assert.Equal(["sound"], Log);
        Clock.Step(2);
        // The range of the count is wider than a long can hold, and it must still end on its exact
        // last value.
        Assert.Equal(($"{long.MaxValue}", new Point(110, 50)), (amount.Text, chips.Position));
        Assert.Equal(["sound", "landed", "done"], Log);
        Assert.False(Clock.IsMoving);
    }

    /// <summary>
    /// After a quarter of the way x is 25, where killing by element, by tag or by Destroy leaves
    /// it. Completing jumps to 100 and runs the waiting calls unless it is silent. End is noted in
    /// each case, and the other tween goes on to 50.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("kill", 25, "end")]
    [InlineData("complete", 100, "call end done")]
    [InlineData("silently", 100, "end")]
    [InlineData("tag", 25, "end")]
    [InlineData("destroy", 25, "end")]
    public void Ending_early_touches_only_what_is_meant(string how, double x, string calls)
    {
        var (ended, other) = (new Border(), new Border());
        ended.Sequence().Append(ended.MoveXTo(100, 1).Ease(Ease.Linear)).Call(Note("call")).Tag("deal").OnComplete(Note("done")).OnEnd(Note("end"));
        other.MoveXTo(100, 1).Ease(Ease.Linear);
        Clock.Step(0.25);
        if (how == "kill") ended.KillTweens();
        else if (how == "tag") Tween.KillAll("deal");
        else if (how == "destroy") ended.Destroy();
        else ended.CompleteTweens(how == "complete");
        Clock.Step(0.25);
        Assert.Equal((x, 50, calls), (Math.Round(ended.X, 6), Math.Round(other.X, 6), string.Join(' ', Log)));
    }

    [AvaloniaTheory]
    [InlineData(true, 20, 1)]
    [InlineData(false, 0, 0)]
    public void A_sequence_can_be_ended_by_its_own_call(bool complete, double x, int laterCalls)
    {
        var element = new Border();
        // The first call ends the very sequence that is running it. Completing must still run the
        // later call once and reach 20; killing must run nothing more.
        element.Sequence().Call(complete ? () => element.CompleteTweens() : element.KillTweens).Call(Note("later")).Append(element.MoveXTo(20, 1));
        Clock.Step(0.1);
        Assert.Equal((x, laterCalls), (element.X, Log.Count));
    }

    /// <summary>
    /// One second of delay and one per round, so 2.25 is a quarter into the second round: 2.5 on
    /// Restart, 10 - 2.5 on Yoyo, 10 + 2.5 on Incremental. A delay before each round would still be
    /// running then.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(Loop.Restart, false, 2.5, 10)]
    [InlineData(Loop.Yoyo, false, 7.5, 0)]
    [InlineData(Loop.Incremental, false, 12.5, 20)]
    [InlineData(Loop.Restart, true, 2.5, 10)]
    [InlineData(Loop.Yoyo, true, 7.5, 0)]
    public void Loops_begin_after_one_delay(Loop loop, bool asSequence, double inSecondRound, double atEnd)
    {
        var element = new Border();
        var tween = asSequence ? element.Sequence().Append(Move(5, 0.5)).Append(Move(10, 0.5)) : Move(10, 1);
        tween.Delay(1).Loops(2, loop).OnStart(Note("start")).OnLoop(Note("loop"));
        Clock.Step(2.25);
        Assert.Equal(inSecondRound, element.X, 6);
        Clock.Step(0.75);
        Assert.Equal((atEnd, false), (element.X, tween.IsActive));
        Assert.Equal(["start", "loop"], Log);

        Tween Move(double x, double seconds) => element.MoveXTo(x, seconds).Ease(Ease.Linear);
    }

    [AvaloniaFact]
    public void An_endless_tween_rests_while_hidden_and_completes_to_its_start()
    {
        var button = Show(new Border());
        button.ScaleTo(2, 1).Ease(Ease.Linear).Forever(Loop.Yoyo);
        Clock.Step(0.25);
        button.IsVisible = false;
        Clock.Step(10);
        Assert.Equal((false, true), (Clock.IsMoving, button.IsTweening));
        button.IsVisible = true;
        Clock.Step(0.25);
        // The two quarter seconds in sight make 1.5; the ten hidden seconds do not count.
        Assert.InRange(button.Scale, 1.5, 1.52);
        button.CompleteTweens();
        Assert.Equal((1, false), (button.Scale, Clock.IsMoving));
    }

    [AvaloniaFact]
    public void From_jump_path_and_punch_pass_the_right_points()
    {
        var from = new Border();
        var jump = new Border();
        var path = new Border();
        var punch = new Border();
        from.FadeTo(0, 1).From().Delay(0.5);
        Assert.Equal(0, from.Opacity);
        jump.JumpTo(new Point(100, 0), 40, 1);
        path.MoveAlong([new(50, 80), new(100, 0)], 1).Ease(Ease.Linear);
        punch.PunchScale(0.5, 1);
        // Starts while the first punch is still running, yet the scale must end at exactly 1.
        punch.PunchScale(0.5, 1).Delay(0.1);
        Clock.Step(0.5);
        // Both legs of the path are equally long, so half the time is its corner.
        Assert.Equal(0, Point.Distance(jump.Position, new Point(50, 40)) + Point.Distance(path.Position, new Point(50, 80)), 3);
        Assert.NotEqual(1, punch.Scale);
        Clock.Step(1);
        Assert.Equal((1, new Point(100, 0), new Point(100, 0), 1), (from.Opacity, jump.Position, path.Position, punch.Scale));
    }

    [AvaloniaFact]
    public void A_popup_that_is_opened_while_it_fades_out_stays()
    {
        var popup = Show(new Border());
        popup.FadeOut();
        Clock.Step(0.1);
        Assert.True(popup is { IsHitTestVisible: false, CacheMode: not null });
        // The fade-out that was under way must not hide the popup at its end.
        popup.FadeIn();
        Clock.Step(1);
        Assert.True(popup is { IsVisible: true, IsHitTestVisible: true, Opacity: 1, CacheMode: null });
        popup.FadeOut();
        Clock.Step(1);
        Assert.False(popup.IsVisible);
    }

    [AvaloniaFact]
    public void Clock_and_tweens_leave_no_garbage()
    {
        // A hundred rounds of 0.2 last 20 seconds, longer than the 6 that are stepped.
        new Border().Sequence().Append(Tween.Value(0, 1, 0.2, _ => { })).Join(Tween.Count(0, 999, 0.2, _ => { })).Call(() => { }).Loops(100);
        Clock.EachFrame(_ => { });
        // Lets code be compiled and buffers grow before the counting starts.
        Clock.Step(1);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Clock.Step(5);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
