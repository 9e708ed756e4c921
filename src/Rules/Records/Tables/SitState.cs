namespace Vell.Rules;

/// <summary>A player lost or regained the connection.</summary>
public sealed class SitState
{
    [JsonPropertyName("i")] public string UserId { get; set; } = "";

    /// <summary>-1 for a spectator.</summary>
    [JsonPropertyName("s")] public int SitNo { get; set; }

    [JsonPropertyName("d")] public bool IsDisconnect { get; set; }
}
