namespace Vell.Client;

/// <summary>The viewer's betting bar: keys at the viewer's turn, boxes ahead of it. It only asks; the server's answer moves the chips.</summary>
public sealed partial class PlayerActionButtonController : View
{
    const double SlowDoubleSeconds = 1;

    readonly Room _room;
    readonly Dictionary<PlayerActionType, Button> _keys = [];

    /// <summary>What each place asks for, from left to right; none where nothing lies.</summary>
    readonly long?[] _prices = new long?[5];

    /// <summary>What a press at a place can have been meant for at most, and until when.</summary>
    readonly List<(int Place, long? Price, double Until)> _limits = [];

    /// <summary>A key that has become dearer while it was held down.</summary>
    Button? _outbid;

    QuickRaises _quick = new();

    public PlayerActionButtonController(Room room)
    {
        _room = room;
        InitializeComponent();
        Control[] all = [.. Bar.Children, .. Quick.Children];
        foreach (var key in all.OfType<Action_Button>()) Add(key.playerActionType, key, () => Press(key.playerActionType));
        foreach (var box in all.OfType<ButtonActionChecker>()) Add(box.playerActionType, box, () => Tick(box.IsChecked == true ? box : null));
        RaiseSlider.Changed += () => btn_Action_Raise.CallChip(RaiseSlider.SelectedChip);
        RaiseSlider.AllIn.Click += (_, _) =>
        {
            if (RaiseSlider.IsVisible) CurrentPlayerAction(PlayerActionType.Allin);
        };
    }

    /// <summary>The move chosen ahead of the turn.</summary>
    public ButtonActionChecker? ActionChecked { get; private set; }

    /// <summary>The keys or boxes that show.</summary>
    public IEnumerable<PlayerActionType> Offered => _keys.Where(key => key.Value.IsVisible).Select(key => key.Key).Order();

    long BigBlind => _room.Info?.BigBlind ?? 0;

    Moves Moves => new(Use.IsVellRules(_room), _room.RoundStep, _room.MyRoundActionStep == _room.RoundStep, _room.RoundPot - _room.CurrentUserPot, _quick);

    public void RaiseOption(RaiseOptionInfo offer) => TakeTurn(offer.Call, new(offer.Min, offer.Max, BigBlind));

    public void CallOption(CallOptionInfo offer) => TakeTurn(offer.Call, null);

    /// <summary>Somebody else is to act.</summary>
    public void MarkTurn()
    {
        var moves = Moves;
        if (moves.Owed > 0 && ActionChecked == btn_Cbox_CheckFold) Tick(btn_Cbox_Fold);
        btn_Cbox_Call.CallChip(Math.Min(moves.Owed, _room.CurrentUserSitChip));
        Offer(moves.AheadOfTurn(), moves.Owed);
    }

    /// <summary>Somebody has raised: a check or a call was chosen for a lower price, and whoever chooses now sees the new one.</summary>
    public void ButtonCheckOrCallSetter()
    {
        if (!_room.CanStillBet || Moves.Owed <= 0) return;
        Untick(btn_Cbox_Call, btn_Cbox_Check);
        MarkTurn();
    }

    /// <param name="type">What the quick raises are measured by from now on: "blind", "raise" or "pot".</param>
    public void AutoRaiseActivater(string type)
    {
        _quick = _quick.Next(type, BigBlind, _room.RoundPot, _room.GamePot, _room.CurrentUserSitChip);
        btn_Action_PotBlindRaise.Label = btn_Cbox_PotBlindRaise.Label = _quick.SmallerLabel;
        btn_Action_PotBlindRaise1.Label = btn_Cbox_PotBlindRaise1.Label = _quick.LargerLabel;
        Untick(btn_Cbox_PotBlindRaise, btn_Cbox_PotBlindRaise1);
    }

    public void HideActionButtons() => Offer([]);

