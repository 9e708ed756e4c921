/*
 * Lists the hands with their levels and payouts, and details the selected one with its sample, its
 * gain from the next level and the price. Fill rebuilds all of this from the game, on opening,
 * after a row is clicked and whenever the game raises Changed while the popup is shown. The popup
 * keeps only the selection itself: levels and payouts are read from the game, and buying a level
 * is left to its Upgrade method.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>The pay table of video poker, whose rows the player raises for gold.</summary>
public sealed partial class VideoPokerPaytable : PopupView
{
    /// <summary>
    /// Indexed by hand id, so the order must follow the ids. The first entry, for a high card, is
    /// empty because Fill makes no row for that hand.
    /// </summary>
    static readonly string[] Samples =
    [
        "", "Ah As", "Ah As Td Th", "Th Ts Td", "7h 8s 9d Td Jh", "Kc Tc 8c 5c 3c", "Qh Qd Qc Tc Ts", "As Ad Ac Ah",
        "5h 6h 7h 8h 9h", "As Ks Qs Js Ts",
    ];

    /// <summary>One for every ten levels.</summary>
    static readonly uint[] RibbonColours =
        [
            0xFF5A5480, 0xFFA45A26, 0xFF6C7FA8, 0xFFB8820E, 0xFF12875A, 0xFF0C8FB0, 0xFF1E62D8, 0xFF8A2BE0, 0xFFC8247A,
            0xFFB81E38, 0xFF141420,
        ];

    readonly VideoPoker _game;
    int _selected = HandIds.RoyalFlush;

    public VideoPokerPaytable(VideoPoker game)
    {
        InitializeComponent();
        _game = game;
        // Reads _selected at the click, so the one handler serves whichever row is chosen by then.
        UpgradeButton.Click += (_, _) => game.Upgrade(_selected);
        this.WhileShown(() => game.Changed += Fill, () => game.Changed -= Fill);
        Fill();
    }

    /// <summary>
    /// Whole division picks the colour, so level 37 asks for entry 3.
    /// </summary>
    static Border Ribbon(int level, string text) => new()
    {
        Classes = { "pill" }, MinWidth = 64, Background = new SolidColorBrush(RibbonColours.Ratio(level / 10)),
        Child = new TextBlock { Classes = { "number", "centred" }, Foreground = Brushes.White, FontSize = 24, Text = text },
    };

    void Fill()
    {
        Rows.DestroyChildren();
        for (var handId = HandIds.RoyalFlush; handId > HandIds.HighCard; handId--) Rows.Children.Add(Row(handId));

        var (level, pays) = (_game.LevelOf(_selected), _game.PayoutOf(_selected));
        var canRise = level < VideoPokerRules.TopLevel;
        HandName.Text = PayList.HandName(_selected);
        // Short samples are padded with blanks to a full hand: three cards plus five blanks, cut
        // to five, leave three cards and two blanks.
        UpgradeSelectedCards.Show([.. Samples[_selected].Split(' ').Concat(Enumerable.Repeat("", VideoPokerRules.HandSize)).Take(VideoPokerRules.HandSize)]);
        UpgradeRibbon.Content = Ribbon(level, Localization.Text("Minigames/Level", ("level", level)));
        Gain.Text = canRise
            ? $"{pays.ToDollars()}  ›  {_game.PayoutOf(_selected, levelsMore: 1).ToDollars()}"
            : pays.ToDollars();
        UpgradeButtonText.Text =
            $"{Localization.Text("General/Upgrade")} {Metal.InGold(VideoPokerRules.LevelPrice(VideoPoker.Config, level))}";
        UpgradeButton.IsVisible = canRise;
        // Tested before IsEnabled is set, so the call is made only when the button passes from
        // disabled to enabled, and not at each refill.
        if (_game.IsIdle && !UpgradeButton.IsEnabled) Presses.Announce(UpgradeButton); // a double click buys one level
        UpgradeButton.IsEnabled = _game.IsIdle;
        UpgradeMaxLevel.IsVisible = !canRise;
    }

    Button Row(int handId)
    {
        var level = _game.LevelOf(handId);
        var pays = new TextBlock
        {
            Classes = { "number", "centred" }, Text = _game.PayoutOf(handId).ToDollars(),
            [DockPanel.DockProperty] = Dock.Right,
        };
        var name = new RichText
        {
            Classes = { "name" }, FontSize = 24, Text = PayList.HandName(handId),
            VerticalAlignment = VerticalAlignment.Center,
        };
        var line = new DockPanel { HorizontalSpacing = 16, Children = { Ribbon(level, $"{level}"), pays, name } };
        var row = new Plaque { Classes = { "rung" }, Width = 690, Height = 66, Padding = new(12, 0, 20, 0), Child = line };
        row.Classes.Set("here", handId == _selected);
        var key = new Button { Classes = { "bare" }, Content = row };
        key.Click += (_, _) =>
        {
            _selected = handId;
            Fill();
        };
        return key;
    }
}
