/*
 * Numbers the steps from State at -1, so an unset step reads as Buy, which is 0.
 */
namespace Vell.Rules;

public enum HiloStep
{
    State = -1,
    Buy,
    Choice,
    CollectOrLife,
    Collect,
    Life,
    Complete,
    CashOut,
}
