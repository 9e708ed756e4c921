/*
 * Shows a row of cards and counts points from the open ones alone, for blackjack and baccarat
 * only.
 */
namespace Vell.Client;

/// <summary>Some cards of a recorded round, with their points where the game counts any.</summary>
public partial class LogHand : UserControl
{
    public LogHand() => InitializeComponent();

    public void Show(string[] cards, PokerMode mode)
    {
        IsVisible = cards.Length > 0;
        Row.Show(cards);
        var open = HandEvaluate.ToCardValues(cards.Where(card => card != Card.Hidden));
        // With all cards face down there are no points, so the total is hidden instead of showing
        // 0.
        int? points = open.Count == 0 ? null : mode switch
        {
            PokerMode.BlackJack => BlackJackValue.Of(open).Best,
            PokerMode.Baccarat => BaccaratInfo.Value(open),
            _ => null,
        };
        (Total.IsVisible, Total.Content) = (points is not null, points);
        // Without points the comparison is false, which also clears the class from an earlier
        // hand.
        Total.Classes.Set("out", points > BlackJackValue.Limit);
    }
}
