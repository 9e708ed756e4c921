namespace Vell.Client;

// Turns, actions and the chips that they move.
public partial class Room
{
    /// <summary>Whole seconds.</summary>
    int _turnTimeOut;

    bool _isMyTurn;
    Job? _warning;

    internal bool CanStillBet => CurrentUserIsInRound && !CurrentUserIsAllIn && CurrentUserSitChip > 0;

    public void NewRound(GameLogDto log)
    {
        DealerChat.Add(log, DealerTable);
        RoundPot = Info!.BigBlind; // a tournament's blinds rise after the table was cleared
        ShowWaiting(false);
    }

    public void MarkTurn(int sitNo)
    {
        DealerChat.MarkTurn(sitNo, _turnTimeOut);
        StartTurn(sitNo, elapsed: 0);
        if (!_isMyTurn) return;
        PlaySound(Audio._audio.MarkTurn);
        if (BackToGame is not null) Viewers.YouTurnBackToGame.Show(_turnTimeOut);
    }

    public void RaiseOption(RaiseOptionInfo offer) => ActionController.RaiseOption(offer);

    public void CallOption(CallOptionInfo offer) => ActionController.CallOption(offer);

    public void SetAction(PlayerActionInfo info)
    {
        DealerChat.Set(LogSetType.PlayerAction, info, RoundStep);
        var (sit, isOwn) = (Sits[info.SitNo], info.SitNo == CurrentUserSitNo);
        _pots[info.SitNo].SetPot(info.ActionChip, info.Action);
        BookSeat(info.SitNo, info.SitInChip);
        if (isOwn) CurrentUserPot = info.ActionChip;
        if (info.Action is ActionType.SmallBlind or ActionType.BigBlind or ActionType.NewSitBigBlind)
        {
            sit.SetSitChip(info.SitInChip, false);
            return;
        }
        if (info.SitNo == _turnRing.SitNo) _turnRing.Stop(); // who leaves the table folds out of turn
        sit.SetAction(info);
        if (isOwn)
        {
            MyRoundActionStep = RoundStep;
            CurrentUserIsAllIn |= info.Action == ActionType.Allin;
            EndOwnTurn();
        }
        if (sit.Player is { } player) Players.UpdateChips(player.Id, info.ChipAmount);
        else Logger.Log("Room/SetAction Player null", Environment.StackTrace, "");
        if (SoundOf(info, isOwn, RoundPot) is { } sound) PlaySound(sound);

        if (info.Action is ActionType.Raise or ActionType.Allin)
        {
            RoundPot = Math.Max(RoundPot, info.ActionChip);
            ActionController.AutoRaiseActivater("raise");
            ActionController.ButtonCheckOrCallSetter();
        }
        else if (info.Action == ActionType.Fold)
        {
            if (isOwn) CurrentUserFold();
            else sit.Fold();
        }
    }

    /// <summary>What nobody has called goes back to the seat, and only the rest to the pot.</summary>
    public void OverBet(OverBetInfo info)
    {
        DealerChat.Set(LogSetType.OverBet, info, RoundStep);
        var (bet, place) = (_pots[info.SitNo], PlaceOf(info.SitNo));
        bet.UpdatePot(Math.Max(0, bet.PotChip - info.OverBet));
        if (bet.PotChip == 0) bet.HideAll();
        FlyingBet.Throw(Passing, info.OverBet, place.Pot, place.Sit);
        BookSeat(info.SitNo, info.SitInChip);
        Sits[info.SitNo].SetSitChip(info.SitInChip, false);
    }

    /// <param name="pots">All pots so far, not the street's increase.</param>
    public void MakePot(List<long> pots)
    {
        EndTurn();
        var (total, anyBets) = (pots.Sum(), _pots.Any(pot => pot.PotChip > 0));
        foreach (var pot in _pots) pot.MakePot();
        _tablePot.SetPot(total, ActionType.Pot);
        if (anyBets)
        {
            _tablePot.FillBalance(GamePot, total);
            Motion.After(0.2, () => PlaySound(Audio._audio.MakePot));
        }
        GamePot = total;
    }

