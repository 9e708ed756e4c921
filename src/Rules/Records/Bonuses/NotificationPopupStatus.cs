namespace Vell.Rules;

/// <summary>When the lobby asks to send notifications: never, always, or while it may not.</summary>
public enum NotificationPopupStatus : short
{
    None,
    Show,
    Allow,
}
