/*
 * Lays the shown cards out as a fan and writes the name of the hand beneath, leaving it empty when
 * there is no table to take the mode from.
 */
namespace Vell.Client;

/// <summary>The cards that a player showed, as a fan over the name of the hand.</summary>
public sealed class ShownHand : StackPanel
{
    readonly CardRow _cards = new() { Height = 84, Margin = new(8, 8, 8, 6), HorizontalAlignment = Avalonia.Layout.HorizontalAlignment.Center };
    readonly RichText _handName = new() { Classes = { "number", "centred" }, FontSize = 22 };

    public ShownHand() => Children.AddRange([_cards, _handName]);

    public void Show(ShowCardsInfo shown)
    {
        _cards.Show([.. shown.Cards]);
        var count = _cards.Children.Count;
        // Angles are spread evenly around the middle card: five cards get 20, 10, 0, -10 and -20.
        // From seven cards on the step is 8, so seven run from 24 to -24.
        foreach (var (place, card) in _cards.Children.Index()) card.Angle = (count < 7 ? 10 : 8) * ((count - 1) / 2.0 - place);
        _handName.Text = Values.Scripts.Room?.Info is { } table ? HandEvaluate.HandNameLocalization(shown.HandTypeId, table.Mode) : "";
    }
}
