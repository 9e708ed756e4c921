namespace Vell.Rules;

/// <summary>Where a player is now.</summary>
public sealed class PlayerOnline
{
    [JsonPropertyName("o")] public bool IsOnline { get; set; }

    /// <summary>The address of the player's game server.</summary>
    [JsonPropertyName("s")] public string ServerId { get; set; } = "";

    [JsonPropertyName("l")] public long LastOnline { get; set; }
    [JsonPropertyName("a")] public ClientActiveScreen ActiveScreen { get; set; }
    [JsonPropertyName("r")] public RoomInfo? Room { get; set; }

    public OnlineStatus onlineStatus { get; set; }

    public enum OnlineStatus
    {
        Offline,
        InLobby,
        InAnotherRoom,
        InSameRoom,
    }

    /// <summary>How the player appears to someone at the table with this id, or at none.</summary>
    public OnlineStatus StatusFrom(int? roomId) =>
        !IsOnline ? OnlineStatus.Offline
        : Room is null ? OnlineStatus.InLobby
        : Room.RoomId == roomId ? OnlineStatus.InSameRoom
        : OnlineStatus.InAnotherRoom;
}
