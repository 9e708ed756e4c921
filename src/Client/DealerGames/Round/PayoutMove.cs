namespace Vell.Client;

public enum PayoutMove
{
    /// <summary>The dealer takes a lost bet.</summary>
    Fold,

    /// <summary>The dealer pays a bet, or marks it as returned.</summary>
    Pay,

    /// <summary>The spot's chips go to the seat.</summary>
    Collect,

    /// <summary>The seat lights up and counts to its new chips.</summary>
    Winner,

    /// <summary>The seat's total rises from it.</summary>
    Increment,
}
