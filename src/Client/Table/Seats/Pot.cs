namespace Vell.Client;

/// <summary>A stack of chips over its amount: a seat's bet with the sign of its action, the pot in the middle, or a win on its way to a seat.</summary>
public sealed class Pot : Anchored
{
    const double LabelScale = 0.75, MarkWidth = 26, PotMargin = 8;

    readonly ChipStack _stack = new() { MayLag = true };
    readonly Icon _sign = new();
    readonly Border _mark, _label;
    readonly LocalizedText _caption = new() { Classes = { "caption", "centred" }, TranslationName = "Seat/Pot" };
    readonly TextBlock _amount = new() { Classes = { "number", "centred" } };
    Point _home;
    Point? _seat;
    Tween? _leaving, _arriving, _counting;

    public Pot()
    {
        (IsVisible, IsHitTestVisible) = (false, false);
        _mark = new Border { Classes = { "sign" }, Width = MarkWidth, Height = MarkWidth, Child = _sign };
        _label = new Border { Classes = { "pill" }, Child = new DockPanel { Children = { _mark, _caption, _amount } } };
        Children.AddRange([_stack, _label]);
    }

    public long PotChip { get; private set; }

    /// <summary>The last action shown; Clean while it is hidden.</summary>
    public ActionType Action { get; private set; }

    /// <summary>What its label reads at this moment.</summary>
    public string? Text => _amount.Text;

    /// <param name="seat">Where the chips of a bet come from.</param>
    public void SetPosition(Point home, Point? seat = null)
    {
        (_home, _seat) = (home, seat);
        LayLabel();
        if (_leaving is not { IsActive: true }) this.Position = home;
    }

    /// <summary>A bet of 0, as with a check or a fold, keeps what lies there.</summary>
    public void SetPot(long chip, ActionType action)
    {
        if (action == ActionType.Pot && chip > 0) ShowPot(chip);
        else if (ActionLook.Of(action) is { } look) ShowBet(chip, action, look);
    }

    public void UpdatePot(long amount)
    {
        _counting?.Kill();
        _stack.Amount = PotChip = amount;
        Write(amount);
    }

    /// <summary>Counts the label from one amount to another; the stack grows when the bets reach it.</summary>
    public void FillBalance(long from, long to)
    {
        UpdatePot(to);
        _stack.Amount = from;
        Write(from);
        _counting = this.Sequence()
            .Append(Tween.Count(from, to, 1, Write).Ease(Ease.InOutQuart))
            .Call(0.55, () => _stack.Amount = to)
            .Join(_stack.PunchScale(0.18, 0.35, vibrato: 4))
            .OnEnd(() => _stack.Scale = 1);
    }

    /// <summary>The bet goes to the middle. It no longer counts as this stack's from the start of the way.</summary>
    public void MakePot()
    {
        StopAnim();
        if (PotChip < 1)
        {
            Hide();
            return;
        }
        PotChip = 0;
        Leave()
            .Append(this.MoveTo(TablePlaces.TablePot, 0.7).Ease(Ease.InOutSine)).Join(this.ScaleTo(0.8, 0.7)).Join(_label.ScaleTo(0, 0.2))
            .Insert(0.4, this.FadeTo(0, 0.3).Ease(Ease.InQuad));
    }

    public void Hide()
    {
        StopAnim();
        if (IsVisible) Leave().Append(this.ScaleTo(1.5, 0.1).Ease(Ease.Linear)).Append(this.ScaleTo(0, 0.3).Ease(Ease.Linear));
    }

    public void HideAll()
    {
        this.KillTweens();
        PotChip = 0;
        Action = ActionType.Clean;
        IsVisible = false;
        _amount.Text = "";
    }

    /// <summary>A win slides to this stack's own place or another, rests there to be seen, and sinks into the seat at <paramref name="end"/>.</summary>
    public void WinPot(long amount, Point start, Point end, Point? rest = null)
    {
        HideAll();
        if (amount < 1) return;
        Lay(amount, ActionType.Pot, "won");
        this.Position = start;
        Leave()
            .Append(this.MoveTo(rest ?? _home, 1).Ease(Ease.InOutCubic)).Join(this.ScaleTo(1.1, 0.5))
            .Insert(SeatChips.CountAt, this.MoveTo(end, 0.4).Ease(Ease.InQuad)).Join(this.ScaleTo(0, 0.4).Ease(Ease.InCubic));
    }

    /// <summary>Ends whatever move is under way as if it had run its course.</summary>
    public void StopAnim()
    {
        _arriving?.Complete();
        _leaving?.Complete();
    }

    void ShowPot(long chip)
    {
        StopAnim();
        var isNew = !IsVisible;
        Lay(chip, ActionType.Pot, "collected");
        if (isNew) _arriving = this.ScaleTo(1, 0.4).From(0).Ease(Ease.OutBack);
    }

    void ShowBet(long chip, ActionType action, ActionLook look)
    {
        StopAnim();
        var isMore = chip > PotChip;
        (_sign.Of, _mark.Background) = (look.Sign, look.Brush);
        Lay(chip == 0 ? PotChip : chip, action, "bet");
        _label.Scale = 0;
        var arriving = this.Sequence().Append(_label.ScaleTo(1, 0.5).Ease(Ease.OutElastic));
        if (isMore && _seat is { } seat) arriving.Join(_stack.MoveTo(_stack.Position, 0.3).From(seat - _home).Ease(Ease.OutCubic));
        _arriving = arriving;
    }

    void Lay(long chip, ActionType action, string look)
    {
        Classes.Replace([look]);
        UpdatePot(chip);
        Action = action;
        IsVisible = true;
        Opacity = 1;
        this.Scale = 1;
        this.Position = _home;
        _stack.IsVisible = _amount.IsVisible = chip > 0;
        LayLabel();
        var (stackY, labelY) = look == "collected" ? (32, -42) : (16, -34);
        (_stack.Position, _label.Y, _label.Scale) = (new(0, stackY), chip > 0 ? labelY : 0, 1);
    }

    /// <summary>The sign lies on the outer side of the amount. A long amount widens the label.</summary>
    void LayLabel()
    {
        var (icon, amount) = _home.X < 0
            ? (RoomPos.Pot_IconPositionL.X, RoomPos.Pot_AmountPositionL.X)
            : (RoomPos.Pot_IconPositionR.X, RoomPos.Pot_AmountPositionR.X);
        _amount.MinWidth = LabelScale * (Action == ActionType.Pot ? RoomPos.Pot_AmountSizeFull : RoomPos.Pot_AmountSize).X;
        var gap = Action == ActionType.Pot ? PotMargin : LabelScale * Math.Abs(amount - icon) - (_amount.MinWidth + MarkWidth) / 2;
        DockPanel.SetDock(_mark, icon < amount ? Dock.Left : Dock.Right);
        _amount.Margin = new(gap, -10);
    }

    Sequence Leave()
    {
        var leaving = this.Sequence().OnComplete(HideAll);
        _leaving = leaving;
        return leaving;
    }

    void Write(long amount) => _amount.Text = amount.ToChipKMB("0.## ");
}
