namespace Vell.Client;

/// <summary>What depends on the table that is open.</summary>
public static class TableRecords
{
    extension(PlayerOnline player)
    {
        /// <summary>Where the player is, as seen from one's own table or from the lobby.</summary>
        public PlayerOnline.OnlineStatus StatusFromHere => player.StatusFrom(Values.Scripts.Room?.Info?.RoomId);
    }

    extension(Use)
    {
        public static bool IsVellRules(Room room) => room.Info?.Mode.IsVellRules() == true;
    }
}
