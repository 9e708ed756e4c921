/*
 * Describes the device and the installation for the messages that embed it: OauthInfo,
 * FacebookMigrateInfo, MigrateOauthInfo and VellException. Each property names its JSON key
 * explicitly, so the keys and not the C# names are the contract. A text that was not supplied
 * stays null, apart from the notification token, while a number or flag falls back to 0 or false.
 */
namespace Vell.Rules;

public sealed class DeviceInfo
{
    [JsonPropertyName("os")] public string? Os { get; set; }
    [JsonPropertyName("operatingSystem")] public string? OperatingSystem { get; set; }
    [JsonPropertyName("operatingSystemFamily")] public string? OperatingSystemFamily { get; set; }
    [JsonPropertyName("processorType")] public string? ProcessorType { get; set; }
    [JsonPropertyName("deviceUniqueIdentifier")] public string? DeviceUniqueIdentifier { get; set; }
    [JsonPropertyName("deviceName")] public string? DeviceName { get; set; }
    [JsonPropertyName("deviceModel")] public string? DeviceModel { get; set; }
    /// <summary>
    /// Starts empty where the other texts start null, so a device without a token still sends a
    /// string.
    /// </summary>
    [JsonPropertyName("notificationToken")] public string NotificationToken { get; set; } = "";
    /// <summary>
    /// A 0 here, as in the other numbers, can also mean that no value was given.
    /// </summary>
    [JsonPropertyName("processorFrequency")] public int ProcessorFrequency { get; set; }
    [JsonPropertyName("processorCount")] public int ProcessorCount { get; set; }
    [JsonPropertyName("systemMemorySize")] public int SystemMemorySize { get; set; }
    [JsonPropertyName("graphicsMemorySize")] public int GraphicsMemorySize { get; set; }
    [JsonPropertyName("gameVersion")] public string? GameVersion { get; set; }
    [JsonPropertyName("ipAdress")] public string? IpAdress { get; set; }
    [JsonPropertyName("genuine")] public bool Genuine { get; set; }
    [JsonPropertyName("sandboxType")] public string? SandboxType { get; set; }
    [JsonPropertyName("installMode")] public string? InstallMode { get; set; }
    [JsonPropertyName("installerName")] public string? InstallerName { get; set; }
    [JsonPropertyName("refreshRate")] public int RefreshRate { get; set; }
    [JsonPropertyName("sig")] public string? Sig { get; set; }
    /// <summary>
    /// The key is shorter than the property name, so search for both when tracing this value.
    /// </summary>
    [JsonPropertyName("aid")] public string? AdId { get; set; }
    /// <summary>
    /// The key is spelled differently from the property; changing either side's key alone would
    /// leave this false on reading.
    /// </summary>
    [JsonPropertyName("isNotificationAuthroized")] public bool IsNotificationAuthorized { get; set; }
}
