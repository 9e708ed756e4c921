namespace Vell.Rules;

/// <summary>The bet spots of a blackjack seat. Those up to <see cref="BustIt"/> are bet on before the deal.</summary>
public static class BlackJackSpot
{
    public const int Main = 0, Hot3 = 1, First3 = 2, Pair = 3, BustIt = 4, Insurance = 5, Extra = 6, Count = 7;

    /// <summary>The entry of a result that holds the seat's winnings.</summary>
    public const int TotalEntry = 5;

    /// <summary>The entry of a result that settles a spot: the extra stake of a double or split takes that of a side bet, which is settled by then.</summary>
    public static int Entry(int spot) => spot == Extra ? 1 : spot;
}
