/*
 * Tests the three helpers that put things off: Timer for countdowns, CoroutineDictionary for
 * delayed actions and Queueq for popups. Callbacks write into _calls, and the tests compare that
 * list as a whole, so an extra call or a wrong order fails as well. Time moves only by Clock.Step,
 * and an empty Timer.Timers at the end shows that no countdown was left behind.
 */
namespace Vell.Client.Tests;

public class CountdownTests : CoreTest
{
    readonly List<string> _calls = [];

    /// <summary>
    /// StartOnTick reports the starting value at once, so 3 seconds give 3 2 1 0 and then the end.
    /// The name is the same for all, so a second countdown replaces the first.
    /// </summary>
    TimerType Countdown(double seconds, string tag = "", double wait = 1, Control? owner = null) => new()
    {
        TimerName = "name", TimeLeft = seconds, Wait = wait, StartOnTick = true, destroyCheck = owner,
        OnTick = left => _calls.Add($"{tag}{left}"), OnEnd = _ => _calls.Add($"{tag}end"),
    };

    [AvaloniaTheory]
    [InlineData(3, 1, "3 2 1 0 end")]
    [InlineData(0, 1, "")]
    [InlineData(60, 100, "60 0 end")] // a wake that comes late, as after a sleep, takes off all that has passed
    [InlineData(1.5, 1, "1.5 0.5 0 end")]
    public void Counts_down_by_the_wall_clock(double seconds, double wait, string calls)
    {
        // With a wait of 100 the only wake takes off 100 from 60, and the result is held at 0. A
        // countdown of 0 seconds never starts and calls nothing, not even its end.
        Timer.StartNew(Countdown(seconds, wait: wait));
        Clock.Step(200);
        Assert.Equal(calls, string.Join(' ', _calls));
        Assert.Empty(Timer.Timers);
    }

    [AvaloniaFact]
    public void A_replaced_or_orphaned_countdown_ends_in_silence()
    {
        var owner = new Panel();
        Timer.StartNew(Countdown(2, "old"));
        // Takes over the name of the old countdown, which therefore stops after "old2" without
        // reaching its end.
        Timer.StartNew(Countdown(9, "new", owner: owner));
        Clock.Step(1);
        // The owner goes after one second, so nothing follows "new8", not even the end.
        owner.Destroy();
        Clock.Step(20);
        Assert.Equal(["old2", "new9", "new8"], _calls);
        Assert.Empty(Timer.Timers);
    }

    [AvaloniaFact]
    public void A_countdown_may_start_the_next_at_its_end()
    {
        // The next countdown has the name of the one just ending, so clearing up after the first
        // must not remove the second.
        Timer.StartNew(new() { TimerName = "name", TimeLeft = 1, OnEnd = _ => Timer.StartNew(Countdown(2)) });
        Clock.Step(5);
        Assert.Equal(["2", "1", "0", "end"], _calls);
        Assert.Empty(Timer.Timers);
    }

    [AvaloniaFact]
    public void A_failing_tick_is_reported_and_the_countdown_goes_on()
    {
        // Without StartOnTick the ticks come after one and two seconds; both throw and are
        // reported, and the end is still reached.
        Timer.StartNew(new() { TimerName = "name", TimeLeft = 2, OnTick = _ => throw new InvalidOperationException(), OnEnd = _ => _calls.Add("end") });
        Clock.Step(2);
        Assert.Equal(["Timer OnChangeTimeLeft", "Timer OnChangeTimeLeft"], Reports.Select(report => report.condition));
        Assert.Equal(["end"], _calls);
    }

    [AvaloniaFact]
    public void A_year_still_falls_by_the_second()
    {
        // One second more than 365 days. Numbers of this size exceed what single precision can
        // count in ones, so lost seconds would show here.
        Values.RushInfo.TimeLeft = 31_536_001;
        VellEventHandler.SetRushInfo();
        Clock.Step(2);
        Assert.Equal(31_535_999, Values.RushInfo.TimeLeft);
    }

    [AvaloniaFact]
    public void Delayed_actions_are_replaced_by_name_and_end_with_their_scene()
    {
        void Play(string name, string call, double delay) => CoroutineDictionary.PlayNewCoroutine(name, () => _calls.Add(call), delay);
        Play("next", "replaced", 2);
        Play("next", "next", 1);
        Play("Room_Deal", "table", 1);
        Play("room", "other case", 0);
        CoroutineDictionary.PlayNewCoroutine("broken", () => throw new InvalidOperationException(), 0.5);
        // Cancels by the start of the name and by case: Room_Deal goes, room stays.
        CoroutineDictionary.CancelAllCoroutines("Room");
        // Even a delay of 0 waits for the next step instead of running inside the call.
        Assert.Empty(_calls);
        Clock.Step(3);
        Assert.Equal(["other case", "next"], _calls);
        Assert.Equal("Coroutine Dictionary. broken", Assert.Single(Reports).condition);
    }

    [AvaloniaFact]
    public void Popups_come_one_at_a_time()
    {
        var queue = new Queueq();
        void Add(string screen) => queue.Add(screen, () => _calls.Add(screen));
        Add("daily");
        Add("offer");
        queue.Get()!();
        // The daily popup is already open, so this second request is dropped; the last Get proves
        // it by giving null.
        Add("daily");
        // Completing a popup that is not the open one neither frees the queue nor removes the
        // waiting offer.
        queue.Complete("offer");
        Assert.Null(queue.Get());
        queue.Complete("daily");
        queue.Get()!();
        queue.Complete("offer");
        Assert.Null(queue.Get());
        Assert.Equal(["daily", "offer"], _calls);
    }
}
