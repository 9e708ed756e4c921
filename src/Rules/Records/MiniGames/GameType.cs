/*
 * Tells which mini game a MiniGameMode belongs to; an unset value reads as Hilo.
 */
namespace Vell.Rules;

public enum GameType { Hilo, LuckyHand, Scratch, WhellSpin }
