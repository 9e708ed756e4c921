namespace Vell.Server;

/// <summary>What follows the hole cards in a <see cref="CardGame"/>.</summary>
enum Phase
{
    Decision,

    /// <summary>Three cards of the board; <see cref="FlopCard"/> is a flop of one.</summary>
    Flop,
    FlopCard,
    Street,
    River,

    /// <summary>The first card of a dealer's hand that lies on the board, and later the rest.</summary>
    UpCard,
    DownCards,

    /// <summary>Such a hand all at once.</summary>
    DealerHand,

    /// <summary>Luck may multiply this round's winnings.</summary>
    Multiplier,

    /// <summary>All hole cards are turned up.</summary>
    Showdown,
}
