namespace Vell.Rules;

/// <summary>The slots of <see cref="LogSitDto.Values"/>. Poker's streets and the dealer games' bet spots share them.</summary>
public enum LogT
{
    StartChip = 0,
    EndChip = 1,
    Profit = 2,
    WinChip = 3,
    WinJackpot = 4,
    HandId = 5,
    IsAllinWar = 6,
    Holdem_PreFlop = 7,
    Holdem_Flop = 8,
    Holdem_Turn = 9,
    Holdem_River = 10,
    Holdem_Action_PreFlop = 11,
    Holdem_Action_Flop = 12,
    Holdem_Action_Turn = 13,
    Holdem_Action_River = 14,
    Bet_1 = 7,
    Bet_2 = 8,
    Bet_3 = 9,
    Bet_4 = 10,
    Bet_5 = 16,
    Win_1 = 11,
    Win_2 = 12,
    Win_3 = 13,
    Win_4 = 14,
    Win_5 = 17,

    // Blackjack's insurance, and its double or split. A record has these slots only once they are written.
    Bet_6 = 18,
    Win_6 = 19,
    Bet_7 = 20,
    Win_7 = 21,
}
