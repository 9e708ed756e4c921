/*
 * Lists a game's tasks as cards and plays incoming progress on them one at a time. SetScrollView
 * clears the view and fills it in portions, taking hidden cards from _cards before it makes new
 * ones. UpdateTaskViaResponse queues updates; PlayNext scrolls to the card, lets it animate,
 * cheers if it is complete, and calls itself for the next. When the queue runs dry after a
 * completion, Outdated is raised.
 */
namespace Vell.Client;

/// <summary>The tasks of one game. Progress that comes while it is open is played card after card.</summary>
public sealed partial class TaskScrollGenerator : View
{
    const double ScrollSeconds = 0.5, CheerSeconds = 2;

    /// <summary>All that were ever made; the hidden ones wait to be used again.</summary>
    readonly List<ChallengeTaskBase> _cards = [];
    /// <summary>
    /// The head stays in the queue while it is played, so a count above zero also means that
    /// playing is under way.
    /// </summary>
    readonly Queue<(Challenge Update, ChallengeTaskBase Card)> _updates = [];
    Job? _next, _listing;
    /// <summary>
    /// Set by Cheer and kept until ClearQueue, so that Outdated waits for the remaining updates.
    /// </summary>
    bool _isOutdated;

    public TaskScrollGenerator() => InitializeComponent();

    /// <summary>All updates are played, and a task that was completed has to make way for the next.</summary>
    public event Action? Outdated;

    /// <summary>From the top.</summary>
    public IEnumerable<ChallengeTaskBase> Cards => taskContentTransform.Children.OfType<ChallengeTaskBase>().Where(card => card.IsVisible);

    public void SetScrollView(List<Challenge> challenges, PokerMode activeKey)
    {
        ClearView();
        var daily = Challanges.CalculateDailyModCompletion(challenges, activeKey, out var done);
        dailyRemainingText.Text = $"{done} / 15";
        _listing = this.InPortions(
        [
            .. List<ModSpecialTask>(challenges.Where(task => task.ChallengeSort == ChallengeSort.ModeSpecial && task.Mode == activeKey), activeKey),
            .. List<RushTicketTask>(challenges.Where(task => task.ChallengeSort == ChallengeSort.RushPass), activeKey),
            () =>
            {
                dailySeperator.IsVisible = true;
                // Moved to the end at this point of the listing, which puts it after the special
                // and rush pass cards and before the daily ones.
                dailySeperator.BringToFront();
            },
            .. List<DailyTask>(daily, activeKey),
        ]);
    }

    public void UpdateTaskViaResponse(List<long[]> updates)
    {
        foreach (var update in updates.ConvertAll(numbers => new Challenge(numbers)))
        {
            // An update whose task has no visible card here is dropped.
            if (Cards.FirstOrDefault(card => card.Task.IsSame(update)) is not { } card) continue;
            _updates.Enqueue((update, card));
            // A count of 1 means that nothing was playing; otherwise the running chain will reach
            // this update.
            if (_updates.Count == 1) PlayNext();
        }
    }

    protected override void OnHidden() => ClearQueue();

    void ClearView()
    {
        // Stops the player first, so that no pending step touches a card about to be hidden or
        // reused.
        ClearQueue();
        _listing?.Cancel();
        _cards.ForEach(card => card.IsVisible = false);
        dailySeperator.IsVisible = false;
    }

    void ClearQueue()
    {
        _updates.Clear();
        _next?.Cancel();
        _isOutdated = false;
    }

    IEnumerable<Action> List<TCard>(IEnumerable<Challenge> tasks, PokerMode tab)
        where TCard : ChallengeTaskBase, new() => tasks.Select<Challenge, Action>(task => () =>
    {
        // Runs when its portion comes up, so the search sees the cards that earlier portions have
        // already taken.
        var card = _cards.Find(card => card is TCard { IsVisible: false }) ?? NewCard<TCard>();
        card.IsVisible = true;
        // Reused cards keep their old place among the children; moving each to the end restores
        // the listing order.
        card.BringToFront();
        card.currentSelectedMod = tab;
        card.Init(task);
    });

    TCard NewCard<TCard>() where TCard : ChallengeTaskBase, new()
    {
        var card = taskContentTransform.Add(new TCard());
        // Ask raises this before it sets its own offer, so closing all cards, the asking one
        // included, leaves the new question open.
        card.Asking += () => _cards.ForEach(other => other.CloseStartButton());
        _cards.Add(card);
        return card;
    }

    void PlayNext()
    {
        if (!_updates.TryPeek(out var next))
        {
            if (_isOutdated) Outdated?.Invoke();
            return;
        }

        scroll.Reveal(next.Card, ScrollSeconds);
        _next = this.After(ScrollSeconds, () => next.Card.UpdateTask(next.Update, isComplete =>
        {
            if (isComplete) Cheer(next.Card);
            _next = this.After(isComplete ? CheerSeconds : 0, () =>
            {
                _updates.Dequeue();
                PlayNext();
            });
        }));
    }

    void Cheer(ChallengeTaskBase card)
    {
        _isOutdated = true;
        card.completedPanel.IsVisible = true;
        card.Arrow.IsVisible = card.skipButton.IsVisible = false;
        var confetti = Effects.Add(ParticlePresets.Popper());
        // Laid out before the world position is set, as the confetti has just been added.
        Effects.UpdateLayout();
        confetti.WorldPosition = card.WorldPosition;
        confetti.PlayOnce();
    }
}
