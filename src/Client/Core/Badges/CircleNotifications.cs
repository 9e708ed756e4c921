namespace Vell.Client;

/// <summary>
/// All badges on screen. Whoever changes what a kind depends on calls <see cref="Check"/>;
/// what it shows is told by its <see cref="Feature"/>.
/// </summary>
public static class CircleNotifications
{
    static readonly Dictionary<CircleType, Badge> Kinds = Features.All.SelectMany(feature => feature.Badges).ToDictionary(badge => badge.Type);
    static readonly List<CircleNotification> Notifications = [];

    public static void Add(CircleNotification badge)
    {
        Remove(badge);
        Notifications.Add(badge);
        Check(badge.Type);
    }

    public static void Remove(CircleNotification badge) => Notifications.Remove(badge);

    internal static void Reset() => Notifications.Clear();

    public static void CheckAll()
    {
        foreach (var type in Kinds.Keys) Check(type);
    }

    public static void Check(CircleType type)
    {
        if (!Kinds.TryGetValue(type, out var kind)) return;
        try
        {
            foreach (var badge in Notifications.FindAll(badge => badge.Type == type)) kind.Show(badge);
        }
        catch (Exception fault)
        {
            Logger.Log("CircleNotifications.Check", fault.StackTrace, $"type:{type} {fault.Message}");
        }
    }
}
