/*
 * Fills a still leader board with made-up rows for places 4 to 10 and, apart from them, the
 * player's own row at place 18. Both go in after InitializeComponent, which creates the controls
 * they are given to.
 */
namespace Vell.Client.Studies;

public partial class LeadersScreen : UserControl
{
    public LeadersScreen()
    {
        InitializeComponent();
        Rows.ItemsSource = new Leader[]
        {
            new(4, "Otto", "de", "👴🏻", 82, 64_310_000),
            new(5, "Yuki", "jp", "👩🏻", 39, 58_700_000),
            new(6, "Bartholomew van der Berg", "nl", "🕵🏻‍♂️", 61, 52_066_500),
            new(7, "Big Tom", "us", "🧔🏾", 55, 47_900_000),
            new(8, "محمد عبد الرحمن", "eg", "👨🏽‍🍳", 70, 41_250_000),
            new(9, "Lola", "es", "👩🏼‍🦰", 28, 39_800_000),
            new(10, "Priya", "in", "👸🏿", 44, 36_420_000),
        };
        Own.Content = new Leader(18, "Isabella", "br", "👩🏽‍🚀", 47, 18_640_250);
    }
}
