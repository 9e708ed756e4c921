namespace Vell.Client;

/// <summary>A line of a pay table or a pot.</summary>
public sealed partial class PrizeRow : DockPanel
{
    public PrizeRow(string sprite, string name, string amount, int times = 1)
    {
        InitializeComponent();
        for (var i = 0; i < times; i++) Pictures.Add(new SpriteView { Sprite = sprite, Width = 56, Height = 56 });
        NameLabel.Text = name;
        AmountLabel.Text = amount;
    }
}
