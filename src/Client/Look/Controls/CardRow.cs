/*
 * Keeps one PlayingCard per card text, reusing the views between calls, and lays them out from a
 * card size derived from Height, which therefore has to be set.
 */
namespace Vell.Client;

/// <summary>Cards at rest, side by side; they overlap where the room is short. Their size follows its height.</summary>
public sealed class CardRow : Panel
{
    const double Gap = 4;

    public string[] Cards { get; private set; } = [];

    Size CardSize => new(Math.Round(Height / 1.4), Height);

    public void Show(string[] cards)
    {
        Cards = cards;
        while (Children.Count < cards.Length) Children.Add(new PlayingCard());
        Children.RemoveRange(cards.Length, Children.Count - cards.Length);
        foreach (var (view, card) in Children.Cast<PlayingCard>().Zip(cards)) view.Of = card;
    }

    protected override Size MeasureOverride(Size availableSize)
    {
        base.MeasureOverride(CardSize);
        // No gap follows the last card, and the clamp turns the -4 of an empty row into 0.
        return new(Math.Clamp(Children.Count * (CardSize.Width + Gap) - Gap, 0, availableSize.Width), Height);
    }

    protected override Size ArrangeOverride(Size finalSize)
    {
        // At a height of 140 a card is 100 wide, so five cards in 300 step by 50 instead of 104
        // and end exactly at the edge. Max avoids a division by zero for a single card.
        var step = Math.Min(CardSize.Width + Gap, (finalSize.Width - CardSize.Width) / Math.Max(1, Children.Count - 1));
        foreach (var (place, card) in Children.Index()) card.Arrange(new(new Point(Math.Round(place * step), 0), CardSize));
        return finalSize;
    }
}