    /// <returns>Whether a "PlayerAction" was sent.</returns>
    public bool CurrentPlayerAction(PlayerActionType move, long call = 0)
    {
        var message = Moves.Message(move, call, RaiseSlider.SelectedChip);
        HideActionButtons();
        YouTurnBackToGame.Withdraw();
        if (message is var (action, chip)) Connection.PlayerAction(action, chip);
        else if (move == PlayerActionType.FoldJump) Connection.SendFoldJump();
        return message is not null;
    }

    void Add(PlayerActionType move, Button key, Action pressed)
    {
        _keys[move] = key;
        key.PropertyChanged += (_, change) =>
        {
            if (change.Property == Button.IsPressedProperty && !key.IsPressed) Clock.NextFrame(() => _outbid = null); // the click comes first
        };
        key.Click += (_, _) =>
        {
            if (!key.IsVisible) return;
            if (key == _outbid || !Presses.HasCome(key))
            {
                if (key is ButtonActionChecker box) box.IsChecked = box == ActionChecked; // the click has turned it over
                return;
            }
            Limit(PlacesOf(key), SlowDoubleSeconds);
            pressed();
        };
    }

    void TakeTurn(long call, RaiseRange? raise)
    {
        if (ActionChecked is { } chosen && CurrentPlayerAction(chosen.playerActionType, call)) return;
        var moves = Moves;
        Offer(moves.AtTurn(call, raise), call);
        btn_Action_Call.CallChip(call);
        btn_Action_Vell.CallChip(raise is null ? call : moves.IsAllInOrFold ? _room.CurrentUserSitChip : raise.Value.Max);
        if (raise is not { } range) return;
        RaiseSlider.SetSettings(range);
        btn_Action_Raise.CallChip(RaiseSlider.IsVisible ? RaiseSlider.SelectedChip : null);
        btn_Action_PotBlindRaise.CallChip(range.Nearest(_quick.Smaller));
        btn_Action_PotBlindRaise1.CallChip(range.Nearest(_quick.Larger));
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
        Presses.Announce(btn_Action_Raise); // a double click only opens the slider
    }

    void Offer(PlayerActionType[] moves, long call = 0)
    {
        _limits.RemoveAll(limit => limit.Until <= Clock.RealNow);
        Limit(Enumerable.Range(0, _prices.Length), Presses.ComingSeconds);
        Array.Clear(_prices);
        var isMeasuring = RaiseSlider.IsVisible && moves.Contains(PlayerActionType.Raise); // the offer is renewed in the midst of the turn
        RaiseSlider.Offer(isMeasuring);
        Quick.IsVisible = !isMeasuring;
        if (ActionChecked is { } chosen && !moves.Contains(chosen.playerActionType)) Tick(null);
        foreach (var (move, key) in _keys) key.Offer(moves.Contains(move));

        Button[] inBar = [.. moves.Select(move => _keys[move]).Where(key => key.Parent == Bar)];
        foreach (var (column, key) in inBar.Index())
        {
            Grid.SetColumn(key, column);
            Grid.SetColumnSpan(key, column == inBar.Length - 1 ? Bar.ColumnDefinitions.Count - column : 1);
        }
        foreach (var move in moves) Price(_keys[move], Moves.Price(move, call));
    }

    /// <summary>Who presses "Check" just as a bet comes in, or twice, must not pay it, nor who holds a key down meanwhile.</summary>
    void Price(Button key, long price)
    {
        var places = PlacesOf(key);
        var exceeded = _limits.Where(limit => limit.Price < price && places.Contains(limit.Place)).ToList();
        if (exceeded.Count > 0)
        {
            Presses.Announce(key, exceeded.Max(limit => limit.Until));
            if (key.IsPressed) _outbid = key;
        }
        foreach (var place in places) _prices[place] = price;
    }

    void Limit(IEnumerable<int> places, double seconds)
    {
        foreach (var place in places) _limits.Add((place, _prices[place], Clock.RealNow + seconds));
    }

    IEnumerable<int> PlacesOf(Button key) =>
        Enumerable.Range(Grid.GetColumn(key) + (key.Parent == Quick ? Bar.ColumnDefinitions.Count : 0), Grid.GetColumnSpan(key));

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
