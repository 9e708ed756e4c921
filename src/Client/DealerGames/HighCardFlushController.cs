namespace Vell.Client;

/// <summary>High card flush against the dealer.</summary>
public sealed class HighCardFlushController
{
    public void JackPotWinner(JackpotBetWinners winners) { }
}
