/*
 * Lays out one row of the rankings in its constructor: the place number, then the example cards
 * spread round the middle of a fixed area, then the name. A card given as "n" has no face.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>One hand of the rankings: its place, a fan of cards and its name.</summary>
sealed class HandRankItem : Border
{
    public HandRankItem(int place, string[] cards, string name)
    {
        Classes.Add("stripe");
        (Padding, Margin) = (new(12, 0), new(0, 3));
        var fan = new Anchored { Width = 276, Height = 74 };
        foreach (var (i, card) in cards.Index())
        {
            // Five cards run from -2 to 2, so the outer ones stand 100 from the middle, turned by
            // 6. Eight cards close up to steps of 31.25.
            var fromMiddle = i - (cards.Length - 1) / 2.0;
            var view = new PlayingCard { Of = card == "n" ? null : card, Width = 46, Height = 64, Angle = -3 * fromMiddle };
            fan.Add(view, new Point(fromMiddle * Math.Min(50, 250.0 / cards.Length), 2 - 0.6 * fromMiddle * fromMiddle));
        }
        HandType = new() { Classes = { "title" }, FontSize = 30, MinFontSize = 20, VerticalAlignment = VerticalAlignment.Center, Text = name };
        var number = new TextBlock { Classes = { "number", "centred" }, Width = 36, Text = $"{place}" };
        Child = new DockPanel { HorizontalSpacing = 12, Children = { number, fan, HandType } };
    }

    public RichText HandType { get; }

    protected override Type StyleKeyOverride => typeof(Border);
}
