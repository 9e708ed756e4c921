namespace Vell.Client;

/// <summary>What every <see cref="CircleNotification"/> of a kind shows: how many things wait, or a dot if any do.</summary>
sealed class Badge
{
    public Badge(CircleType type, Func<int> count) => (Type, Show) = (type, view => view.Set(count()));

    public Badge(CircleType type, Func<bool> waits) => (Type, Show) = (type, view => view.Set(waits()));

    public CircleType Type { get; }
    public Action<CircleNotification> Show { get; }
}
