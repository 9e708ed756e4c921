/*
 * Lists the guesses on a card; Wait is -1, so an unset choice reads as High, not as Wait.
 */
namespace Vell.Rules;

public enum Hilo2Choice
{
    Wait = -1,
    High,
    Low,
    Red,
    Black,
}
