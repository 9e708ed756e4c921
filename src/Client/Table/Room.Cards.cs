/*
 * Brings the cards onto the table, from the hole cards through each street to the showdown.
 * DealHoles takes the viewer into the hand through JoinHand, OpenTableCard opens a street and
 * clears its bets, and VellToVell and OpenSitCard play out the end. Calls to _reader.ReadAll are
 * delayed to match the animations. CurrentUserIsInRound and CurrentUserIsAllIn, set here, feed
 * CanStillBet, which is consulted when another player's turn starts.
 */
namespace Vell.Client;

// The deal, the streets and the showdown.
public partial class Room
{
    /// <summary>The viewer's own cards are being dealt.</summary>
    public event Action<PokerMode>? DealHolesAction;

    int PlayerCardCount => Info!.Mode.HoleCards();

    public void DealHoles(DealHolesInfo info)
    {
        SeedDeck(info.RoomSeedHash);
        DealerChat.Set(LogSetType.DealHoles, info);
        foreach (var (sitNo, delay, roundTime) in HandTimeline.Deal(info.Sits))
        {
            if (sitNo == CardPool.Dealer)
            {
                DealerHand.DealerDealCards((delay, roundTime));
            }
            else if (sitNo == CurrentUserSitNo && sitNo == info.SitNo && Card.Split(info.Cards) is [_, ..] cards)
            {
                // Reached only when the message carries the viewer's own cards; otherwise his seat
                // is dealt like any other and he does not join the hand.
                JoinHand();
                OwnHand.Deal(this, cards, (delay, roundTime));
                // Waits until the last card's time is up: two cards from 0.4 at 0.3 each give 1.0
                // seconds.
                Motion.After(delay + cards.Length * roundTime, _reader.ReadAll);
                Values.MyInfo.Seed = info.ClientSeed;
                _reader.Record();
                FairShuffleController.FillSeeds(isGenerateSeed: true);
                DealHolesAction?.Invoke(Info!.Mode);
                AnalyticsEvents.EventSend("HandCount");
            }
            else
            {
                Sits[sitNo].DealCards(delay, roundTime, PlayerCardCount, true);
            }
        }
        ActionController.HideActionButtons();
        ActionController.AutoRaiseActivater("blind");
    }

    /// <summary>
    /// A type that names no street keeps RoundStep, while the bets start from 0 again in either
    /// case.
    /// </summary>
    public void OpenTableCard(TableCardInfo info)
    {
        (RoundStep, RoundPot, CurrentUserPot) = (HandTimeline.Street(info.Type) ?? RoundStep, 0, 0);
        var turnsAt = Board.Deal(info.Type, Card.Split(info.Cards), info.SpecialCards);
        Motion.After(Math.Max(HandTimeline.StreetShown, turnsAt), _reader.ReadAll);
        // Has to be set before DealerTable and DealerChat are handed info; -1 stands for no
        // dealer's hand.
        if (Facts.BoardIsDealers) info.HandId = _reader.DealerHandResponse()?.Id ?? -1;
        if (Info!.Mode == PokerMode.WildCardStud) _reader.MeetDealer();
        DealerTable?.TableCard(info);
        DealerChat.Set(LogSetType.TableCard, info, RoundStep);
        _reader.Record();
        ActionController.AutoRaiseActivater("pot");
        if (RoundStep == 3 && _suspense.IsPlaying) _suspense.FadeTo(0, 3, _suspense.Stop);
    }

    /// <summary>Nobody can bet any more.</summary>
    public void VellToVell()
    {
        BeginShowdown();
        // Set each time, since the fade in OpenTableCard takes the volume down to 0.
        _suspense.Volume = 0.3;
        if (Values.PlayerSettings.VellToVellAnim) _suspense.Play();
        Motion.After(0.2, () => Passing.Add(new VellToVellAnimate()).Destroy(2));
    }

    public void OpenSitCard(List<AllInWarInfo> shown)
    {
        ProfileAction.Hide();
        foreach (var hand in shown)
        {
            if (hand.SitNo == CardPool.Dealer)
            {
                DealerHand.Open(hand.Cards, animate: true);
                Motion.After(HandTimeline.DealerNamed, _reader.NameDealer);
                Motion.After(HandTimeline.DealerShown, _reader.ReadAll);
                continue;
            }
            _reader.AddShown(hand.SitNo, hand.Cards);
            if (hand.SitNo != CurrentUserSitNo) Sits[hand.SitNo].OpenCard(hand.Cards, true);
            // HandId is filled in before DealerChat receives the list; the dealer's entry skips
            // this step.
            hand.HandId = _reader.NameShown(hand.SitNo, HandEvaluate.ToCardValues(hand.Cards), SeatCards.OpenSeconds);
        }
        DealerChat.Set(LogSetType.AllInWar, shown);
        _reader.Record();
        if (shown.Exists(hand => hand.SitNo != CardPool.Dealer)) PlaySound(Audio._audio.CardFlip);
        // Runs once, after AddShown has taken in each player's hand.
        _reader.CalcC();
    }

    public void ShowCards(ShowCardsInfo info)
    {
        Sits[info.SitNo].ShowCard.Show(info.HandTypeId, Info!.Mode, info.Cards);
        if (Sits[info.SitNo].Player is { } player) Chat.TellCards(info, player);
    }

    /// <summary>
    /// Without a table state the hashes are dropped, but FillSeeds still runs.
    /// </summary>
    public void SeedDeck(string[] hashes)
    {
        Values.TableState?.SeedHash = hashes;
        FairShuffleController.FillSeeds(isGenerateSeed: false);
    }

    public void SeedInfo(SeedInfo info) => DealerChat.Set(LogSetType.SeedInfo, info);

    void BeginShowdown()
    {
        _reader.BeginShowdown();
        Scenery.DoVell(true);
    }

    /// <summary>
    /// Undoes the fold or all-in of the last hand, so that CanStillBet holds again while the seat
    /// has chips.
    /// </summary>
    void JoinHand()
    {
        (CurrentUserIsInRound, CurrentUserIsAllIn) = (true, false);
        (ShowCardsButton.IsShowCard, ShowCardsButton.IsShowCardActive) = (false, true);
        _waitForNextRound = false;
        ShowStatus();
        ShowWaiting(false);
    }

    /// <summary>
    /// SetAction calls this for the viewer's own fold. CanStillBet turns false, so the turns of
    /// others no longer reach ActionController.MarkTurn.
    /// </summary>
    internal void CurrentUserFold()
    {
        (CurrentUserIsInRound, ShowCardsButton.IsShowCard) = (false, true);
        foreach (var card in CardPool.SitCards(CurrentUserSitNo)) card.WinOrUnWin(false);
        foreach (var card in CardPool.SitCards(CardPool.Board)) card.ResetColor(isAnim: true);
    }
}
