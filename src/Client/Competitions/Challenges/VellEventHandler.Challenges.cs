/*
 * Runs the challenge countdown, storing the time left before OnChallengesTimeLeft is raised, so
 * that listeners read the new value.
 */
namespace Vell.Client;

public static partial class VellEventHandler
{
    public static Action? OnChallengesChanged { get; set; }

    public static event Action? OnChallengesTimeLeft;

    public static void SetChallenges() => Start("ChallengeTimer", Values.ChallengeInfov2.TimeLeft, left =>
    {
        Values.ChallengeInfov2.TimeLeft = left;
        OnChallengesTimeLeft?.Invoke();
    }, tickAtStart: false);
}
