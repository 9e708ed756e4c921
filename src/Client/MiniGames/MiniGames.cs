/*
 * Shows one card for each daily game and opens the game whose card is clicked. The position in
 * GamePanels ties it all together: it numbers the card, names its button and is what SelectGame
 * gets. _game remembers the page opened last, so that a second one isn't opened over it and Show
 * can close it.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>The choice between the games that have a free round each day.</summary>
public sealed class MiniGames : PageView
{
    /// <summary>
    /// Functions and not pages, so that a game is built when it is chosen and starts afresh each
    /// time.
    /// </summary>
    static readonly (MiniGameLook Look, Func<MiniGamePage> Panel)[] GamePanels =
        [(MiniGameLook.LuckyHand, () => new LuckyGame()), (MiniGameLook.Scratch, () => new ScratchGame())];

    MiniGamePage? _game;

    public MiniGames()
    {
        var chooser = new StackPanel { Orientation = Orientation.Horizontal, Spacing = 64, Margin = new(0, 60, 0, 0) };
        chooser.HorizontalAlignment = HorizontalAlignment.Center;
        chooser.Children.AddRange(GamePanels.Select((game, index) => Card(game.Look, index)));
        Header = Localization.Text("Minigames/DailyGames");
        Content = chooser;
    }

    public void Show()
    {
        // A game left open from an earlier visit is closed first, so the player gets back to the
        // choice.
        ExitGame();
        Open();
    }

    public void SelectGame(int index)
    {
        // Does nothing while a game is open. A closed one is replaced by a new page, not shown
        // again. The index has to be one of GamePanels, as those from the cards are.
        if (_game is not { IsOpen: true }) (_game = GamePanels[index].Panel()).Show();
    }

    public void ExitGame() => _game?.Close();

    Button Card(MiniGameLook look, int index)
    {
        var art = new ModeArt();
        art.Show(look.Card);
        var free = new LocalizedText { Classes = { "number", "centred" }, FontSize = 26, TranslationName = "Minigames/FreeDaily" };
        var words = new StackPanel
        {
            Margin = new(24, 48), Spacing = 16,
            Children =
            {
                art,
                new LocalizedText { Classes = { "game", "centred" }, TranslationName = look.NameKey, MinFontSize = 36 },
                new LocalizedText { Classes = { "body", "lead" }, Height = 76, TranslationName = look.MottoKey },
                new Border { Classes = { "pill" }, HorizontalAlignment = HorizontalAlignment.Center, Child = free },
            },
        };
        var face = new Panel { Width = 540, Height = 720, Children = { new CellGround { Colour = look.Card.Colour }, words } };
        var key = new Button
        {
            Name = $"Game{index}", Classes = { "bare" }, Content = face, VerticalAlignment = VerticalAlignment.Center,
        };
        key.Click += (_, _) => SelectGame(index);
        return key;
    }
}
