/*
 * Holds a shared instance that others set; its methods have empty bodies, so calling them changes
 * nothing.
 */
namespace Vell.Client;

/// <summary>The screen of the challenges.</summary>
public sealed class Challanges
{
    public static Challanges? Instance { get; set; }

    public void InitRequest() { }

    public void UpdateChallengeData() { }

    public void UpdateResponsedChallenges(ChallengeUpdateResponse update) { }
}
