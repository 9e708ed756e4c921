/*
 * Builds the whole pay table once, in the constructor, from the SpinPoker settings: ratios by hand
 * on the left, a numbered diagram of each line beside them and advice below.
 */
using Avalonia.Controls.Primitives;

namespace Vell.Client;

/// <summary>What each hand pays, and how the nine lines run.</summary>
public sealed class SpinPoker_PayTable : PopupView
{
    public SpinPoker_PayTable()
    {
        var pays = new PayList { Width = 400, [DockPanel.DockProperty] = Dock.Left };
        // A hand id beyond the end of WinRatio shows 1:0 instead of throwing.
        pays.ShowHands(HandIds.OnePair, id => $"1:{SpinPoker.Config.WinRatio.ElementAtOrDefault(id)}");
        var lines = new UniformGrid { Columns = 3, RowSpacing = 16, ColumnSpacing = 16 };
        lines.Children.AddRange(SpinPokerRules.LineCards.Select(Diagram));
        var advice = new LocalizedText
        {
            Classes = { "body", "centred" }, TranslationName = "Minigames/SpinPoker/PayAdvice",
            [DockPanel.DockProperty] = Dock.Bottom,
        };

        Header = Localization.Text("Minigames/PayTable");
        FrameWidth = 1300;
        DismissOnVeil = true;
        // The order matters in a DockPanel: advice takes the whole bottom edge, pays the left of
        // what remains, and lines, being last, fills the rest.
        Content = new DockPanel { HorizontalSpacing = 40, VerticalSpacing = 24, Children = { advice, pays, lines } };
    }

    static Control Diagram(int[] places, int line)
    {
        var grid = new UniformGrid { Columns = SpinPokerRules.Columns, RowSpacing = 4, ColumnSpacing = 4 };
        // Places run along each row and then down, so with five columns place 7 would be the third
        // cell of the second row.
        for (var place = 0; place < SpinPokerRules.GridCards; place++)
            grid.Children.Add(new Border
            {
                CornerRadius = new(5), Background = Palette.Brush(places.Contains(place) ? "Gold" : "QuietDeep"),
            });
        var number = new TextBlock { Classes = { "number", "centred" }, Text = $"{line + 1}", Width = 36 };
        return new Surface
        {
            Classes = { "well" }, Padding = new(8, 14, 16, 14), Child = new DockPanel { Children = { number, grid } },
        };
    }
}
