/*
 * Shows a still table for nine in one of two states: during play, with bets and the turn marker,
 * or won, with lit cards and the winner's effects. SeatsOf gives the players for either state; the
 * constructor adapts them and puts a view for each seat and bet on the canvas.
 */
namespace Vell.Client.Studies;

public partial class TableScreen : UserControl
{
    public TableScreen() : this(false) { }

    public TableScreen(bool won)
    {
        InitializeComponent();
        var seats = SeatsOf(won);
        Bet[] bets = won ? [] :
        [
            new(40_000, "$40K", 664, 606), new(40_000, "$40K", 500, 580), new(120_000, "$120K", 356, 450), new(120_000, "$120K", 660, 286),
            new(120_000, "$120K", 1160, 286), new(120_000, "$120K", 1466, 450), new(120_000, "$120K", 1290, 580),
        ];
        // Only the winner keeps his label; the calls, raises and folds are blanked. Out stays set,
        // so the two who folded remain at half opacity.
        if (won) seats = [.. seats.Select(s => s.Doing == "Winner" ? s : s with { Doing = "" })];
        foreach (var seat in seats) Seats.Children.Add(new SeatView { DataContext = seat, [Canvas.LeftProperty] = seat.Left, [Canvas.TopProperty] = seat.Top });
        foreach (var bet in bets) Bets.Children.Add(new BetView { DataContext = bet, [Canvas.LeftProperty] = bet.X, [Canvas.TopProperty] = bet.Y });
        Turn.IsVisible = !won;
        Win.IsVisible = Shine.IsVisible = won;
        if (won) foreach (var card in new[] { Board1, Board3, Board4, Own1, Own2 }) card.Lit = true;
    }

    /// <summary>
    /// Only Isabella depends on won: 0.72 of Time during play, the word Winner and no Time after.
    /// The constructor and Seat.DoingColour both match that exact word.
    /// </summary>
    internal static Seat[] SeatsOf(bool won) =>
    [
        new("Isabella", "br", "👩🏽‍🚀", "$1,284,000", 824, 790, won ? "Winner" : "", won ? 0 : 0.72, Cards: false),
        new("Big Tom", "us", "🧔🏾", "$310,000", 420, 732, "Call"),
        new("Yuki", "jp", "👩🏻", "$76,900", 196, 496, "Raise"),
        new("Bartholomew van der Berg", "nl", "🕵🏻‍♂️", "$2,415,750", 372, 236, "Fold", Cards: false, Out: true),
        new("Priya", "in", "👸🏿", "$98,700", 712, 154, "Call"),
        new("Otto", "de", "👴🏻", "$612,350", 1208, 154, "Call"),
        new("ليلى الخطيب", "ae", "🧕🏽", "$845,200", 1548, 236, "Fold", Cards: false, Out: true),
        new("Dmitri", "gr", "🦊", "$45.1B", 1724, 496, "Call"),
        new("Lola", "es", "👩🏼‍🦰", "$230,800", 1500, 732, "Call"),
    ];
}
