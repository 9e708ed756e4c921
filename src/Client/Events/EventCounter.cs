namespace Vell.Client;

/// <summary>Counts at the table the points of the running event.</summary>
public sealed class EventCounter
{
    public void UpdatePoint(EventPointEarned earned) { }
}
