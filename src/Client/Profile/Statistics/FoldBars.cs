/*
 * Shows in five columns how a player's hands ended. The constructor builds a number, a bar and a
 * caption per street and keeps number and bar in _streets; Show fills them from the player's
 * figures and can be called again for another player. The order of _streets must match that of
 * FoldRatio.
 */
using Avalonia.Controls.Primitives;
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>Where a player's poker hands end: folded on each of the four streets, or played to the end. In percent of all his hands.</summary>
public sealed class FoldBars : UniformGrid
{
    const int Streets = 5;
    const double BarWidth = 30, FullHeight = 100;
    readonly List<(TextBlock Value, Border Bar)> _streets = [];

    public FoldBars()
    {
        Rows = 1;
        for (var street = 0; street < Streets; street++)
        {
            var column = this.Add(new StackPanel { VerticalAlignment = VerticalAlignment.Bottom, Spacing = 2 });
            var value = column.Add(new TextBlock { Classes = { "number", "centred" }, FontSize = 22 });
            var bar = column.Add(new Border { Width = BarWidth, CornerRadius = new(6, 6, 2, 2), Background = Palette.Brush("ActionCall") });
            column.Add(new ShrinkToFit { Child = new LocalizedText { Classes = { "caption", "centred" }, TranslationName = $"General/RoundStep/{street}" } });
            _streets.Add((value, bar));
        }
    }

    public void Show(PlayedInfo info)
    {
        var hands = info.TimePlayedProfitBigPotBigJackRefBonus.At(Tally.Hands);
        foreach (var (street, (value, bar)) in _streets.Index())
        {
            // Despite its name, FoldRatio is read as counts, which are set against all hands: a
            // share of 0.25 makes a bar 25 high.
            value.Text = Use.ToRatio(info.FoldRatio.At(street), hands, beginValue: "");
            bar.Height = FullHeight * Use.ToShare(info.FoldRatio.At(street), hands);
        }
    }
}
