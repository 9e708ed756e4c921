/*
 * Numbers the outcomes of accepting gifts so that Success alone is above 0.
 */
namespace Vell.Rules;

public enum AcceptGiftState
{
    Unknown = -3,
    PendingTransaction = -2,
    DailyLimit = -1,
    GiftNotExist = 0,
    Success = 1,
}
