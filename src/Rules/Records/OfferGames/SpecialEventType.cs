/*
 * Tells what SpecialEventItem.O holds; an unset type reads as Default, 0.
 */
namespace Vell.Rules;

public enum SpecialEventType
{
    Default,
    Slots,
}
