/*
 * Carries one timed payout move from PayoutTimeline to the table.
 */
namespace Vell.Client;

/// <summary>
/// At is seconds after settling; Pay's Chips may be Returned (-1).
/// </summary>
public readonly record struct PayoutStep(double At, PayoutMove Move, int SitNo, int Spot = 0, long Chips = 0);
