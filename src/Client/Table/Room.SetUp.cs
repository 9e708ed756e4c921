/*
 * Rebuilds the table from one snapshot of the server, so that a player can join in the middle of a
 * hand. RoomInit runs SetUp inside a try and then lets the held messages through, or gives up and
 * returns to the lobby. SetUp clears the old table, chooses the controller, fills seats and
 * roster, and then resumes the hand and the turn. The order counts: Info and the viewer's seat
 * come before anything that is placed, and the cards come before they are read.
 */
namespace Vell.Client;

// The table as a joining player finds it, perhaps in the middle of a hand.
public partial class Room
{
    PokerMode? _dealerMode;

    /// <summary>Builds the table and lets the held messages in. A table that cannot be shown sends the player back to the lobby.</summary>
    public void RoomInit(TableState state)
    {
        try
        {
            if (Info is null) Rehearsal.Deal(this);
            SetUp(state);
            Rehearsal.Collect(this);
            CardPool.Fill();
        }
        catch (Exception fault)
        {
            // A half-built table is not kept: holding ends, the loader closes and the player goes
            // to the lobby, without the steps below that report success.
            Logger.Log(nameof(RoomInit), fault);
            GiveUpSetUp();
            Values.Scripts.Loader.Toggle(false);
            Connection.ToLobby();
            return;
        }
        // From here on leaving the screen no longer counts as an abandoned set-up, and Translate
        // may write the texts again.
        _awaitsSetUp = false;
        Connection.RoomInitComplete(this);
        if (Values.PlayerSettings.HandMeter) PlaySound(Audio._audio.HandMeterOpenClip);
        AnalyticsEvents.RoomEvent(state.RoomInfo.Mode);
    }

    /// <summary>
    /// Also called by OnGone when the screen goes while messages are still being held, so that the
    /// holding ends there as well.
    /// </summary>
    void GiveUpSetUp()
    {
        (_awaitsSetUp, Connection.canHyperJoin) = (false, true);
        Connection.StopHolding();
    }

    void SetUp(TableState state)
    {
        var info = state.RoomInfo;
        // Tested before Info is replaced or anything is cleared; the exception ends in the catch
        // of RoomInit.
        if (!TablePlaces.Has(info.Mode, info.MaxPlayers))
            throw new NotSupportedException($"There is no {info.Mode} table for {info.MaxPlayers} players.");
        // Comes before RoomClear, which takes the new table's big blind as RoundPot and its middle
        // seat as RingIndex, for example seat 3 of 6.
        Info = info;
        RoomClear();
        ChooseDealerTable();
        Connection.AutoReconnect = true;
        Votes.CheckNextVoteKick(state.NextVote / 1000);
        (_isGameStart, _turnTimeOut, _dealerIndex) = (state.IsStartGame, state.TurnTimeOut / 1000, state.Dealer);
        DealerChat.Add(state.Log, DealerTable);
        Scenery.Show(info);
        BuyIn(state.PlayerBuyIn);
        SetJp(state.RoomJackpot ?? new());
        if (info.IsTournament) Prizes.ShowFirstPrize(FirstPrizeOf(info));
        if (info.IsTournament && state.BlindProgression is { } blinds) BlindProgression(blinds);

        var own = state.Sits.Find(sit => sit.UInfo.Id == Values.MyInfo.UserId);
        if (own is not null)
        {
            // The seat is taken before the seats are placed below, so the ring is drawn from the
            // viewer's side at once.
            TakeSeat(own.SitNo);
            CurrentUserSitChip = own.SitChip;
        }
        foreach (var sit in Sits) sit.IsVisible = sit.SitNo < info.MaxPlayers;
        foreach (var sit in state.Sits)
        {
            Sits[sit.SitNo].SitFill(sit);
            Players.AddPlayer(sit.UInfo, isSit: true);
        }
        foreach (var spectator in state.Specs) Players.AddPlayer(spectator, isSit: false);
        SetUserPositions(animate: false);
        Dealer.IsVisible = !IsDealerTable;
        Canvas_Sits.FadeTo(1, 0.3).From(0);
        Bar.Show(info);
        BonusKeys.Position = new(32, info.Mode.IsDealerTable() ? -176 : -104); // there the pay table's key comes first
        Prizes.King.KingOfTheTable(info.Mode.IsKing() ? state.KingOfTable : null, isAnimate: false);
        DealerTip.Show(info);
        Hosting.Set(state.PrivateInfo, state.OwnerInfo);
        // RoundStep is still 0 from the clearing, so the notice may appear here even during a
        // hand; ResumeHand then takes it away.
        CountSeats(state.Sits.Count);

        if (Facts.BoardSize > 0 && state.Sits.Exists(sit => sit.InRound || sit.IsFold)) ResumeHand(state, own);
        // True for a viewer who sits at a cash or dealer table but neither plays nor has folded.
        // It needs the final _isWaiting, so it stands after ResumeHand.
        _waitForNextRound = own is { InRound: false, IsFold: false } && !_isWaiting && !info.IsTournament;
        if (DealerTable is null) ResumeTurn(state);
        else DealerTable.Show(state);
        Renewed?.Invoke();
        // Needed again because the wait and the turn were settled after the last call from the sit
        // buttons.
        ShowStatus();
    }

