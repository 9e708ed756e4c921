namespace Vell.Client;

// The deal, the streets and the showdown.
public partial class Room
{
    int PlayerCardCount => Info!.Mode.HoleCards();

    public void DealHoles(DealHolesInfo info)
    {
        SeedDeck(info.RoomSeedHash);
        foreach (var (sitNo, delay, roundTime) in HandTimeline.Deal(info.Sits))
        {
            if (sitNo == CurrentUserSitNo && sitNo == info.SitNo && CardTexts(info.Cards) is [_, ..] cards)
            {
                JoinHand();
                OwnHand.Deal(this, cards, (delay, roundTime));
                Motion.After(delay + cards.Length * roundTime, _reader.ReadAll);
                Values.MyInfo.Seed = info.ClientSeed;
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

    public void OpenTableCard(TableCardInfo info)
    {
        if (HandTimeline.Street(info.Type) is not { } street) return;
        (RoundStep, RoundPot, CurrentUserPot) = (street, 0, 0);
        Board.Deal(street, CardTexts(info.Cards), info.SpecialCards);
        Motion.After(HandTimeline.StreetShown, _reader.ReadAll);
        ActionController.AutoRaiseActivater("pot");
        if (street == 3 && _suspense.IsPlaying) _suspense.FadeTo(0, 3, _suspense.Stop);
    }

    /// <summary>Nobody can bet any more.</summary>
    public void VellToVell()
    {
        BeginShowdown();
        _suspense.Volume = 0.3;
        if (Values.PlayerSettings.VellToVellAnim) _suspense.Play();
        Motion.After(0.2, () => Passing.Add(new VellToVellAnimate()).Destroy(2));
    }

    public void OpenSitCard(List<AllInWarInfo> shown)
    {
        ProfileAction.Hide();
        foreach (var hand in shown)
        {
            _reader.AddShown(hand.SitNo, hand.Cards);
            if (hand.SitNo != CurrentUserSitNo) Sits[hand.SitNo].OpenCard(hand.Cards, true, _reader.NameOfShown(HandEvaluate.ToCardValues(hand.Cards)));
        }
        PlaySound(Audio._audio.CardFlip);
        _reader.CalcC();
    }

    public void ShowCards(ShowCardsInfo info)
    {
        Sits[info.SitNo].ShowCard.Show(info.HandTypeId, Info!.Mode, info.Cards);
        if (Sits[info.SitNo].Player is { } player) Chat.TellCards(info, player);
    }

    public void SeedDeck(string[] hashes) => Values.TableState?.SeedHash = hashes;

    public void SeedInfo(SeedInfo info) => Values.TableState?.Log?.Seed = info.RoomSeed.FirstOrDefault();

    void BeginShowdown()
    {
        _reader.BeginShowdown();
        Scenery.Dim(true);
    }

    void JoinHand()
    {
        (CurrentUserIsInRound, CurrentUserIsAllIn) = (true, false);
        (ShowCardsButton.IsShowCard, ShowCardsButton.IsShowCardActive) = (false, true);
        _waitForNextRound = false;
        ShowStatus();
        ShowWaiting(false);
    }

    void CurrentUserFold()
    {
        (CurrentUserIsInRound, ShowCardsButton.IsShowCard) = (false, true);
        foreach (var card in CardPool.SitCards(CurrentUserSitNo)) card.WinOrUnWin(false);
        foreach (var card in CardPool.SitCards(CardPool.Board)) card.ResetColor(isAnim: true);
    }
}
