/*
 * Books who sits, who watches and who has left, and keeps the places on screen, the sit buttons
 * and the status line in step with it. A join or leave changes the seat first, then the waiting
 * state, the viewer's own fields and the roster, and last the buttons. CurrentUserSitNo and
 * RingIndex steer the drawing: places are worked out from RingIndex, so SetUserPositions has to
 * run after it changes. ShowSitButtons ends in ShowStatus, which makes it the usual last step once
 * a seat has changed hands.
 */
namespace Vell.Client;

// Who sits and who watches.
public partial class Room
{
    EventCounter? _eventCounter;

    const double DealerSeconds = 0.9;

    /// <summary>
    /// A seat number, not a place on screen; PlaceOf turns it into one whenever the button is
    /// drawn, so it stays valid when the ring turns.
    /// </summary>
    int _dealerIndex;
    bool _isGameStart, _isWaiting;

    /// <summary>The viewer sat down while a hand was running.</summary>
    bool _waitForNextRound;

    /// <summary>
    /// Reads Info without a null check, so it may be asked only once a table is known. A tournament
    /// closes its seats when it starts; a cash table keeps them open.
    /// </summary>
    bool MaySit => !CurrentUserIsSit && !(Info!.IsTournament && _isGameStart);

    public void SitJoined(SitJoinedInfo info)
    {
        var player = info.PlayerInfo;
        Sits[info.SitNo].SitJoin(info);
        // Has to come before the next lines: it renews _isWaiting, which both the migrator and the
        // viewer's wait for the next round read.
        CountSeats(info.SitsFilled);
        RoomPlayerMigrator.SitJoined(isEmptyRoom: _isWaiting);
        if (player.Id == Values.MyInfo.UserId)
        {
            // The && terms bind before the ||, so a dealer table makes a newcomer wait in any
            // case. At a cash table that is not waiting, a third player gets 3 > 1 and waits,
            // while the first gets 1 > 1 and does not.
            _waitForNextRound = IsDealerTable || !Info!.IsTournament && !_isWaiting && info.SitsFilled > 1;
            // Sets RingIndex, from which SetUserPositions below turns the ring so that the
            // viewer's seat is in front.
            TakeSeat(info.SitNo);
            SetChip(info.Chip, player.ChipAmount);
            DealerTip.ShowButton();
            SetUserPositions(animate: true);
            ShowHints();
            AnalyticsEvents.SitEvent(Info!.Mode);
            AnalyticsEvents.SetUserProperty("mode", $"{Info.Mode}");
        }
        Players.UpdateChips(player.Id, player.ChipAmount);
        Players.AddPlayer(player, isSit: true);
        ShowSitButtons();
        PlaySound(Audio._audio.SitJoin);
        Chat.Tell(MessageType.Sit_In_Out, "Chat/SitJoined", player);
        PrivateChatVAV.Instance?.CheckChatBanSameTable();
    }

    public void SitOut(SitOutInfo info)
    {
        DealerChat.Set(LogSetType.SitOut, info);
        var sit = Sits[info.SitNo];
        if (sit.Player is { } player)
        {
            Chat.Tell(MessageType.Sit_In_Out, "Chat/SitOut", player);
        }
        else
        {
            Logger.Log("Room SitOut player not found error. SitOut mesajları çiftlenme sorunu kontrol et", Environment.StackTrace, "");
        }
        if (_turnRing.SitNo == info.SitNo) _turnRing.Stop();
        DealerTable?.SitOut(info.SitNo);
        // Kept in a local because GiveUpSeat sets CurrentUserSitNo to -1, after which this
        // comparison would fail for the viewer's own seat.
        var wasOwn = info.SitNo == CurrentUserSitNo;
        if (wasOwn) GiveUpSeat();
        if (wasOwn || ProfileAction.Sit == sit) ProfileAction.Hide();
        RoomPlayerMigrator.SitOut(isEmpty: info.SitsFilled < Info!.StartPlayers);
        // Running card animations are brought to their end before the sweep gathers the cards of
        // this seat.
        sit.CompleteCardAnimation();
        CardPool.Sweep(info.SitNo);
        // Read before the seat is emptied, so that the leaver can be listed again as a spectator.
        var leaver = sit.Player;
        sit.SitOut();
        if (leaver is not null) Players.AddPlayer(leaver, isSit: false);
        PrivateChatVAV.Instance?.CheckChatBanSameTable();
        if (wasOwn) SetUserPositions(animate: true);
        else ShowSitButtons();
        if (wasOwn) PlaySound(Audio._audio.SitAfk);
        PlaySound(Audio._audio.SitLeave);
        // Leaving does not by itself start the waiting state; a running table that gets too empty
        // is told by IsDeserted. If the table was waiting, the notice stays only in a tournament
        // that still has someone seated.
        if (!_isWaiting) return;
        WriteWaiting(info.SitsFilled);
        ShowWaiting(Info!.IsTournament && info.SitsFilled > 0);
    }

