namespace Vell.Client;

/// <summary>What happened at the table, for <see cref="DealerChat.Set"/>.</summary>
public enum LogSetType
{
    TrioBet = 0,
    TrioChoice = 1,
    TrioWinners = 2,
    AllInWar = 4,
    DealHoles = 5,
    PlayerAction = 6,
    TableCard = 7,
    Winners = 8,
    DefaultWinner = 9,
    JackPotWinner = 10,
    OverBet = 11,
    SitOut = 12,
    SetHand = 13,
    JackpotBetWinners = 14,
    KingJackpotWinner = 15,
    SeedInfo = 16,
    BlackJackDealHoles = 17,
    BlackJackCard = 18,
    BlackJackSplit = 19,
    CasinoHoldem_Bet = 20,
    CasinoHoldem_Winners = 21,
    CaribbeanHoldem_Bet = 22,
    CaribbeanHoldem_Winners = 23,
    BaccaratCard = 24,

    /// <summary>An insurance, a double or a split.</summary>
    BlackJackBet = 25,

    /// <summary>The results of the insurances, or of the hands.</summary>
    BlackJackWinners = 26,
}
