/*
 * Names the stages of a bingo card; their order sets the numbers from 0, so inserting one shifts
 * those after it.
 */
namespace Vell.Rules;

public enum BingoCardState
{
    WaitPurchase,
    InProgress,
    Complete,
}
