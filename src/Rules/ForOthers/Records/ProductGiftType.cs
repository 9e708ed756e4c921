/*
 * Gives ProductGift its kind; MiniGame is 0 and therefore also the default.
 */
namespace Vell.Rules;

public enum ProductGiftType
{
    MiniGame,
}
