namespace Vell.Client;

/// <summary>Shows at the table how far the last hand has brought the tasks: a stack of toasts in the corner.</summary>
public sealed class ChallengesProgress : Anchored
{
    const int MostToasts = 3;
    const double Between = 0.5, Stay = 2, BetweenFades = 0.3, GiveWaySeconds = 0.4;

    readonly List<ChallengeRoomProgressItem> _toasts = [];
    Tween? _run;

    public ChallengesProgress() => IsHitTestVisible = false;

    /// <summary>Where the tickets of a completed task fly.</summary>
    public Control? TicketTarget { get; set; }

    /// <summary>What lies in that corner otherwise; it fades while the toasts are there.</summary>
    public Control? Beneath { get; set; }

    public IEnumerable<ChallengeRoomProgressItem> Shown => _toasts.Where(toast => toast.IsVisible);

    /// <summary>A new run takes the place of one that is still on.</summary>
    /// <param name="old">The challenges as they were before.</param>
    public void Show(ChallengeUpdateResponse updaters, List<Challenge> old)
    {
        _run?.Kill();
        _toasts.ForEach(toast => toast.IsVisible = false);
        var updates = updaters.Updates.Take(MostToasts).Select(numbers => new Challenge(numbers)).ToList();

        var run = this.Sequence().RealTime();
        foreach (var (place, update) in updates.Index())
        {
            run.Call(place * Between, () =>
            {
                foreach (var earlier in Shown) earlier.MoveUp();
                if (place == _toasts.Count) _toasts.Add(this.Add(new ChallengeRoomProgressItem()));
                _toasts[place].Process(old.Find(update.IsSame), update, () => FlyTickets(_toasts[place], update.Reward_Ticket));
            });
            run.Call(updates.Count * Between + Stay + place * BetweenFades, () => _toasts[place].FadeAway());
        }
        GiveWay(updates.Count > 0);
        _run = run.Call(() => GiveWay(false));
    }

    void GiveWay(bool isCovered)
    {
        Beneath?.KillTweens();
        Beneath?.FadeTo(isCovered ? 0 : 1, GiveWaySeconds);
    }

    void FlyTickets(Control from, long tickets)
    {
        if (tickets <= 0 || TicketTarget is null) return;
        var flight = this.Add(new TicketAnim());
        UpdateLayout();
        flight.ShowTicketAnim((int)tickets, flight.PositionAt(from.WorldPosition + new Point(380, 150)), TicketTarget.WorldPosition);
        flight.Destroy(delay: 4);
    }
}
