/*
 * Tells, for one poker mode, whether it is a particular member of PokerMode. Each method is an
 * extension that compares its argument with one constant, so there is no shared state and no order
 * of calls. A mode without a method of its own here gets false from them all, and at most one
 * method answers true.
 */
namespace Vell.Rules;

// Nothing in the game itself uses these: they are there for callers from outside.
public static partial class ChallengeEx
{
    public static bool IsUltimate(this PokerMode mode) => mode == PokerMode.Ultimate;
    public static bool IsJoker(this PokerMode mode) => mode == PokerMode.Joker;
    public static bool IsHoldemBonus(this PokerMode mode) => mode == PokerMode.HoldemBonus;
    public static bool IsRidem(this PokerMode mode) => mode == PokerMode.Ridem;
    public static bool IsHoldemBet(this PokerMode mode) => mode == PokerMode.HoldemBet;
    public static bool IsHoldem357(this PokerMode mode) => mode == PokerMode.Holdem357;
    public static bool IsCasinoHoldem(this PokerMode mode) => mode == PokerMode.CasinoHoldem;
    public static bool IsCaribbeanStud(this PokerMode mode) => mode == PokerMode.CaribbeanStud;
    public static bool IsCaribbeanHoldem(this PokerMode mode) => mode == PokerMode.CaribbeanHoldem;
    public static bool IsWildCardStud(this PokerMode mode) => mode == PokerMode.WildCardStud;
    public static bool IsBaccarat(this PokerMode mode) => mode == PokerMode.Baccarat;
}
