namespace Vell.Rules;

/// <summary>A word from the operators.</summary>
public sealed class UserMessage
{
    [JsonPropertyName("m")] public string Message { get; set; } = "";

    /// <summary>A translation key that, when given, stands in for the message.</summary>
    [JsonPropertyName("mc")] public string? MessageCode { get; set; }
}
