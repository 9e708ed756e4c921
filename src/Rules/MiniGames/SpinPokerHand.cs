namespace Vell.Rules;

/// <summary>What one line of a spin holds and wins.</summary>
/// <param name="PossibleHandId">The best that its first four cards could have become.</param>
/// <param name="PossibleCard">The card that would have done it; empty when there is none.</param>
public sealed record SpinPokerHand(int Line, string[] Card, HandResponse Hand, long Win, int PossibleHandId, string PossibleCard);