    /// <summary>A game keeps its controller from table to table, and with it the viewer's auto-ante.</summary>
    void ChooseDealerTable()
    {
        DealerLayer.IsVisible = DealerKeys.IsVisible = true;
        // The layers are shown before this return, since RoomClear has hidden them even when the
        // game stays the same.
        if (_dealerMode == Info!.Mode) return;
        DealerLayer.DestroyChildren();
        DealerKeys.DestroyChildren();
        DealerTable = IsDealerTable ? DealerGames.Create(this, Info.Mode) : null;
        _dealerMode = Info.Mode;
        HandViewer.Position = TablePlaces.HandViewer(Info.Mode);
    }

    void ResumeHand(TableState state, SitInfo? own)
    {
        var board = Card.Split(state.Cards);
        (RoundStep, GamePot) = (HandTimeline.StreetOfBoard(board.Length, Info!.Mode), state.Pots.Sum());
        // Before the flop the bet to match is at least the big blind: with a blind of 100, a pot
        // of 50 gives 100. On later streets 0 stays 0, which means nobody has bet.
        RoundPot = RoundStep == 0 ? Math.Max(state.Pot, Info!.BigBlind) : state.Pot;
        ShowWaiting(false);
        _tablePot.SetPot(GamePot, ActionType.Pot);
        Board.Lay(board, state.SpecialCards);
        if (Facts.DealerHasHoleCards && state.Multipliers?.DealerCards is { } dealers) DealerHand.Open(Card.Split(dealers), animate: false);
        // Another player's open cards with fewer than five on the board mean that the hand is
        // being run out face up.
        if (!IsDealerTable && board.Length < 5 && state.Sits.Exists(sit => sit != own && sit.InRound && sit.Cards != "")) BeginShowdown();
        foreach (var sit in state.Sits)
        {
            var cards = Card.Split(sit.Cards);
            // A player who has folded still has chips lying there, so a pot above 0 is enough.
            if (!IsDealerTable && (sit.InRound || sit.Pot > 0)) _pots[sit.SitNo].SetPot(sit.Pot, sit.ActionType);
            if (sit.InRound && cards.Length > 0) _reader.AddShown(sit.SitNo, cards);
            // The viewer's cards go through OwnHand below; the reader has been given them above if
            // the viewer is still in the round.
            if (sit == own || !sit.InRound) continue;
            Sits[sit.SitNo].DealCards(0, 0, PlayerCardCount, false);
            if (cards.Length > 0) Sits[sit.SitNo].OpenCard(cards, false, "");
        }
        if (own is { Cards.Length: > 0 })
        {
            JoinHand();
            (CurrentUserPot, CurrentUserIsAllIn) = (own.Pot, own.IsAllIn);
            // Other action types leave the step at -1, so the viewer does not count as having
            // acted on this street.
            if (own.ActionType is ActionType.Check or ActionType.Call or ActionType.Raise) MyRoundActionStep = RoundStep;
            OwnHand.Deal(this, Card.Split(own.Cards), pace: null);
            // Folds only after the deal, so that there are cards to fold.
            if (own.IsFold) CurrentUserFold();
        }
        // Comes after the loop and the own deal, when the known cards of seats and board are in
        // place.
        _reader.Record();
        _reader.ReadAll();
    }

    void ResumeTurn(TableState state)
    {
        var isOwn = CurrentUserIsSit && state.Turn == CurrentUserSitNo;
        // With a big blind of 100: a bet of 0 gives "pot", 100 before the flop "blind", and 300,
        // or 100 on a later street, "raise".
        ActionController.AutoRaiseActivater(RoundPot == 0 ? "pot" : RoundStep > 0 || RoundPot > Info!.BigBlind ? "raise" : "blind");
        if (state.Turn < 0) return;
        StartTurn(state.Turn, state.TurnFillAmount);
        // Being seated is part of isOwn because a watcher's seat number of -1 would otherwise
        // equal a turn of -1.
        if (!isOwn || state.CurrentPlayerRaiseOption is not { } offer) return;
        // A negative minimum stands for no raise on offer, which leaves the call.
        if (offer.Min < 0) CallOption(new() { Call = offer.Call });
        else RaiseOption(offer);
    }
}
