/*
 * Fills a still picture of a dealer's table with made-up seats, hands, bets and chip values.
 * InitializeComponent comes first because it creates the named panels that the loops fill. Each
 * record becomes the DataContext of its own view and also gives that view its place on the canvas.
 */
namespace Vell.Client.Studies;

public partial class DealerScreen : UserControl
{
    public DealerScreen()
    {
        InitializeComponent();
        Seat[] seats =
        [
            new("Maximiliana Featherstonehaugh", "gb", "👸🏿", "$2,415,750", 330, 700, "Stand", Cards: false),
            new("Isabella", "br", "👩🏽‍🚀", "$1,284,000", 748, 820, Time: 0.72, Cards: false),
            new("ليلى الخطيب", "ae", "🧕🏽", "$45.1B", 1590, 700, Cards: false),
        ];
        Hand[] hands =
        [
            new("6d ?", "6", 960, 300), new("10c 4h 5s", "19", 546, 378, 8), new("8s 8h", "16", 960, 512, Scale: 1.22),
            new("Ad Kc", "Blackjack", 1374, 372, -8),
        ];
        Bet[] bets = [new(125_000, "$125K", 496, 528), new(100_000, "$100K", 910, 676), new(250_000, "$250K", 1324, 528)];
        Chips.ItemsSource = new long[] { 1_000, 5_000, 25_000, 100_000 };
        // Hand.X is the middle of the cards, so 150 comes off to get the left edge: 960 puts the
        // view at 810.
        foreach (var hand in hands)
            Hands.Children.Add(new HandView { DataContext = hand, [Canvas.LeftProperty] = hand.X - 150, [Canvas.TopProperty] = hand.Y });
        foreach (var bet in bets) Bets.Children.Add(new BetView { DataContext = bet, [Canvas.LeftProperty] = bet.X, [Canvas.TopProperty] = bet.Y });
        foreach (var seat in seats) Seats.Children.Add(new SeatView { DataContext = seat, [Canvas.LeftProperty] = seat.Left, [Canvas.TopProperty] = seat.Top });
    }
}
