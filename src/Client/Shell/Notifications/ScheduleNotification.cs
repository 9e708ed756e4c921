/*
 * Add words a notification at random for its type and hands it to NotificationCenter, keeping the
 * id in the settings so that the next of that type replaces it.
 */
namespace Vell.Client;

/// <summary>Notifications that call the player back for a bonus; one of each kind at a time.</summary>
public static class ScheduleNotification
{
    const int Shortest = 2, Variants = 2, RepeatLead = 600;

    public static void Add(long seconds, NotificationType type, bool repeat)
    {
        if (seconds < Shortest) return;
        (string, object?) name = ("userName", Values.MyInfo.Username is { Length: > 0 } known ? known : "Guest");
        var title = Localization.Text($"Notification/Title/{type}/{Variant()}", name);
        var text = Localization.Text($"Notification/Message/{type}/{Variant()}", name);
        // Leaving here, before the cancel, keeps the earlier notification of this type pending.
        if (title == "" || text == "") return;

        var idKey = $"android_identifier_{type}";
        NotificationCenter.Cancel(LocalSettings.GetInt(idKey));
        // A repeat of 3600 seconds first fires after 4200, then every 3600.
        LocalSettings.Set(idKey, NotificationCenter.Schedule(new()
        {
            Title = title,
            Text = text,
            FireTime = Use.GetTime + seconds + (repeat ? RepeatLead : 0),
            RepeatInterval = repeat ? seconds : 0,
        }));
    }

    static int Variant() => Random.Shared.Next(Variants) + 1;
}
