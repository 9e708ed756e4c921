/*
 * Shows at the seat how near an event's next points are, and celebrates when they are won.
 * UpdatePoint books a gain at once but queues a show only while the player sits. Play builds one
 * sequence per queued message, and its last call marks that event's entry complete and asks the
 * queue for the next. The icon with the total runs on a sequence of its own.
 */
namespace Vell.Client;

/// <summary>At the player's seat: the way to an event's next points, and a burst when they are won. One show runs at a time.</summary>
public sealed partial class EventCounter : View
{
    const int BigWinLevel = 10;
    static readonly Point OnSeat = new(-112, 96);

    readonly Queueq _queue = new();
    Sequence? _sequence;
    /// <summary>
    /// True until the counter has been shown since the last Hide, so that even a first message
    /// without a gain introduces the event by name.
    /// </summary>
    bool _first = true;

    public EventCounter() => InitializeComponent();

    /// <summary>Books the points of a message at once, and shows it unless a show of its event is under way.</summary>
    public static void UpdatePoint(EventPointEarned earned)
    {
        if (RunningEvents.Find(earned.EventId) is not { } running)
        {
            Logger.Note("UpdatePoint evnt == null");
            return;
        }
        // Booked before the show is queued, so the total that Play reads already includes the
        // gain.
        if (earned.Rewarded > 0) RunningEvents.AddPoints(running, earned.Rewarded);
        if (Values.Scripts.Room is { CurrentUserIsSit: true } room) room.EventCounter.Queue(running, earned);
    }

    public void SetParent(Panel layer, Point seat)
    {
        Progress.Value = 0;
        this.SetParent(layer, keepPlace: false);
        this.Position = seat + OnSeat;
    }

    public void Hide()
    {
        _first = true;
        // Callbacks are left out because the sequence's last one would start the next show just as
        // the counter is being hidden.
        _sequence?.Complete(callbacks: false);
        _queue.Reset();
        IsVisible = CounterIcon.IsVisible = false;
    }

    void Queue(PokerEventScheduleResponse running, EventPointEarned earned)
    {
        _queue.Add(earned.EventId, () => Play(running, earned));
        _queue.Get()?.Invoke();
    }

    void Play(PokerEventScheduleResponse running, EventPointEarned earned)
    {
        var (share, points) = (Use.ToShare(earned.Current, earned.Target), running.UserEvent.Point);
        ProgressIcon.Sprite = EventTheme.Of(running.Event.Type).Point;
        Use.Download(ProgressIcon, running.Event.ProgressIcon);
        WinAmount.CompleteTweens(); // another event's gain
        IsVisible = true;
        _sequence = this.Sequence();
        // Without a gain the ring only moves to its new share.
        if (earned.Rewarded < 1)
        {
            if (_first) ShowCounter(running, points, rewarded: 0);
            SetValues(earned);
            _sequence.Append(Fill(share));
        }
        else
        {
            // With a gain the ring first fills up and the burst follows at 0.5 seconds. At 3
            // seconds it drops to empty, then fills to the share left towards the next points.
            _sequence.Append(Fill(1)).Call(() => Celebrate(running, points, earned))
                .Call(3, () => Progress.Value = 0)
                .Insert(3.05, Fill(share))
                .Call(3.05, () => Use.BumpAnim(ProgressBg, 1.2, 1, 0.8))
                .Call(3.05, () => SetValues(earned))
                .Wait(0.45);
        }
        // Needed at the end of both branches, or this entry would stay open and the shows after it
        // would wait.
        _sequence.Call(() =>
        {
            _queue.Complete(earned.EventId);
            _queue.Get()?.Invoke();
        });
    }

    Tween Fill(double share) => Progress.To(Ring.ValueProperty, share, 0.5);

    void Celebrate(PokerEventScheduleResponse running, long points, EventPointEarned earned)
    {
        var theme = EventTheme.Of(running.Event.Type);
        var burst = ((Panel)Content!).Add(ParticlePresets.Fountain($"{theme.Point} {theme.Item}"));
        burst.Scale = 0.5;
        burst.SendToBack();
        burst.PlayOnce();
        ShowCounter(running, points, earned.Rewarded);
        Audio.PlayOneShot(Audio.Clip(earned.Level < BigWinLevel ? "complete" : "win_big"));
    }

    /// <summary>It may outlast the show that began it, so picture, name and number come together.</summary>
    void ShowCounter(PokerEventScheduleResponse running, long points, long rewarded)
    {
        _first = false;
        PointIcon.Sprite = EventTheme.Of(running.Event.Type).Point;
        Use.Download(PointIcon, running.Event.CounterIcon);
        EventName.Text = EventTheme.NameOf(running.Event);
        // The gain is taken off again so that it can be counted in: a total of 500 with 50 won
        // starts at 450.
        TotalAmount.Amount = Math.Max(0, points - rewarded);
        // The icon stays for 2.8 seconds but a show without a gain lasts 0.5, so an earlier icon's
        // closing steps could otherwise hide this one.
        CounterIcon.KillTweens();
        CounterIcon.IsVisible = true;
        var show = CounterIcon.Sequence().Append(CounterIcon.ScaleTo(1, 0.5).From(0).Ease(Ease.OutBounce));
        // Eight swings are an even number, so the icon ends at its normal size, at 2.2 seconds,
        // before it shrinks away at 2.5.
        if (rewarded > 0) show.Call(() => TotalAmount.CountTo(points, 1)).Insert(1, CounterIcon.ScaleTo(1.2, 0.15).Loops(8, Loop.Yoyo));
        show.Insert(2.5, CounterIcon.ScaleTo(0, 0.3)).Call(() => CounterIcon.IsVisible = false);
    }

    void SetValues(EventPointEarned earned)
    {
        WinAmount.Text = $"+{earned.Reward}";
        // Finishes an earlier fade first, which would otherwise go on to dim the new text.
        WinAmount.CompleteTweens();
        WinAmount.Opacity = 1;
        WinAmount.PunchScale(1, 0.3);
        WinAmount.FadeTo(0, 0.3).Delay(2);
    }
}
