/*
 * Numbers the mini-games from Hilo as 0, so reordering changes their values.
 */
namespace Vell.Rules;

public enum MiniGameType { Hilo, LuckyHand, Scratch, WhellSpin }
