/*
 * Builds a popup of fourteen equal columns: one of arrows as the legend, then one for each rank
 * from 1 to 13, with its points taken from HiloRules.
 */
using Avalonia.Controls.Primitives;

namespace Vell.Client;

/// <summary>The risk points of each rank: above the card for "higher", below it for "lower".</summary>
public sealed class RiskTable : PopupView
{
    public RiskTable()
    {
        var ranks = new UniformGrid { Rows = 1 };
        // The blank panel is as high as a card, and the arrows are as high as the point labels, so
        // the legend lines up with the numbers beside it.
        ranks.Children.Add(Column(Arrow("caret-up-bold"), new Panel { Height = 118 }, Arrow("caret-down-bold")));
        foreach (var rank in Enumerable.Range(1, 13))
        {
            var card = new PlayingCard { Of = new Card(rank, "s").Value, Width = 84, Height = 118 };
            ranks.Children.Add(Column(Points(rank, isHigher: true), card, Points(rank, isHigher: false)));
        }
        Header = Localization.Text("Minigames/RiskPoint");
        FrameWidth = 1480;
        DismissOnVeil = true;
        Content = ranks;
    }

    static StackPanel Column(Control above, Control middle, Control below) => new() { Spacing = 12, Children = { above, middle, below } };

    static Icon Arrow(string icon) => new() { Of = icon, Width = 44, Height = 44 };

    static TextBlock Points(int rank, bool isHigher) =>
        new() { Classes = { "number", "centred" }, Height = 44, Text = $"{HiloRules.Points(rank, isHigher)}" };
}
