/*
 * Queues ids and shows one at a time: each slides in, leaves after 3.5 seconds or by its button,
 * and half a second later the next follows.
 */
namespace Vell.Client;

/// <summary>Announces each new achievement, one after the other.</summary>
public sealed partial class UnLockAchievement : TopBanner
{
    const double StaySeconds = 3.5, GapSeconds = 0.5;
    readonly Queue<int> _showIds = [];
    Job? _next;
    /// <summary>
    /// Stays true through the gap, so an id that arrives then waits in the queue.
    /// </summary>
    bool _isShow;

    public UnLockAchievement()
    {
        InitializeComponent();
        HideButton.Click += (_, _) => Hide();
    }

    public void Show(int id)
    {
        _showIds.Enqueue(id);
        if (!_isShow) ShowUnLockAchievement();
    }

    public void Hide()
    {
        SlideOut();
        Then(GapSeconds, ShowUnLockAchievement);
    }

    void ShowUnLockAchievement()
    {
        _isShow = _showIds.TryDequeue(out var id);
        if (!_isShow) return;
        Badge.ShowSparkling(id);
        AchName.Text = Medals.Name(id);
        Reward.Text = ProfileTexts.Reward(Medals.Reward(id));
        Audio.PlayOneShot(Audio._audio.ChallengeComplete);
        SlideIn();
        Then(StaySeconds, Hide);
    }

    void Then(double seconds, Action action)
    {
        // Only one step is ever pending: closing by hand also cancels the timed closing.
        _next?.Cancel();
        _next = this.After(seconds, action);
    }
}
