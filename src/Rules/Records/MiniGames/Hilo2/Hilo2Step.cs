/*
 * Numbers the steps from State at -1; Complete is 3 and End is 4, the reverse of MineStep.
 */
namespace Vell.Rules;

public enum Hilo2Step
{
    State = -1,
    Start,
    Choice,
    CashOut,
    Complete,
    End,
}
