namespace Vell.Client;

/// <summary>Tells the player that the game of this table has closed, though those who are here may play on.</summary>
public sealed class RoomPlayerMigrator(Room room)
{
    bool _hasTold;

    /// <param name="forceDisable">Takes the notice away, for the player is at another table.</param>
    public void GameModClosed(bool forceDisable)
    {
        if (forceDisable)
        {
            if (_hasTold) Viewers.GenericText.Hide();
            _hasTold = false;
        }
        else if (room.Info is { } table)
        {
            Localization.SetToken("ClosedModeName", Localization.Text(ModeLook.NameKey(table.Mode)));
            Viewers.GenericText.Show(Localization.Text("Room/ModeClosed"));
            _hasTold = true;
        }
    }
}
