namespace Vell.Rules;

public sealed class ChatBannedInfo
{
    [JsonPropertyName("i")] public string UserId { get; set; } = "";

    /// <summary>Seconds until the ban ends.</summary>
    [JsonPropertyName("s")] public long ExpireTime { get; set; }

    /// <summary>The price of lifting it at once.</summary>
    [JsonPropertyName("g")] public int Gold { get; set; }
}
