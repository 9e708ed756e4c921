namespace Vell.Server;

/// <summary>The days of <see cref="GiftClock"/>. Like dates they are counted from 1970.</summary>
sealed class DaysLived
{
    /// <summary>The date on which the world was last played, and the day that it was.</summary>
    public int Date { get; set; }
    public int Day { get; set; }

    /// <summary>That date had not been before, and so began the day.</summary>
    public bool IsNewDate { get; set; }

    /// <summary>The dates that have been, with the day that each was at first; of very many only the latest.</summary>
    public Dictionary<int, int> ByDate { get; set; } = [];
}
