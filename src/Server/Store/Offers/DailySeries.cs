namespace Vell.Server;

/// <summary>A bought pack that pays a part on each of seven days, counted from the day of its purchase.</summary>
sealed class DailySeries
{
    public const int Days = 7;

    public long RunStart { get; set; }
    public int FirstDay { get; set; }
    public long Chips { get; set; }

    /// <summary>Days of the series, from 0.</summary>
    public List<int> Collected { get; set; } = [];

    public bool IsOver(int today) => Collected.Count == Days || today - FirstDay >= Days - (Collected.Contains(Days - 1) ? 1 : 0);

    public bool IsDue(int today) => today >= FirstDay && !IsOver(today) && !Collected.Contains(today - FirstDay);

    /// <summary>Up to today.</summary>
    public List<DayOfferState> States(int today) => [.. Enumerable.Range(0, Math.Clamp(today - FirstDay + 1, 1, Days)).Select(day =>
        Collected.Contains(day) ? DayOfferState.Collected
        : day == today - FirstDay ? DayOfferState.Collectable
        : day > today - FirstDay ? DayOfferState.UnCollectable
        : DayOfferState.UnCollected)];
}
