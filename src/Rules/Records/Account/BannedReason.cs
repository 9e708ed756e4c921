/*
 * Numbers the grounds for a ban, from 0 for Active, with Unknown set apart at 100.
 */
namespace Vell.Rules;

public enum BannedReason { Active, Picture, Username, Chat, IllegalTranfer, ChipSeller, Bot, TeamPlay, Refund, DeviceBanned, Unknown = 100 }
