namespace Vell.Rules;

/// <summary>What the entries of the arrays in <see cref="Played"/> and <see cref="PlayedInfo"/> count.</summary>
public static class Tally
{
    /// <summary>Of the totals.</summary>
    public const int Seconds = 0, Hands = 1, Profit = 2, BiggestPot = 3, BiggestJackpot = 4;

    /// <summary>Of the outcomes.</summary>
    public const int Won = 0, Lost = 1, Folded = 2, Raised = 3;

    /// <summary>Of the folds by street: the hands that were played to the end.</summary>
    public const int NeverFolded = 4;

    /// <summary>0 where a record is shorter than it should be.</summary>
    public static long At(this long[]? counts, int entry) => counts?.ElementAtOrDefault(entry) ?? 0;

    /// <summary>The game under which a mode is counted: every kind of hold'em is hold'em.</summary>
    public static PokerMode Counted(this PokerMode mode) =>
        mode.IsOmaha() || mode.IsDealerTable() || mode < PokerMode.Holdem ? mode : PokerMode.Holdem;

    /// <summary>A mode without a record of its own reads that of hold'em.</summary>
    public static PlayedInfo Of(this Played played, PokerMode mode) => mode switch
    {
        PokerMode.Omaha => played.Omaha,
        PokerMode.Trio => played.Trio,
        PokerMode.Ultimate => played.Ultimate,
        PokerMode.CasinoHoldem => played.CasinoHoldem,
        PokerMode.CaribbeanStud => played.CaribbeanStud,
        PokerMode.CaribbeanHoldem => played.CaribbeanHoldem,
        PokerMode.WildCardStud => played.WildCardStud,
        PokerMode.Holdem357 => played.Holdem357,
        PokerMode.DragonTiger => played.DragonTiger,
        PokerMode.Baccarat => played.Baccarat,
        PokerMode.HoldemBonus => played.HoldemBonus,
        PokerMode.Ridem => played.Ridem,
        PokerMode.HighCardFlush => played.HighCardFlush,
        PokerMode.BlackJack => played.BlackJack,
        _ => played.Holdem,
    } ?? new();

    /// <summary>The games that have a record of their own.</summary>
    public static IReadOnlyList<PokerMode> Games { get; } =
    [
        PokerMode.Holdem, PokerMode.Omaha, PokerMode.BlackJack, PokerMode.Trio, PokerMode.HighCardFlush,
        PokerMode.Ultimate, PokerMode.HoldemBonus, PokerMode.Ridem, PokerMode.CasinoHoldem, PokerMode.CaribbeanStud,
        PokerMode.CaribbeanHoldem, PokerMode.WildCardStud, PokerMode.Holdem357, PokerMode.DragonTiger, PokerMode.Baccarat,
    ];
}
