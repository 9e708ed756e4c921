/*
 * Builds one tile for each mode it is given, in the given order, and reports the pressed one
 * through the pick callback. It keeps no choice itself: the caller passes the chosen mode in for
 * the highlight, and changes its own state in pick.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>The open games as tiles; a press picks one and closes the menu.</summary>
sealed class ModeMenu : PopupView
{
    public ModeMenu(PokerMode[] modes, PokerMode chosen, Action<PokerMode> pick)
    {
        (Header, FrameWidth, DismissOnVeil) = (Localization.Text("RoomList/ChooseGame"), 1500, true);
        var tiles = new WrapPanel { ItemsAlignment = WrapPanelItemsAlignment.Center };
        foreach (var mode in modes)
        {
            tiles.Add(Tile(mode, mode == chosen)).Click += (_, _) =>
            {
                // Closes before pick runs, so the callback does its work, such as opening another
                // screen, with the menu already told to go.
                Close();
                pick(mode);
            };
        }
        // Tiles beyond a height of 800 are reached by scrolling.
        Content = new ScrollViewer { MaxHeight = 800, Content = tiles };
    }

    static Button Tile(PokerMode mode, bool isChosen)
    {
        var (look, art) = (ModeLook.Of(mode), new ModeArt());
        art.Show(look);
        RichText name = new() { Classes = { "title", "centred" }, Text = ModeLook.Name(mode), MinFontSize = 20, VerticalAlignment = VerticalAlignment.Bottom };
        var tile = new Button
        {
            Classes = { "bare", "mode" },
            Background = new SolidColorBrush(look.Colour),
            Content = new Panel { Children = { new Viewbox { Child = art, Height = 156, VerticalAlignment = VerticalAlignment.Top }, name } },
        };
        tile.Classes.Set("chosen", isChosen);
        return tile;
    }
}
