/*
 * Names the messages the game server can send the table as public methods that take the payload as
 * argument and return nothing, so a caller learns nothing from the call itself. The bodies here
 * are empty and change no state. Handlers of the same names in the room book what arrives: seats
 * and the roster when players join or leave, pots and chips when a hand is decided. Order of
 * arrival matters, since a message is read against the state that earlier ones have left.
 */
namespace Vell.Client;

// What the game server tells the table.
public partial class Room
{
    public void BaccaratCard(BlackJackCard info) { }
    public void BaccaratDeck(BlackJackDeckInfo info) { }
    public void BetJp(BetJackpot info) { }
    public void BetStart(BetStartInfo info) { }
    public void BlackJackBonus(List<TrioBetInfo> info) { }
    /// <summary>
    /// Baccarat and dragon tiger take this payload type for their cards too, as they do the deck's,
    /// so a change to it reaches the messages of three games.
    /// </summary>
    public void BlackJackCard(BlackJackCard info) { }
    public void BlackJackCheckBJ(bool on) { }
    public void BlackJackChoice(BlackJackChoiceInfo info) { }
    public void BlackJackDealHoles(BlackJackDealHoles info) { }
    public void BlackJackDeck(BlackJackDeckInfo info) { }
    public void BlackJackInsurance(BlackJackInsuranceInfo info) { }
    public void BlackJackInsuranceStart(int value) { }
    public void BlackJackInsuranceWinners(List<BlackJackInsuranceInfo> info) { }
    public void BlackJackMarkTurn(BlackJackMarkTurn info) { }
    public void BlindProgression(BlindProgression info) { }
    public void CallOption(CallOptionInfo info) { }
    public void Clear() { }
    public void DealHoles(DealHolesInfo info) { }
    public void DealerTipped(DealerTipInfo info) { }
    public void DragonTigerCard(BlackJackCard info) { }
    public void DragonTigerDeck(BlackJackDeckInfo info) { }
    public void EarnedXp(XpEarneds info) { }
    public void Gift(RoomGiftSendInfo info) { }
    public void HandsMissed(HandsMissed info) { }
    public void HoldemBetCards(HoldemBetCardInfo info) { }
    public void IReady(int value) { }
    public void IsStartGame(bool on) { }
    public void JackPotWinner(JackpotWinnerInfo info) { }
    public void KingOfTheTable(long[] info) { }
    public void KingOfTheTableAnte(KingOfTableAnte info) { }
    public void LevelUp(LevelUpInfo info) { }
    public void MakeJackPot(long amount) { }
    public void MakePot(List<long> info) { }
    public void MakeTax(long amount) { }
    public void MarkTurn(int value) { }
    public void NewRound(GameLogDto info) { }
    public void OpenSitCard(List<AllInWarInfo> info) { }
    public void OpenTableCard(TableCardInfo info) { }
    public void OverArena(OverArenaResult info) { }
    public void OverBet(OverBetInfo info) { }
    public void PayMultiplier(PayMultipliers info, bool animate) { }
    /// <summary>
    /// Concerns the player's amount in the roster; the chips at a seat are changed by other
    /// messages, such as ReSit.
    /// </summary>
    public void PlayerUpdateChip(PlayerUpdateChipInfo info) { }
    public void RaiseOption(RaiseOptionInfo info) { }
    public void ReSit(ReSitInfo info) { }
    public void SeedDeck(string[] info) { }
    public void SeedInfo(SeedInfo info) { }
    public void SendChips(SendChips info) { }
    public void SendedAlbumItem(SendedAlbumItem info) { }
    public void SetAccessType(RoomAccessType info) { }
    public void SetAction(PlayerActionInfo info) { }
    public void SetAutoTopOff(bool on) { }
    public void SetJp(RoomJackpot info) { }
    public void SetSitState(SitState info) { }
    public void SetSpectorOff(bool on) { }
    public void ShowCards(ShowCardsInfo info) { }
    public void SitJoined(SitJoinedInfo info) { }
    public void SitOut(SitOutInfo info) { }
    public void SpecJoined(PlayerInfo info) { }
    public void SpecialCardWinner(SpecialCardWinner info) { }
    public void SpinStart(SpinStart info) { }
    public void TaxPayCollectable(long amount) { }
    /// <summary>
    /// The seat number is where the dealer button goes, not who is to act.
    /// </summary>
    public void TurnChanged(int sitNo, bool animate) { }
    public void UpdateChips(List<UpdateChipsInfo> info) { }
    public void UserLost(UserLostInfo info) { }
    public void VellToVell() { }
    public void VoteKick(VoteKickInfo info) { }
    public void VoteKickComplete(bool on) { }
    /// <summary>
    /// The payload's type picks the overload: this one when the others have folded, the next for
    /// one pot of a showdown, which can come several times in a hand.
    /// </summary>
    public void Winners(DefaultWinnerInfo info) { }
    public void Winners(WinnersInfo info) { }
}
