namespace Vell.Client;

/// <summary>A table with the dealer behind it, his tray and the plaque with the amounts that can be bet.</summary>
public partial class DealerSide : Canvas
{
    public DealerSide(PokerFelt felt)
    {
        InitializeComponent();
        FeltPlace.Add(felt);
        girl.PropertyChanged += (_, _) => defaultDealer.IsVisible = girl.Source is null;
    }

    public void Show(RoomInfo info)
    {
        Figure.IsVisible = ModeFacts.Of(info.Mode).HasCroupier;
        if (girl.Source is null) Use.Download(girl, DealerTip.GetDealer(info.Mode));
        TableName.Text = $"{ModeLook.Name(info.Mode)} · {TableNames.Of(info.Name, info.Mode)}";
        Limits.Text = $"{info.SmallBlind.ToShortDollars()} – {info.BigBlind.ToShortDollars()}";
    }
}
