namespace Vell.Client.Studies;

public partial class LeadersScreen : UserControl
{
    public LeadersScreen()
    {
        InitializeComponent();
        Rows.ItemsSource = new Leader[]
        {
            new(4, "Otto", "de", "👴🏻", 82, "$64,310,000"),
            new(5, "Yuki", "jp", "👩🏻", 39, "$58,700,000"),
            new(6, "Bartholomew van der Berg", "nl", "🕵🏻‍♂️", 61, "$52,066,500"),
            new(7, "Big Tom", "us", "🧔🏾", 55, "$47,900,000"),
            new(8, "محمد عبد الرحمن", "eg", "👨🏽‍🍳", 70, "$41,250,000"),
            new(9, "Lola", "es", "👩🏼‍🦰", 28, "$39,800,000"),
            new(10, "Priya", "in", "👸🏿", 44, "$36,420,000"),
        };
        Own.Content = new Leader(18, "Isabella", "br", "👩🏽‍🚀", 47, "$18,640,250");
    }
}
