/*
 * Names what a lucky-hand game waits for; WaitPurchase is 0 and so the state of a new
 * LuckyHandGame.
 */
namespace Vell.Rules;

public enum LuckyHandState { WaitPurchase, WaitShuffle, WaitSelect, WaitClaim }
