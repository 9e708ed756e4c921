namespace Vell.Client;

/// <summary>The game that is played against the dealer at the open table.</summary>
public interface IDealerTableController
{
    void Bet(TrioBetInfo bet);
    void Choice(TrioBetInfo choice);
    void Winners(List<TrioBetInfo> winners);
    void BetStop();

    /// <summary>Places the chosen bet on a spot of the felt, in the games that have such spots.</summary>
    void SendBet(int spot) { }

    // Messages that only some of the games get.
    void BaccaratCard(BlackJackCard info) { }
    void BaccaratDeck(BlackJackDeckInfo info) { }
    void BetStart(BetStartInfo info) { }
    void BlackJackBonus(List<TrioBetInfo> info) { }
    void BlackJackCard(BlackJackCard info) { }
    void BlackJackCheckBJ(bool on) { }
    void BlackJackChoice(BlackJackChoiceInfo info) { }
    void BlackJackDealHoles(BlackJackDealHoles info) { }
    void BlackJackDeck(BlackJackDeckInfo info) { }
    void BlackJackInsurance(BlackJackInsuranceInfo info) { }
    void BlackJackInsuranceStart(int value) { }
    void BlackJackInsuranceWinners(List<BlackJackInsuranceInfo> info) { }
    void BlackJackMarkTurn(BlackJackMarkTurn info) { }
    void DragonTigerCard(BlackJackCard info) { }
    void DragonTigerDeck(BlackJackDeckInfo info) { }
    void HoldemBetCards(HoldemBetCardInfo info) { }
    void IReady(int value) { }
    void JackPotWinner(JackpotBetWinners info) { }
    void PayMultiplier(PayMultipliers info) { }
}
