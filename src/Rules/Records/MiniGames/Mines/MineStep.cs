/*
 * Numbers the steps from State at -1; End is 3 and Complete is 4, the reverse of Hilo2Step, so a
 * cast between the two would swap them.
 */
namespace Vell.Rules;

public enum MineStep
{
    State = -1,
    Start,
    Choice,
    CashOut,
    End,
    Complete,
}
