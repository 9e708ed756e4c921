/*
 * Numbers the reasons that DeleteAccountDto lists, with Error at 0 and Other at 5.
 */
namespace Vell.Rules;

public enum DeleteAccountReasonType { Error, IDontLike, Capacity, Price, Addictive, Other }
