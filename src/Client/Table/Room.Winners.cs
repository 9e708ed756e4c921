/*
 * Ends a hand: pays the pots, marks the winning cards and tells who has won. Both Winners methods
 * first call Decide, which brings cards and turn to rest, and then Pay, which books a seat and
 * moves its chips. A showdown sends one message for each pot, so GamePot shrinks and _ownWin grows
 * from call to call until ClearHand resets them. UpdateChips then sets seats and roster to the
 * server's final amounts.
 */
namespace Vell.Client;

// How a hand ends.
public partial class Room
{
    /// <summary>What the viewer has taken from this hand's pots so far.</summary>
    long _ownWin;

    /// <summary>One pot of a showdown; each side pot has a message of its own.</summary>
    public void Winners(WinnersInfo info)
    {
        DealerChat.Set(LogSetType.Winners, info);
        Decide();
        _reader.NameShownHands();
        HashSet<string> winning = [.. info.Winner.SelectMany(winner => Card.Split(winner.Cards))];
        // A card is lit if it belongs to a winning hand and also lies on the board or at a
        // winner's seat; an equal card at a loser's seat stays dark.
        HashSet<CardObj> contenders = [.. info.Winner.Select(winner => winner.SitNo).Append(CardPool.Board).SelectMany(CardPool.SitCards)];
        foreach (var card in CardPool.InUse) card.WinOrUnWin(contenders.Contains(card) && winning.Contains(card.CardValue.Value), Info!.Mode.IsOmaha());

        // With 900 in the middle, a side pot of 300 leaves 600, and the main pot of 600 leaves 0
        // and hides the pile. The floor keeps it from going negative.
        GamePot = Math.Max(0, GamePot - info.WonPot);
        if (GamePot == 0) _tablePot.HideAll();
        else _tablePot.UpdatePot(GamePot);
        foreach (var winner in info.Winner) Pay(winner.SitNo, winner.ChipWon, winner.SitChip);

        // Without winners there is no hand to name; with several, the last one's hand gives the
        // name.
        if (info.Winner is not [.., var last]) return;
        var handName = HandEvaluate.HandNameLocalization(last.HandId, Info!.Mode);
        if (info.Winner.Exists(winner => winner.SitNo == CurrentUserSitNo)) TellOwnWin(handName, isShared: info.Winner.Count > 1);
        else HandViewer.Show(handName, WhoWins(info.Winner.ConvertAll(winner => winner.SitNo), info.WonPot), isOwn: false);
        Applaud();
    }

    /// <summary>Everybody else has folded.</summary>
    public void Winners(DefaultWinnerInfo info)
    {
        DealerChat.Set(LogSetType.DefaultWinner, info);
        Decide();
        // Stands before Pay, which sets the winner's pot moving; hiding afterwards would take that
        // pot away too.
        HideChips();
        GamePot = 0;
        Pay(info.SitNo, info.ChipWon, info.SitInChip);
        if (info.SitNo == CurrentUserSitNo)
        {
            ShowCardsButton.IsShowCard = true;
            TellOwnWin("", isShared: false);
        }
        Applaud();
    }

    public void UpdateChips(List<UpdateChipsInfo> results)
    {
        IsHandCounted = true;
        foreach (var result in results)
        {
            var (sit, isOwn) = (Sits[result.SitNo], result.SitNo == CurrentUserSitNo);
            // Written only on a difference, so that a seat which already shows the right amount is
            // left alone.
            if (sit.SitChip != result.SitInChip) sit.SetSitChip(result.SitInChip, false);
            Players.UpdateChips(sit.Player?.Id, result.ChipAmount);
            sit.ShowProfitOrLoss(result.Profit, isOwn);
            // What follows is the viewer's own: chips, league and progress. Other seats are done
            // here.
            if (!isOwn) continue;
            SetChip(result.SitInChip, result.ChipAmount);
            if (result.RoundProfit > 0) sit.SetLeagueProgress(result.RoundProfit);
            TableProgress.BookHand(result);
            ShowHints();
        }
    }

    public void SpecialCardWinner(SpecialCardWinner info)
    {
        Sits[info.SitNo].SpecialCardCollected.Show(info.Values.Length, info.Type);
        if (info.SitNo == CurrentUserSitNo) Values.BonusState.SpecialCardInfo[(int)info.Type] += info.Values.Length;
    }

    /// <summary>However quickly the result has come, every card is in its place before the winners are marked.</summary>
    void Decide()
    {
        // Comes first, because the callers mark and pay right after this and need the cards at
        // rest.
        Motion.Finish();
        EndTurn();
        _suspense.Stop();
        Board.ShowHint(null);
        _reader.CurrentUserHandResponse();
        foreach (var sit in Sits) sit.HideOdds();
    }

    void Pay(int sitNo, long won, long sitChips)
    {
        var isOwn = sitNo == CurrentUserSitNo;
        BookSeat(sitNo, sitChips);
        // Adds up over side pots: 300 and then 500 make 800, the sum that TellOwnWin compares with
        // the stake.
        if (isOwn) _ownWin += won;
        Sits[sitNo].Winner(sitChips);
        _pots[sitNo].WinPot(won, TablePlaces.TablePot, PlaceOf(sitNo).Sit, PlaceOf(sitNo).Win);
        PlaySound(isOwn ? Audio._audio.PlayerPotWin : Audio._audio.Winner);
    }

    void Applaud()
    {
        ShowCardsButton.Offer();
        if (Values.PlayerSettings.CrowdApplause) PlaySound(Audio._audio.CrowdApplause);
    }

    /// <summary>A pot that brings back no more than the viewer has put in is no win.</summary>
    void TellOwnWin(string detail, bool isShared)
    {
        var own = DealerChat.Last?.Sits.Find(seat => seat.SitNo == CurrentUserSitNo);
        // With 400 staked, a first pot of 300 gives -100 and reads as money back; a second of 500
        // gives 400 and reads as a win. Without a log entry the stake counts as 0.
        var profit = _ownWin - (own?.BetTrio().Sum() ?? 0);
        SetWinChips(_ownWin);
        // Sharing is tested first, so a split pot reads as shared even without a profit, though it
        // is not shown as an own win.
        HandViewer.Show(Localization.Text(isShared ? "Room/YouShare" : profit > 0 ? "Room/YouWin" : "Room/YouGetBack"), detail, isOwn: profit > 0);
        if (profit <= 0) return;
        Reveal(Shine, true);
        foreach (var side in (int[])[-1, 1]) Passing.Add(ParticlePresets.Flash(), HandViewer.Position + new Point(side * 330, 0)).Play();
    }

    string WhoWins(List<int> sitNos, long chips)
    {
        SetWinChips(chips);
        // The tokens are set before the texts are fetched. A split pot has no single name, so the
        // token is null there.
        Localization.SetToken("winnerName", Markup.Isolated(sitNos is [var only] ? Sits[only].Player?.Name : null));
        return sitNos.Count == 1 ? Localization.Text("Room/PlayerWins") : Localization.Text("Room/SplitPot");
    }

    /// <summary>
    /// Amounts below 1,000,000,000 are written out; from there on the short form with up to two
    /// decimals is used.
    /// </summary>
    static void SetWinChips(long chips) =>
        Localization.SetToken("winChips", Markup.Isolated(chips < 1_000_000_000 ? chips.ToDollars() : chips.ToShortDollars("0.##")));
}
