using System.ComponentModel;
using System.Diagnostics;

namespace Vell.Client;

/// <summary>
/// Stands in for a phone's scheduled notifications. They are kept over restarts; one that falls due while the game runs goes
/// to the desktop where the player has allowed that, and else is a toast.
/// </summary>
public static class NotificationCenter
{
    const string StoreKey = "PendingNotifications", LastIdKey = "LastNotificationId";

    static Job? _next;

    public static List<LocalNotification> Pending => StoredList.Read<LocalNotification>(StoreKey);

    /// <summary>Gives the id by which it can be cancelled.</summary>
    public static int Schedule(LocalNotification notification)
    {
        notification.Id = LocalSettings.GetInt(LastIdKey) + 1;
        LocalSettings.Set(LastIdKey, notification.Id);
        Keep([.. Pending, notification]);
        return notification.Id;
    }

    public static void Cancel(int id) => Keep(Pending.FindAll(pending => pending.Id != id));

    /// <summary>What fell due while the game was closed is no news to one who has just come back.</summary>
    public static void Start() => Pass(deliver: _ => { });

    static void Pass(Action<LocalNotification> deliver)
    {
        var now = Use.GetTime;
        var pending = Pending;
        foreach (var due in pending.Where(notification => notification.FireTime <= now))
        {
            deliver(due);
            if (due.RepeatInterval > 0) due.FireTime += ((now - due.FireTime) / due.RepeatInterval + 1) * due.RepeatInterval;
        }
        Keep(pending.FindAll(notification => notification.FireTime > now));
    }

    static void Keep(List<LocalNotification> pending)
    {
        StoredList.Write(StoreKey, pending);
        _next?.Cancel();
        if (pending is []) return;
        var wait = pending.Min(notification => notification.FireTime) - Use.GetTime;
        _next = Clock.After(Math.Max(1, wait), () => Pass(Deliver), realTime: true);
    }

    static void Deliver(LocalNotification notification)
    {
        if (NotificationPermission.Answer == false) return;
        if (NotificationPermission.Answer == true && TryTellDesktop(notification)) return;
        Toast.Show("🔔", $"<b>{Markup.Literal(notification.Title)}</b>\n{Markup.Literal(notification.Text)}");
    }

    static bool TryTellDesktop(LocalNotification notification)
    {
        if (Clock.IsManual || Environment.GetEnvironmentVariable("DBUS_SESSION_BUS_ADDRESS") is null) return false;
        try
        {
            using var sender = Process.Start("notify-send", ["--app-name=Vell", "--", notification.Title, notification.Text]);
            return true;
        }
        catch (Win32Exception)
        {
            return false;
        }
    }
}
