/*
 * Checks the Clock by stepping it by hand: Step runs what falls due in the given seconds, and Note
 * writes each call into Log, whose order is then compared. IsMoving tells whether frames are
 * wanted, which plain waits do not cause. Posted work, frame callbacks, real time and awaited
 * pauses are checked in the same way.
 */
namespace Vell.Stage.Tests;

public class ClockTests : SteppedTest
{
    [Fact]
    public void Waits_come_in_order_at_their_time_without_asking_for_frames()
    {
        var start = Clock.UtcNow;
        // The inner wait starts at 2, not at the end of the long step, and so ends at 3.
        Clock.After(2, () => Clock.After(1, () => Log.Add($"inner {(Clock.UtcNow - start).TotalSeconds}")));
        Clock.After(1, Note("a"));
        Clock.After(1, Note("b"));
        Clock.After(1, Note("cancelled")).Cancel();
        Clock.Every(40_000, Note("beat"));
        Assert.False(Clock.IsMoving);
        // These seconds hold two beats, at 40,000 and 80,000.
        Clock.Step(86_400);
        Assert.Equal(["a", "b", "inner 3", "beat", "beat"], Log);
    }

    [Fact]
    public void Real_time_goes_on_while_game_time_stands()
    {
        Clock.After(1, Note("game"));
        Clock.After(1, Note("real"), realTime: true);
        Clock.Step(0.5);
        Clock.TimeScale = 0;
        Clock.Step(10);
        Clock.TimeScale = 1;
        // Game time stands at 0.99 after this, since the ten seconds at scale 0 added nothing.
        Clock.Step(0.49);
        Assert.Equal(["real"], Log);
        Clock.Step(0.01);
        Assert.Equal(["real", "game"], Log);
    }

    [Fact]
    public void A_broken_callback_stops_nothing_and_new_work_waits_for_the_next_frame()
    {
        Clock.NextFrame(() => throw new InvalidOperationException());
        Clock.NextFrame(() => Clock.NextFrame(Note("second frame")));
        var other = new Thread(() => Clock.Post(Note("posted")));
        other.Start();
        other.Join();
        Clock.Step();
        Assert.Equal(["posted"], Log);
        Clock.Step();
        Assert.Equal(["posted", "second frame"], Log);
        Assert.Single(Reported);
        Assert.False(Clock.IsMoving);
        Reported.Clear();
    }

    [AvaloniaFact]
    public void An_awaited_wait_ends_with_its_time_its_token_or_its_element()
    {
        using var cancel = new CancellationTokenSource();
        var element = new Border();
        var (plain, cancelled, orphaned) = (Await(Clock.Wait(1)), Await(Clock.Wait(100, cancel.Token)), Await(element.Wait(1)));
        cancel.Cancel();
        element.Destroy();
        Clock.Step(1);
        // The wait tied to the destroyed element neither ends nor fails: what follows its await
        // does not run.
        Assert.Equal((true, true, false), (plain.IsCompletedSuccessfully, cancelled.IsCanceled, orphaned.IsCompleted));

        static async Task Await(Pause pause) => await pause;
    }
}
