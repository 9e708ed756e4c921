namespace Vell.Rules;

/// <summary>The families of the game modes.</summary>
public static partial class ChallengeEx
{
    public static bool IsTournaments(this PokerMode mode) => mode == PokerMode.SitNGo;
    public static bool IsOmaha(this PokerMode mode) => mode == PokerMode.Omaha;
    public static bool IsTrio(this PokerMode mode) => mode == PokerMode.Trio;
    public static bool IsHighCardFlush(this PokerMode mode) => mode == PokerMode.HighCardFlush;
    public static bool IsBlackJack(this PokerMode mode) => mode == PokerMode.BlackJack;
    public static bool IsDragonTiger(this PokerMode mode) => mode == PokerMode.DragonTiger;

    /// <summary>Tables with a king seat. <see cref="PokerMode.KingOfOmaha"/> has none, in spite of its name.</summary>
    public static bool IsKing(this PokerMode mode) => mode is PokerMode.KingOfTable or PokerMode.KingVellRoyal or PokerMode.KingRoyal or PokerMode.KingVell;

    public static bool IsVellRules(this PokerMode mode) => mode is PokerMode.KingVellRoyal or PokerMode.KingVell or PokerMode.VellRoyal or PokerMode.Vell;
}
