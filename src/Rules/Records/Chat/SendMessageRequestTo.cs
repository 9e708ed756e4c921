namespace Vell.Rules;

/// <summary>A private message as it is delivered to both ends.</summary>
public sealed class SendMessageRequestTo
{
    [JsonPropertyName("u")] public string UserName { get; set; } = "";
    [JsonPropertyName("p")] public string Picture { get; set; } = "";
    [JsonPropertyName("f")] public string FromId { get; set; } = "";
    [JsonPropertyName("i")] public string ToId { get; set; } = "";

    /// <summary>The text; a voice line arrives as its length, ":" and the clip's key.</summary>
    [JsonPropertyName("d")] public string Data { get; set; } = "";

    [JsonPropertyName("c")] public string CopyMessage { get; set; } = "";
    [JsonPropertyName("t")] public MessageType Type { get; set; }

    public long createdDate { get; set; }
    public bool IsOnlyUniCode { get; set; }
    public string? audioLength { get; set; }
}
