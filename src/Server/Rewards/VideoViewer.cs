namespace Vell.Server;

/// <summary>The day's rewarded videos.</summary>
sealed class VideoViewer
{
    /// <summary>The <see cref="GiftClock.Today"/> for which <see cref="Watched"/> counts.</summary>
    public int WatchedOn { get; set; }

    public int Watched { get; set; }
}
