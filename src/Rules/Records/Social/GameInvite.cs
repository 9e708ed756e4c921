namespace Vell.Rules;

/// <summary>An invitation to a friend's table.</summary>
public sealed class GameInvite
{
    [JsonPropertyName("f")] public string FromUserId { get; set; } = "";
    [JsonPropertyName("t")] public string ToUserId { get; set; } = "";
    [JsonPropertyName("n")] public string Username { get; set; } = "";
    [JsonPropertyName("p")] public string Picture { get; set; } = "";
    [JsonPropertyName("s")] public string Server { get; set; } = "";
    [JsonPropertyName("r")] public RoomInfo Room { get; set; } = new();
    [JsonPropertyName("pw")] public string? Password { get; set; }

    /// <summary>No invitation was sent: the client only tells that a friend sat down.</summary>
    public bool IsState { get; set; }
}
