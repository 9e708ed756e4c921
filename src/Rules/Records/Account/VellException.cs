/*
 * Gathers an error's text and stack trace with the user, device and scene around it. It is plain
 * data and does not derive from Exception, so it cannot be thrown. No JSON keys are given, so
 * renaming a property changes its serialized name.
 */
namespace Vell.Rules;

/// <summary>An error report to the log service.</summary>
public sealed class VellException
{
    public string? condition { get; set; }
    public string? customMessage { get; set; }
    public string? stackTrace { get; set; }
    public string? type { get; set; }
    public CurrentUserInfo? currentUserInfo { get; set; }
    public DeviceInfo? deviceInfo { get; set; }
    public string? activeScene { get; set; }
}
