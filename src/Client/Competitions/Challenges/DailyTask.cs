/*
 * Adds a skip button to the task card, asks before skipping, and puts the task that the server
 * sends into the stored list before the board is refreshed.
 */
namespace Vell.Client;

/// <summary>One of a game's tasks of the day, which may be swapped for another.</summary>
public sealed class DailyTask : ChallengeTaskBase
{
    public DailyTask() => skipButton.Click += (_, _) => Ask(Localization.Text("Challenges/SkipQuestion"), "Challenges/Skip", Skip);

    protected override GameMode? Game => base.Game is { IsEnable: true } game ? game : null;

    public override void Init(Challenge c)
    {
        base.Init(c);
        skipButton.IsVisible = c.Skippable > 0 && !c.IsDone;
        Arrow.IsVisible &= !skipButton.IsVisible;
    }

    public void Skip()
    {
        // Captured now, since the card may hold another task by the time the answer is sent.
        var skipped = Task;
        Send<long[]>((reply, failed) => Api.Challenge.Skip(skipped, reply, failed), numbers =>
        {
            // A reply too short to be a challenge counts as a refusal.
            if (numbers.Length < Challenge.Length)
            {
                Toast.Tell("🤷", "Request/Refused");
                return;
            }

            var (next, stored) = (new Challenge(numbers), Values.ChallengeInfov2);
            // Swapped in place, so the other tasks keep their order.
            stored.Challenges = [.. stored.Unpack().Select(task => (task.IsSame(next) ? next : task).ToArry())];
            Challanges.Instance?.Refresh();
        });
    }
}
