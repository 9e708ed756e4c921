namespace Vell.Rules;

/// <summary>A request to move an account from the social network to a mail sign-in.</summary>
public sealed class FacebookMigrateInfo
{
    [JsonPropertyName("i")] public string? UserId { get; set; }
    [JsonPropertyName("m")] public string? Mail { get; set; }
    [JsonPropertyName("p")] public string? Password { get; set; }
    [JsonPropertyName("d")] public DeviceInfo? DeviceInfo { get; set; }
}
