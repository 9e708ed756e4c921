namespace Vell.Client;

/// <summary>Somebody who sits at a table of the list; a press opens the profile.</summary>
public sealed partial class RoomListItemPlayer : Panel
{
    string _userId = "";

    public RoomListItemPlayer()
    {
        InitializeComponent();
        Clicker.Click += (_, _) => Viewers.Profile.Show(_userId);
    }

    public void Set(RoomInfoSits seat)
    {
        (_userId, Face.Reference, Country.Of) = (seat.UserId, seat.Picture, seat.Flag);
        (PlayerName.Text, Chip.Text) = (Markup.Literal(seat.Name), seat.Chip.ToChipKMB());
    }
}
