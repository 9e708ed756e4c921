namespace Vell.Rules;

public sealed class NotificationPreference
{
    [JsonPropertyName("ic")] public bool IsNeverShow { get; set; }
    [JsonPropertyName("ida")] public bool IsNotificationAuthorized { get; set; }
}
