namespace Vell.Server;

/// <summary>The rewarded videos that a player has watched.</summary>
sealed class VideoViewer
{
    /// <summary>The place of the last one in its series, from 1.</summary>
    public int Streak { get; set; }

    /// <summary>The <see cref="World.Today"/> of the last one, and how many that day has had.</summary>
    public int WatchedOn { get; set; }

    public int Watched { get; set; }

    public long LastAt { get; set; }
}
