namespace Vell.Server;

/// <summary>The latest dates on which the world was played, and the day that each was for <see cref="GiftClock"/>. Both are counted from 1970.</summary>
sealed class DaysLived
{
    public Dictionary<int, int> ByDate { get; set; } = [];
}
