/*
 * Lists the reasons for a failed purchase, numbered by position, so inserting one shifts those
 * after it.
 */
namespace Vell.Rules;

public enum PurchaseFailureReason
{
    PurchasingUnavailable,
    ExistingPurchasePending,
    ProductUnavailable,
    SignatureInvalid,
    UserCancelled,
    PaymentDeclined,
    DuplicateTransaction,
    Unknown,
}
