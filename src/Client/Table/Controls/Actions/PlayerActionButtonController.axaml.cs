namespace Vell.Client;

/// <summary>The viewer's betting bar: keys at the viewer's turn, boxes ahead of it. It only asks; the server's answer moves the chips.</summary>
public sealed partial class PlayerActionButtonController : View
{
    const double DoubleClickSeconds = 0.4;

    readonly Room room;
    readonly Dictionary<PlayerActionType, Button> keys = [];
    QuickRaises quick = new();
    double movedAt = double.NegativeInfinity;

    public PlayerActionButtonController(Room room)
    {
        this.room = room;
        InitializeComponent();
        Control[] all = [.. Bar.Children, .. Quick.Children];
        foreach (var key in all.OfType<Action_Button>()) Add(key.playerActionType, key, () => Press(key.playerActionType));
        foreach (var box in all.OfType<ButtonActionChecker>()) Add(box.playerActionType, box, () => Press(box));
        RaiseSlider.Changed += () => btn_Action_Raise.CallChip(RaiseSlider.SelectedChip);
        RaiseSlider.AllIn.Click += (_, _) =>
        {
            if (RaiseSlider.IsVisible) CurrentPlayerAction(PlayerActionType.Allin);
        };
    }

    /// <summary>The move chosen ahead of the turn.</summary>
    public ButtonActionChecker? ActionChecked { get; private set; }

    /// <summary>The keys or boxes that show.</summary>
    public IEnumerable<PlayerActionType> Offered => keys.Where(key => key.Value.IsVisible).Select(key => key.Key).Order();

    long BigBlind => room.Info?.BigBlind ?? 0;

    Moves Moves => new(Use.IsVellRules(room), room.RoundStep, room.MyRoundActionStep == room.RoundStep, room.RoundPot - room.CurrentUserPot, quick);

    public void RaiseOption(RaiseOptionInfo offer) => TakeTurn(offer.Call, new(offer.Min, offer.Max, BigBlind));

    public void CallOption(CallOptionInfo offer) => TakeTurn(offer.Call, null);

    /// <summary>Somebody else is to act.</summary>
    public void MarkTurn()
    {
        var moves = Moves;
        if (moves.Owed > 0 && ActionChecked == btn_Cbox_CheckFold) Tick(btn_Cbox_Fold);
        btn_Cbox_Call.CallChip(Math.Min(moves.Owed, room.CurrentUserSitChip));
        Offer(moves.AheadOfTurn());
    }

    /// <summary>Somebody has raised: a check or a call was chosen for a lower price.</summary>
    public void ButtonCheckOrCallSetter()
    {
        if (!room.CurrentUserIsSit || !room.CurrentUserIsInRound || room.CurrentUserIsAllIn || Moves.Owed <= 0 || ActionChecked is null) return;
        Untick(btn_Cbox_Call, btn_Cbox_Check);
        MarkTurn();
    }

    /// <param name="type">What the quick raises are measured by from now on: "blind", "raise" or "pot".</param>
    public void AutoRaiseActivater(string type)
    {
        quick = quick.Next(type, BigBlind, room.RoundPot, room.GamePot, room.CurrentUserSitChip);
        btn_Action_PotBlindRaise.Label = btn_Cbox_PotBlindRaise.Label = quick.SmallerLabel;
        btn_Action_PotBlindRaise1.Label = btn_Cbox_PotBlindRaise1.Label = quick.LargerLabel;
        Untick(btn_Cbox_PotBlindRaise, btn_Cbox_PotBlindRaise1);
    }

    public void HideActionButtons() => Offer([]);

    /// <returns>Whether a "PlayerAction" was sent.</returns>
    public bool CurrentPlayerAction(PlayerActionType move, long call = 0)
    {
        var message = Moves.Message(move, call, RaiseSlider.SelectedChip);
        movedAt = Clock.RealNow;
        HideActionButtons();
        if (!Viewers.IsNull(ViewerType.YouTurnBackToGame)) Viewers.YouTurnBackToGame.Hide();
        if (message is var (action, chip)) Connection.PlayerAction(action, chip);
        else if (move == PlayerActionType.FoldJump) Connection.SendFoldJump();
        return message is not null;
    }

    void Add(PlayerActionType move, Button key, Action pressed)
    {
        keys[move] = key;
        key.Click += (_, _) =>
        {
            if (key.IsVisible) pressed();
        };
    }

    void TakeTurn(long call, RaiseRange? raise)
    {
        if (ActionChecked is { } chosen && CurrentPlayerAction(chosen.playerActionType, call)) return;
        var moves = Moves;
        Offer(moves.AtTurn(call, raise));
        btn_Action_Call.CallChip(call);
        btn_Action_Vell.CallChip(raise is null ? call : moves.IsAllInOrFold ? room.CurrentUserSitChip : raise.Value.Max);
        if (raise is not { } range) return;
        RaiseSlider.SetSettings(range);
        btn_Action_Raise.CallChip(null);
        btn_Action_PotBlindRaise.CallChip(range.Nearest(quick.Smaller));
        btn_Action_PotBlindRaise1.CallChip(range.Nearest(quick.Larger));
    }

    void Press(PlayerActionType move)
    {
        if (move != PlayerActionType.Raise || RaiseSlider.IsVisible)
        {
            CurrentPlayerAction(move);
            return;
        }
        Quick.IsVisible = false;
        RaiseSlider.Offer(true);
        btn_Action_Raise.CallChip(RaiseSlider.SelectedChip);
    }

    // The second half of a double click on "Call" must not land on the "Call any" that has just taken its place.
    void Press(ButtonActionChecker box)
    {
        if (Clock.RealNow - movedAt < DoubleClickSeconds) box.IsChecked = box == ActionChecked;
        else Tick(box.IsChecked == true ? box : null);
    }

    void Offer(PlayerActionType[] moves)
    {
        RaiseSlider.Offer(false);
        Quick.IsVisible = true;
        if (ActionChecked is { } chosen && !moves.Contains(chosen.playerActionType)) Tick(null);
        foreach (var (move, key) in keys) key.Offer(moves.Contains(move));

        Button[] inBar = [.. moves.Select(move => keys[move]).Where(key => key.Parent == Bar)];
        foreach (var (column, key) in inBar.Index())
        {
            Grid.SetColumn(key, column);
            Grid.SetColumnSpan(key, column == inBar.Length - 1 ? Bar.ColumnDefinitions.Count - column : 1);
        }
    }

    void Tick(ButtonActionChecker? box)
    {
        ActionChecked?.IsChecked = false;
        ActionChecked = box;
        box?.IsChecked = true;
    }

    void Untick(params ButtonActionChecker[] boxes)
    {
        if (boxes.Contains(ActionChecked)) Tick(null);
    }
}
