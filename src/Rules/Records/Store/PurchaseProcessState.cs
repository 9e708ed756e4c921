/*
 * Names the stages of a logged purchase; an entry with no state set reads as Fail.
 */
namespace Vell.Rules;

public enum PurchaseProcessState
{
    Fail,
    ApiFail,
    Start,
    Process,
    Success,
}
