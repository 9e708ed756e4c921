namespace Vell.Rules;

/// <summary>A player left the table altogether.</summary>
public sealed class UserLostInfo
{
    [JsonPropertyName("i")] public string UserId { get; set; } = "";
    [JsonPropertyName("c")] public int PlayerCount { get; set; }
}
