namespace Vell.Client;

/// <summary>Notifications of the system that call the player back for a bonus.</summary>
public static class ScheduleNotification
{
    public static void Add(long seconds, NotificationType type, bool repeat) { }
}
