namespace Vell.Client;

/// <summary>What is placed on the table: a seat, the dealer button, a seat's bet stack, or a bet spot of a dealer game.</summary>
public enum PositionType
{
    Sit,
    Dealer,
    Pot,
    TrioPot,
    HighCardFlush,
    Ultimate,
    HoldemBonus,
    Ridem,
    BlackJack,
    CasinoHoldem,
    CaribbeanStud,
    CaribbeanHoldem,
    WildCardStud,
    Holdem357,
    DragonTiger,
    Baccarat,
}
