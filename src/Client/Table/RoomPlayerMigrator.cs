namespace Vell.Client;

/// <summary>Moves the player on when the game mode of the table closes.</summary>
public sealed class RoomPlayerMigrator
{
    public void GameModClosed(bool force) { }
}
