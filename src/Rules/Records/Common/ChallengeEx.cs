namespace Vell.Rules;

/// <summary>The families of the game modes.</summary>
public static class ChallengeEx
{
    public static bool IsTournaments(this PokerMode mode) => mode == PokerMode.SitNGo;
    public static bool IsOmaha(this PokerMode mode) => mode == PokerMode.Omaha;
    public static bool IsTrio(this PokerMode mode) => mode == PokerMode.Trio;
    public static bool IsHighCardFlush(this PokerMode mode) => mode == PokerMode.HighCardFlush;
    public static bool IsUltimate(this PokerMode mode) => mode == PokerMode.Ultimate;
    public static bool IsJoker(this PokerMode mode) => mode == PokerMode.Joker;
    public static bool IsHoldemBonus(this PokerMode mode) => mode == PokerMode.HoldemBonus;
    public static bool IsRidem(this PokerMode mode) => mode == PokerMode.Ridem;
    public static bool IsBlackJack(this PokerMode mode) => mode == PokerMode.BlackJack;
    public static bool IsHoldemBet(this PokerMode mode) => mode == PokerMode.HoldemBet;
    public static bool IsHoldem357(this PokerMode mode) => mode == PokerMode.Holdem357;
    public static bool IsCasinoHoldem(this PokerMode mode) => mode == PokerMode.CasinoHoldem;
    public static bool IsCaribbeanStud(this PokerMode mode) => mode == PokerMode.CaribbeanStud;
    public static bool IsCaribbeanHoldem(this PokerMode mode) => mode == PokerMode.CaribbeanHoldem;
    public static bool IsWildCardStud(this PokerMode mode) => mode == PokerMode.WildCardStud;
    public static bool IsDragonTiger(this PokerMode mode) => mode == PokerMode.DragonTiger;
    public static bool IsBaccarat(this PokerMode mode) => mode == PokerMode.Baccarat;

    /// <summary>Tables with a king seat. <see cref="PokerMode.KingOfOmaha"/> has none, in spite of its name.</summary>
    public static bool IsKing(this PokerMode mode) => mode is PokerMode.KingOfTable or PokerMode.KingVellRoyal or PokerMode.KingRoyal or PokerMode.KingVell;

    public static bool IsVellRules(this PokerMode mode) => mode is PokerMode.KingVellRoyal or PokerMode.KingVell or PokerMode.VellRoyal or PokerMode.Vell;
}
