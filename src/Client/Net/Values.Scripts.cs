namespace Vell.Client;

public static partial class Values
{
    /// <summary>The live controllers. One whose screen is gone reads as none.</summary>
    public static class Scripts
    {
        public static Lobby? Lobby { get => Present(field); set; }
        public static Room? Room { get => Present(field); set; }
        public static RoomListItem? LobbyItem { get => Present(field); set; }
        public static Loader Loader { get => field = Present(field) ?? new(); set; }

        /// <summary>The player is signed in, and in the lobby or at a table.</summary>
        public static bool IsInGame => Lobby is not null || Room is not null;

        static T? Present<T>(T? controller) where T : Control => controller.IsGone ? null : controller;
    }
}
