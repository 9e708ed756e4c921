/*
 * Numbers the outcomes, of which both Success and SuccessAndRemove mean success.
 */
namespace Vell.Rules;

public enum PurchaseStatus
{
    Failed = 0,
    Success = 1,
    AlreadyPurchased = 2,
    CodeNotFound = 3,
    CodeAlreadyUsed = 4,
    CodeExpire = 5,
    SuccessAndRemove = 7,
}
