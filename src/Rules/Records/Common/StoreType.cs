/*
 * Tells the kinds of store apart; an unset value reads as Chip, which is 0.
 */
namespace Vell.Rules;

public enum StoreType { Chip, Gold, Offer }
