/*
 * Shows a still slot machine with made-up winners and five reels of cards, and lays a lit copy of
 * one card from each reel over it, along the rows of Line.
 */
namespace Vell.Client.Studies;

public partial class SlotScreen : UserControl
{
    public SlotScreen()
    {
        InitializeComponent();
        Winners.ItemsSource = new Winner[]
        {
            new("Priya", "👸🏿", 48_200_000), new("Bartholomew van der Berg", "🕵🏻‍♂️", 12_650_000), new("ليلى الخطيب", "🧕🏽", 9_400_000),
            new("Otto", "👴🏻", 6_120_000),
        };
        // From top to bottom; the first and the last card of a reel only peep out.
        string[] reels = ["7d Kh 4c 10s 2h", "Js 6c Kd Ah 5s", "3h Qc 8s Kc 9d", "Qd 5h 9s 2c As", "6s 9h Jd 7c 4d"];
        Line.Rows = [0, 1, 2, 1, 0];
        for (var i = 0; i < reels.Length; i++)
        {
            var cards = reels[i].Split(' ');
            Reels.Children.Add(new ItemsControl { Classes = { "reel" }, ItemsSource = cards });
            // Rows counts from 0 below the card that peeps out on top, hence the + 1. Reel 2 with
            // row 2 takes cards[3], Kc, at left 394.8 and top 443.
            Hand.Children.Add(new PlayingCard
            {
                Of = cards[Line.Rows[i] + 1], Lit = true, [Canvas.LeftProperty] = i * 190.4 + 14, [Canvas.TopProperty] = 27 + Line.Rows[i] * 208,
            });
        }
    }
}
