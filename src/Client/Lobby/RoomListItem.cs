namespace Vell.Client;

/// <summary>One row of the table list.</summary>
public sealed class RoomListItem : View
{
    public void SetPlayers(List<RoomInfoSits> players) { }
}
