namespace Vell.Rules;

/// <summary>A private message as the player sends it.</summary>
public sealed class SendMessageRequestFrom
{
    [JsonPropertyName("i")] public string ToId { get; set; } = "";
    [JsonPropertyName("d")] public string Data { get; set; } = "";
    [JsonPropertyName("t")] public MessageType Type { get; set; }
}
