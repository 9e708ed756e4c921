using static Vell.Rules.HandIds;

namespace Vell.Rules;

/// <summary>The hands whose winners are listed: what the server takes note of, and what the lists let the player choose.</summary>
public static class WinnerFilter
{
    public static HandSelectorInfo Any { get; } = new();
    public static HandSelectorInfo Jackpot { get; } = new() { isJackpot = true };

    /// <summary>Any win, the jackpot, then the game's hands. A game without hands to choose from has only the first.</summary>
    public static HandSelectorInfo[] Of(PokerMode mode) => mode switch
    {
        PokerMode.Any or PokerMode.DragonTiger or PokerMode.Baccarat => [Any],
        PokerMode.SpinPoker => [Any, .. Hands(mode)],
        _ => [Any, Jackpot, .. Hands(mode)],
    };

    /// <summary>The rarest first.</summary>
    public static HandSelectorInfo[] Hands(PokerMode mode) => mode switch
    {
        PokerMode.Trio or PokerMode.Ridem or PokerMode.Holdem357 =>
            [.. Plain(RoyalFlush, StraightFlush, FourOfAKind), .. Minis(MiniRoyal, MiniStraightFlush, MiniTrips)],
        PokerMode.HighCardFlush => [.. Runs(7, 6), new(7), .. Runs(5), new(6), .. Runs(4)],
        PokerMode.HoldemBonus => SideBets(8, 6, 7),
        PokerMode.BlackJack => SideBets(4, 8, 2, 7, 3, 1, 6),
        PokerMode.WildCardStud => Plain(FiveWilds, WildRoyalFlush, FiveOfAKind, StraightFlush, FourOfAKind),
        PokerMode.DragonTiger or PokerMode.Baccarat => Plain(OnePair),
        _ => Plain(RoyalFlush, StraightFlush, FourOfAKind),
    };

    static HandSelectorInfo[] Plain(params int[] ids) => [.. ids.Select(id => new HandSelectorInfo(id))];

    static HandSelectorInfo[] Minis(params int[] ids) => [.. ids.Select(id => new HandSelectorInfo(id) { isTrioMini = true })];

    static HandSelectorInfo[] Runs(params int[] ids) => [.. ids.Select(id => new HandSelectorInfo(id) { isStraightFlush = true })];

    static HandSelectorInfo[] SideBets(params int[] ids) => [.. ids.Select(id => new HandSelectorInfo(id) { isJackpotFalse = true })];
}
