/*
 * Puts restricted states below 0 and Active at 0, so an unset BannedResult.Status reads as Active.
 */
namespace Vell.Rules;

public enum UserStatus { Banned = -2, Suspended = -1, Active = 0 }
