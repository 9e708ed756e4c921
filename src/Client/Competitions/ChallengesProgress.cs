namespace Vell.Client;

/// <summary>Shows at the table how far a challenge has come.</summary>
public sealed class ChallengesProgress
{
    public void Show(ChallengeUpdateResponse update, List<Challenge> before) { }
}
