namespace Vell.Client;

/// <summary>What depends on the table that is open.</summary>
public static class TableRecords
{
    static int? OpenRoomId => Values.Scripts.Room?.Info?.RoomId;

    extension(PlayerOnline player)
    {
        public void CalcOnlineStatus() => player.onlineStatus = player.StatusFrom(OpenRoomId);
    }

    extension(ReferencesDto referral)
    {
        public void CalcOnlineStatus() => referral.onlineStatus = referral.PlayerOnline.StatusFrom(OpenRoomId);
    }

    extension(Use)
    {
        public static bool IsVellRules(Room room) => room.Info?.Mode.IsVellRules() == true;
    }
}
