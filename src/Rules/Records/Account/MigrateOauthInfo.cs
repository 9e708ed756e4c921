namespace Vell.Rules;

/// <summary>A request to link another sign-in to the current account.</summary>
public sealed class MigrateOauthInfo
{
    [JsonPropertyName("s")] public SN Sn { get; set; }
    [JsonPropertyName("k")] public string? Key { get; set; }
    [JsonPropertyName("m")] public string? Mail { get; set; }
    [JsonPropertyName("p")] public string? Password { get; set; }
    [JsonPropertyName("v")] public string? Version { get; set; }
    [JsonPropertyName("d")] public DeviceInfo? DeviceInfo { get; set; }
}
