/*
 * Tells tickets from special cards; an unset value reads as Ticket, which is 0.
 */
namespace Vell.Rules;

public enum PrizeType { Ticket, SpecialCard }
