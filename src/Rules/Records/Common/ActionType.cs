/*
 * Numbers the moves of poker and blackjack explicitly; 9 is unassigned, so Pot comes after
 * NewSitBigBlind as 10.
 */
namespace Vell.Rules;

public enum ActionType
{
    Clean = 0,
    Check = 1,
    Call = 2,
    Raise = 3,
    Allin = 4,
    Fold = 5,
    SmallBlind = 6,
    BigBlind = 7,
    NewSitBigBlind = 8,
    Pot = 10,
    BlackJackDouble = 11,
    BlackJackSplit = 12,
    BlackJackHit = 13,
    BlackJackStand = 14,
}
