namespace Vell.Rules;

/// <summary>A line of a private conversation.</summary>
public sealed class Message
{
    [JsonPropertyName("u")] public string UserId { get; set; } = "";
    [JsonPropertyName("t")] public MessageType Type { get; set; }

    /// <summary>The text; for a voice line its length, ":" and the clip's key.</summary>
    [JsonPropertyName("d")] public string Data { get; set; } = "";

    [JsonPropertyName("cm")] public string CopyMessage { get; set; } = "";
    [JsonPropertyName("c")] public long CreatedDate { get; set; }

    public bool HasPendingVisualSizeChange { get; set; } = true;
    public bool AnimationFinished { get; set; }

    /// <summary>A date or a notice put in by the client, shown without a bubble.</summary>
    public bool isBanner { get; set; }

    public string? audioLength { get; set; }

    /// <summary>The text is nothing but emoji.</summary>
    public bool IsOnlyUniCode { get; set; }
}