    public void SpecJoined(PlayerInfo player)
    {
        Players.AddPlayer(player, isSit: false);
        Chat.Tell(MessageType.Room_In_Out, "Chat/SpecJoined", player);
    }

    public void UserLost(UserLostInfo info)
    {
        if (Players.RemovePlayer(info.UserId) is { } player) Chat.Tell(MessageType.Room_In_Out, "Chat/UserLost", player);
    }

    public void SetSitState(SitState state)
    {
        // The roster comes first, so that a player without a seat is booked too; a seat number out
        // of range or an empty seat ends the method at the next line.
        Players.Change(state.UserId, listed => listed.IsDisconnect = state.IsDisconnect);
        if (Sits.ElementAtOrDefault(state.SitNo) is not { Player: { } player } sit) return;
        player.IsDisconnect = state.IsDisconnect;
        sit.WifiState();
    }

    public void UpdatePublicValues(PlayerUpdatePublicValues values)
    {
        // A player's looks are held in up to three places: the seat, the roster and, for the
        // viewer, MyInfo. Leaving one out would show old and new side by side.
        SitOf(values.UserId)?.SetValues(values.Username, values.Flag, values.Picture, values.Item);
        Players.Change(values.UserId, listed => (listed.Name, listed.Flag, listed.Picture) = (values.Username, values.Flag, values.Picture));
        var me = Values.MyInfo;
        if (values.UserId == me.UserId) (me.Username, me.Flag, me.PictureUrl) = (values.Username, values.Flag, values.Picture);
    }

    public void PlayerUpdateChip(PlayerUpdateChipInfo info) => Players.UpdateChips(info.UserId, info.ChipAmount);

    public void ReSit(ReSitInfo info)
    {
        Sits[info.SitNo].AutoReBuy(info.Chip, info.IsTopOff);
        if (info.SitNo == CurrentUserSitNo) CurrentUserSitChip = info.Chip;
    }

    public void IsStartGame(bool isStarted)
    {
        _isGameStart = isStarted;
        ShowSitButtons();
        if (!isStarted) NextBlinds.Clear();
    }

    /// <summary>Moves the dealer button.</summary>
    public void TurnChanged(int sitNo, bool animate)
    {
        _dealerIndex = sitNo;
        // Visibility is read before the next line sets it, so a button that was hidden appears at
        // its place instead of sliding in from an old one.
        PlaceDealer(animate && Dealer.IsVisible);
        Dealer.IsVisible = !IsDealerTable;
    }

    /// <summary>
    /// Counts from RingIndex, so the same seat number gives another slot once the viewer has taken
    /// a seat.
    /// </summary>
    public int SlotOf(int sitNo) => TablePlaces.Slot(Info!.Mode, sitNo, Info.MaxPlayers, RingIndex);

    public SeatPlace PlaceOf(int sitNo) => Facts.HasLoneSeat ? LoneSeat.PlaceOf(this, sitNo) : TablePlaces.Seat(Info!.Mode, SlotOf(sitNo), Info.MaxPlayers);

    internal void EndWaitForNextRound()
    {
        _waitForNextRound = false;
        ShowStatus();
    }

    double SitScale(int sitNo) => sitNo == RingIndex ? Facts.FrontScale : Facts.SeatScale;

    /// <summary>
    /// Null for somebody who watches or has left; empty seats are passed over by the
    /// null-conditional.
    /// </summary>
    public Sit? SitOf(string userId) => Sits.FirstOrDefault(sit => sit.Player?.Id == userId);

    /// <summary>
    /// Callers must place the seats anew afterwards, as this only changes the numbers.
    /// </summary>
    void TakeSeat(int sitNo)
    {
        CurrentUserSitNo = RingIndex = sitNo;
        Chat.ShowButtons(isSeated: true);
    }

