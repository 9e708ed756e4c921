using System.Globalization;
using System.Runtime.InteropServices;

namespace Vell.Client;

// What the servers are told about this computer.
public static partial class Master
{
    const int FramesASecond = 60;
    const string DeviceIdKey = "deviceId";

    /// <summary>Empty until a push service delivers one.</summary>
    public static string notificationToken { get; set; } = "";

    /// <summary>What a desktop cannot tell stays empty.</summary>
    public static DeviceInfo GetDeviceInfo()
    {
        var device = new DeviceInfo
        {
            Os = GetOS(),
            OperatingSystem = RuntimeInformation.OSDescription,
            OperatingSystemFamily = OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "MacOSX" : "Linux",
            ProcessorType = RuntimeInformation.ProcessArchitecture.ToString(),
            ProcessorCount = Environment.ProcessorCount,
            DeviceUniqueIdentifier = GetUniqueId(),
            DeviceName = Environment.MachineName,
            DeviceModel = "Desktop",
            NotificationToken = notificationToken,
            IsNotificationAuthorized = PushNotifications.HasUserGrantedPermission(),
            SystemMemorySize = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20),
            GameVersion = Settings.Version,
            Genuine = true,
            SandboxType = "NotSandboxed",
            InstallMode = "Unknown",
            RefreshRate = FramesASecond,
        };
        device.Sig = Use.Sha256(device.OperatingSystem + device.DeviceName + device.DeviceModel + device.ProcessorType);
        return device;
    }

    /// <summary>Made once and kept. It is a guest's credential, so the logs are told to hide it.</summary>
    public static string GetUniqueId()
    {
        if (!LocalSettings.Has(DeviceIdKey)) LocalSettings.Set(DeviceIdKey, Use.NewGuid);
        var id = LocalSettings.GetString(DeviceIdKey);
        Secrets.Add(id);
        return id;
    }

    /// <summary>A guest's account hangs on the device's id, so the credentials keep a copy, from which lost or damaged settings get it back.</summary>
    public static void SafeguardDeviceId()
    {
        if ((LocalSettings.WasDamaged || !LocalSettings.Has(DeviceIdKey)) && CredentialStore.Get(DeviceIdKey) is { } copy)
            LocalSettings.Set(DeviceIdKey, copy);
        if (LocalSettings.WasDamaged) Toast.Tell("⚙️", "Books/SettingsDamaged");
        CredentialStore.Set(DeviceIdKey, GetUniqueId());
    }

    public static string GetCultureCode(string otherwise) => CultureInfo.CurrentUICulture.Name is { Length: > 0 } name ? name : otherwise;
}
