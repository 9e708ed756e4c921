namespace Vell.Client;

/// <summary>A notification that waits for its time.</summary>
public sealed class LocalNotification
{
    public int Id { get; set; }
    public string Title { get; set; } = "";
    public string Text { get; set; } = "";

    /// <summary>Unix seconds.</summary>
    public long FireTime { get; set; }

    /// <summary>Seconds; 0 for one that comes once.</summary>
    public long RepeatInterval { get; set; }
}
