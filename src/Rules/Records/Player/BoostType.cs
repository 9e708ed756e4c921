/*
 * Selects the property in Boost; an unset type reads as Xp.
 */
namespace Vell.Rules;

public enum BoostType { Xp, Gift, Video, League, Vip }
