/*
 * Fills the centre of a recorded round with up to three titled rows of cards and the house's
 * profit. The constructor builds the rows once, and Show then refills them from the log for
 * whichever step is selected. LogFamily says which rows a game has and which cards belong in each.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>The middle of the table in a recorded round: the board, the dealer's hand and what the house made.</summary>
public partial class LogHead : UserControl
{
    const int MostHands = 3;

    public LogHead()
    {
        InitializeComponent();
        Shown = [.. Enumerable.Range(0, MostHands).Select(_ =>
            (new RichText { Classes = { "caption" }, HorizontalAlignment = HorizontalAlignment.Left }, new LogHand { Row = { Height = 88 } }))];
        Hands.Children.AddRange(Shown.Select(hand => new StackPanel { Spacing = 6, Children = { hand.Title, hand.Cards } }));
    }

    internal (RichText Title, LogHand Cards)[] Shown { get; }

    public void Show(GameLogDto log)
    {
        var (family, isPoker) = (LogFamily.Of(log.Type), !log.Type.IsDealerTable());
        // Rows past the family's list are hidden here, and Zip below stops at the shorter list, so
        // they keep their old cards unseen.
        foreach (var (place, group) in Hands.Children.Index()) group.IsVisible = place < family.Middle.Length;
        foreach (var (hand, (title, view)) in family.Middle.Zip(Shown))
        {
            var dealt = Card.Split(hand.IsApart ? log.DealerCards : log.Cards).Skip(hand.Skip);
            // Poker opens the board by street: step 0 shows none, step 1 three cards, step 2 four
            // and step 3 five.
            if (isPoker) dealt = dealt.Take(log.SelectedStep == 0 ? 0 : log.SelectedStep + 2);
            if (log.Type == PokerMode.Holdem357) dealt = dealt.Take(hand.Count);
            var cards = LogFamily.FillUp(dealt, hand.Count);
            view.Show(cards, log.Type);
            view.MaxWidth = 450;
            var isNamed = hand.Name == "Dealer" && log.Type != PokerMode.BlackJack && !cards.Contains(Card.Hidden);
            title.IsVisible = !isPoker;
            title.Text = Localization.Text($"History/Name/{hand.Name}")
                + (isNamed ? $" · <color={Palette.Hex("InkGold")}>{LogFamily.HandName(log.HandId, log.Type)}</color>" : "");
        }
        House.IsVisible = !isPoker && family.HoleCards > 0;
        Hands.HorizontalAlignment = House.IsVisible ? HorizontalAlignment.Left : HorizontalAlignment.Center;
        // The house's profit is the seats' total negated: seats at +300 and -100 give -200.
        LogRow.ShowProfit(DealerProfit, -log.Sits.Sum(seat => seat.Profit(isTrio: true, 0)), "InkLoss");
    }
}