    /// <summary>The rake leaves the pot.</summary>
    public void MakeTax(long amount)
    {
        GamePot -= amount;
        Hosting.AddTax(amount);
        _tablePot.UpdatePot(GamePot);
        Float("-" + amount.ToChipKMB("0.## "), "loss", TablePlaces.Rake);
    }

    /// <summary>The message names the next level, and the blinds of now are half of it.</summary>
    public void BlindProgression(BlindProgression next)
    {
        (Info!.Stake[0], Info.Stake[1]) = (next.SmallBlind / 2, next.BigBlind / 2);
        Bar.Show(Info);
        NextBlinds.Show(next);
    }

    internal static SoundClip? SoundOf(PlayerActionInfo info, bool isOwn, long highestBet) => (info.Action, isOwn) switch
    {
        (ActionType.Check, _) => Audio._audio.Check,
        (ActionType.Call, _) => Audio._audio.Call,
        (ActionType.Raise, true) => info.ActionChip == 4 * highestBet ? Audio._audio.Raise4x : Audio._audio.Raise2x,
        (ActionType.Raise, false) => info.ActionChip == 4 * highestBet ? Audio._audio.OtherRaise4x : Audio._audio.OtherRaise2x,
        (ActionType.Allin, _) => Audio._audio.Allin,
        (ActionType.Fold, _) => isOwn ? Audio._audio.PlayerFold : Audio._audio.OtherFold,
        _ => null,
    };

    /// <param name="totalChips">All that the player owns, the seat's chips included, as the server has just told it.</param>
    internal void SetChip(long sitChips, long totalChips) => (CurrentUserSitChip, Values.MyInfo.Chip) = (sitChips, Ledger.Chips(totalChips));

    /// <summary>When it is the viewer's seat, the balance moves with its chips; but the chips of a tournament are no money.</summary>
    internal void BookSeat(int sitNo, long sitChips)
    {
        if (sitNo != CurrentUserSitNo) return;
        var isMoney = !Info!.IsTournament && Values.TableState?.IsTutorialTable != true;
        if (isMoney) Values.MyInfo.Chip += sitChips - CurrentUserSitChip;
        CurrentUserSitChip = sitChips;
    }

    void StartTurn(int sitNo, double elapsed)
    {
        _turnRing.Run(Sits[sitNo], new(_turnTimeOut, elapsed));
        _warning?.Cancel();
        _isMyTurn = sitNo == CurrentUserSitNo;
        if (_isMyTurn) _warning = this.After(HandTimeline.Warning(_turnTimeOut, elapsed), () => _ticking.Play(offset: 2), realTime: true);
        else if (CanStillBet) ActionController.MarkTurn();
        ShowStatus();
    }

    /// <summary>A player who covers the table in his own turn is called back at once.</summary>
    void FollowCovers()
    {
        var left = _isMyTurn ? Math.Floor(_turnRing.Value * _turnTimeOut) : DealerTable?.SecondsToDecide ?? 0;
        if (BackToGame is null) YouTurnBackToGame.Withdraw();
        else if (left > 0 && !YouTurnBackToGame.IsCounting) Viewers.YouTurnBackToGame.Show(left);
    }

    void EndTurn()
    {
        _turnRing.Stop();
        EndOwnTurn();
        ShowStatus();
    }

    void EndOwnTurn()
    {
        _isMyTurn = false;
        _warning?.Cancel();
        _ticking.Stop();
        YouTurnBackToGame.Withdraw();
        ActionController.HideActionButtons();
    }

    /// <summary>A few figures that rise from a place and fade.</summary>
    void Float(string text, string look, Point from)
    {
        var figures = new RichText { Text = text, Classes = { "number", "centred", look }, FontSize = 22 };
        var label = Passing.Add(new Border { Classes = { "pill" }, Height = 36, Opacity = 0, Child = figures }, from);
        label.Sequence().Append(label.FadeTo(1, 0.5)).Join(label.MoveBy(0, 40, 0.5))
            .Insert(1.5, label.FadeTo(0, 0.5)).Join(label.MoveBy(0, 40, 0.5)).OnComplete(label.Destroy);
    }
}
