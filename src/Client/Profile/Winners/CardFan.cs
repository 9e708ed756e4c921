namespace Vell.Client;

/// <summary>A hand as it is held: the cards spread about their middle, and smaller the more there are.</summary>
public sealed class CardFan : Panel
{
    const double CardWidth = 60, CardHeight = 84, Step = 21;
    const int Many = 7;

    public void Show(string[] cards)
    {
        while (Children.Count < cards.Length) Children.Add(new PlayingCard { Width = CardWidth, Height = CardHeight });
        foreach (var (i, view) in Children.Cast<PlayingCard>().Index())
        {
            view.IsVisible = i < cards.Length;
            if (!view.IsVisible) continue;
            var fromMiddle = (cards.Length - 1) * 0.5 - i;
            view.Of = cards[i];
            view.Angle = (cards.Length < Many ? 10 : 8) * fromMiddle;
            view.Position = new(-Step * fromMiddle, 4 - 1.6 * fromMiddle * fromMiddle);
        }
        this.Scale = 1 - 0.05 * Math.Max(0, cards.Length - Many);
    }
}
