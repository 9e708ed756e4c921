namespace Vell.Client;

/// <summary>A table with the dealer behind it, his tray and the plaque with the amounts that can be bet.</summary>
public partial class DealerSide : Canvas
{
    public DealerSide(Cloth cloth)
    {
        InitializeComponent();
        FeltPlace.Add(new DealerFelt { Cloth = cloth });
    }

    public void Show(RoomInfo info)
    {
        TableName.Text = Markup.Literal(info.Name);
        Limits.Text = $"{info.SmallBlind.ToShortDollars()} – {info.BigBlind.ToShortDollars()}";
    }
}