    void GiveUpSeat()
    {
        // Must precede the reset to -1, since it compares the turn with the viewer's seat.
        // RingIndex is left alone, so the view does not turn when the viewer stands up.
        if (_turnRing.SitNo == CurrentUserSitNo || _isMyTurn) EndTurn();
        CurrentUserSitNo = -1;
        CurrentUserSitChip = 0;
        CurrentUserPot = 0;
        CurrentUserIsInRound = CurrentUserIsAllIn = false;
        ActionController.HideActionButtons();
        OwnHand.Clear();
        Board.ShowHint(null);
        ShowCardsButton.Withdraw();
        _waitForNextRound = false;
        Chat.ShowButtons(isSeated: false);
        DealerTip.ShowButton();
        RoomGiftSender.Withdraw();
        _eventCounter?.Hide();
    }

    EventCounter PlaceEventCounter()
    {
        // Made on first use, then moved to the viewer's current place on later calls.
        _eventCounter ??= new();
        _eventCounter.SetParent(Canvas_Effects, PlaceOf(CurrentUserSitNo).Sit);
        return _eventCounter;
    }

    void SetUserPositions(bool animate)
    {
        PlaceDealer(animate);
        foreach (var sit in Sits.Take(Info!.MaxPlayers))
        {
            var place = PlaceOf(sit.SitNo);
            sit.SetPosition(place.Sit, animate, SitScale(sit.SitNo));
            _pots[sit.SitNo].SetPosition(place.Pot, place.Sit);
        }
        DealerTable?.SetBetsPosition();
        if (CurrentUserIsSit && _eventCounter is not null) PlaceEventCounter();
        ShowSitButtons();
    }

    void PlaceDealer(bool animate)
    {
        var place = PlaceOf(_dealerIndex).Dealer;
        // A slide still under way would go on moving the button away from the place set below.
        Dealer.KillTweens();
        if (animate) Dealer.MoveTo(place, DealerSeconds).Ease(Ease.InOutCubic);
        else Dealer.Position = place;
    }

    void ShowSitButtons()
    {
        foreach (var sit in Sits) sit.SitButtonToggle(MaySit && sit.IsFree);
        if (Facts.HasLoneSeat) LoneSeat.Show(this);
        ShowStatus();
    }

    void ShowStatus()
    {
        // Gives null when the ring's seat number is out of range or the seat is empty, and then no
        // turn is announced.
        var inTurn = Sits.ElementAtOrDefault(_turnRing.SitNo)?.Player;
        if (inTurn is not null) Localization.SetToken("turnName", Markup.Isolated(inTurn.Name));
        // The first case that fits wins, and the null test has to lead because the others read
        // Info. A watcher is asked to sit while a seat is free and told he is watching when the
        // table is full; the last three texts are for seated players.
        Status.Text = Info is null ? null
            : MaySit && Sits.Take(Info.MaxPlayers).Any(sit => sit.IsFree) ? Localization.Text("Room/TakeASeat")
            : !CurrentUserIsSit ? Localization.Text("Room/Watching")
            : IsDeserted ? Localization.Text("Room/WaitingForPlayers")
            : _waitForNextRound ? Localization.Text("Room/WaitForNextRound")
            : inTurn is not null && !CanStillBet && !_isMyTurn ? Localization.Text("Room/TurnOf")
            : null;
    }

    /// <summary>The others have left a table that needs them. In a tournament that is how it ends.</summary>
    bool IsDeserted => !_isWaiting && !IsDealerTable && !Info!.IsTournament && Sits.Count(sit => !sit.IsFree) < Info.StartPlayers;

    void CountSeats(int filled)
    {
        WriteWaiting(filled);
        // With StartPlayers at 2, one seated player brings up the notice before the flop, but not
        // once RoundStep is above 0 or the tournament runs.
        ShowWaiting(!IsDealerTable && filled < Info!.StartPlayers && RoundStep == 0 && !(Info.IsTournament && _isGameStart));
    }

    void WriteWaiting(int filled) => specialInfoText.Text = $"{Localization.Text("Room/WaitingForPlayers")} ({filled}/{Info!.StartPlayers})";

    /// <summary>
    /// Sets the flag and the view together; writing _isWaiting elsewhere would let them drift
    /// apart.
    /// </summary>
    void ShowWaiting(bool show) => Reveal(Waiting, _isWaiting = show);
}
