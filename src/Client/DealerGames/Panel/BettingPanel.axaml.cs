/*
 * Shows the keys a viewer can use at the moment and passes each press on to the table controller,
 * which does the betting. ShowAmounts must have filled the row of chips before an amount is
 * chosen; BetCount then reads the chosen one by its index. ShowBetting and ShowDecisions switch
 * two separate groups of keys, and AsksViewer is true while either is up.
 */
namespace Vell.Client;

/// <summary>The keys of a dealer table: the amounts, "again", "double" and "ready", auto-ante and the decisions.</summary>
public partial class BettingPanel : View
{
    const double KeyRow = 812, KeyGap = 16, WidestKey = 296;

    readonly DealerTableController _table;
    int _selected;

    public BettingPanel(DealerTableController table)
    {
        InitializeComponent();
        _table = table;
        (PayTableButton.IsVisible, Countdown.IsQuiet) = (table.Game.HasPayTable, table.Game.IsQuiet);
        PayTableButton.Click += (_, _) => table.ShowPayTable();
        AgainButton.Click += (_, _) => table.SendIBet();
        DoubleButton.Click += (_, _) => table.BetDouble();
        ReadyButton.Click += (_, _) => table.Ready();
        AutoBet.Click += (_, _) => table.AutoAnteToggle();
    }

    /// <summary>The chosen amount, in small blinds.</summary>
    public long BetCount => Values.BetCount[_selected];

    public Decision[] Decisions { get; private set; } = [];
    public bool AsksViewer => BetTime.IsVisible || Decisions.Length > 0;

    /// <summary>
    /// Rebuilds the row for a new small blind, so the choice falls back to the first amount.
    /// </summary>
    public void ShowAmounts(long smallBlind)
    {
        Amounts.DestroyChildren();
        foreach (var (index, count) in Values.BetCount.Index())
        {
            var face = new Anchored { Width = 78, Height = 100, Background = Brushes.Transparent };
            face.Add(new BetRing { Width = 76, Height = 76, IsLit = true, MayLag = true });
            face.Add(new BetChip(count * smallBlind, index) { Width = 78, Height = 78, MayLag = true });
            Amounts.Add(new Button { Classes = { "bare" }, Content = face }).Click += (_, _) => BetSelect(index);
        }
        BetSelect(0);
    }

    public void BetSelect(int index)
    {
        _selected = index;
        // Relies on how ShowAmounts builds the row: buttons only, in the order of Values.BetCount,
        // with the lit ring as the first child of each face.
        foreach (var (each, key) in Amounts.Children.Cast<Button>().Index())
        {
            var (face, isChosen) = ((Panel)key.Content!, each == index);
            (face.Children[0].IsVisible, face.Opacity) = (isChosen, isChosen ? 1 : 0.85);
            face.KillTweens();
            face.ScaleTo(isChosen ? 1.08 : 0.88, 0.15);
        }
    }

    /// <summary>
    /// Needs the table's state to be current, since the price of "again" is read from it here. That
    /// key stays visible but disabled when the price exceeds the viewer's chips; an equal price is
    /// allowed.
    /// </summary>
    public void ShowBetting(bool isBetting, bool hasBets, bool mayRepeat)
    {
        BetTime.IsVisible = BetSelecter.IsVisible = isBetting;
        Hint.IsVisible = !hasBets;
        AgainButton.IsVisible = mayRepeat;
        DoubleButton.IsVisible = hasBets;
        ReadyButton.IsVisible = hasBets;
        Again.Label.Text = Localization.Text("Dealer/Again");
        Again.ShowDollars(_table.AgainPrice);
        AgainButton.IsEnabled = _table.AgainPrice <= _table.Room.CurrentUserSitChip;
    }

    /// <summary>None takes the keys away.</summary>
    public void ShowDecisions(Decision[] decisions)
    {
        // An unchanged list in the same order keeps its keys, so a repeated call does not replace
        // a button under the pointer.
        if (decisions.SequenceEqual(Decisions)) return;
        Decisions = decisions;
        CallTime.DestroyChildren();
        foreach (var decision in decisions)
        {
            var (label, value, look, amount) = decision;
            var caption = new KeyCaption { Label = { Text = label } };
            caption.ShowDollars(amount);
            // Shares the row among the keys with a gap between them, up to a limit: three get 260
            // each and four get 191, while two would get 398 and are held to 296.
            var width = Math.Min(WidestKey, (KeyRow + KeyGap) / decisions.Length - KeyGap);
            var key = new Button { Classes = { "big", "betting" }, Width = width, Content = caption };
            if (look != "") key.Classes.Add(look);
            key.IsEnabled = decision.IsAllowed;
            key.Click += (_, _) => _table.Choice(value);
            // A badge lies over the key in a common panel, since the key's own content is its
            // caption.
            CallTime.Add<Control>(decision.Badge is null ? key
                : new Panel { Children = { key, new ContentControl { Classes = { "badge" }, Margin = new(0, -14, -6, 0), Content = decision.Badge } } });
        }
    }

    public void ShowAutoAnte(bool show, bool isOn)
    {
        (AutoBet.IsVisible, AutoAnteTxt.Text) = (show, Localization.Text(isOn ? "Dealer/AutoAnte/On" : "Dealer/AutoAnte/Off"));
        AutoBet.Classes.Set("go", isOn);
    }

    public void SpinAutoAnte(int turns, double seconds)
    {
        // Brings an unfinished turn to its end first; as only whole turns are added, the arrow
        // then comes to rest at the angle it started from.
        AutoAnteArrow.CompleteTweens();
        AutoAnteArrow.TurnBy(-360 * turns, seconds);
    }
}
