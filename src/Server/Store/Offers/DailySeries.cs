namespace Vell.Server;

/// <summary>A bought pack that pays a part on each of seven days, counted from the day of its purchase.</summary>
sealed class DailySeries
{
    public const int Days = 7;

    public long RunStart { get; set; }
    public int FirstDay { get; set; }

    /// <summary>The same by the gift clock, which stands still when a clock that was behind is right again.</summary>
    public int FirstGiftDay { get; set; }

    /// <summary>See <see cref="GiftClock.ThatHaveCome"/>.</summary>
    public List<long> Beginnings { get; set; } = [];

    public long Chips { get; set; }

    /// <summary>Days of the series, from 0.</summary>
    public List<int> Collected { get; set; } = [];

    public bool IsOver(int today) => Collected.Count == Days || today - FirstDay >= Days - (Collected.Contains(Days - 1) ? 1 : 0);

    public bool IsDue(int today) => today >= FirstDay && !IsOver(today) && !Collected.Contains(today - FirstDay);

    /// <summary>Counts from the one of these days that leaves the most to collect.</summary>
    public void CountFrom(IEnumerable<int> firstDays, int today) => FirstDay = firstDays.Order()
        .MaxBy(first => Enumerable.Range(0, Days).Count(day => day >= today - first && !Collected.Contains(day)));

    /// <summary>Up to today.</summary>
    public List<DayOfferState> States(int today) => [.. Enumerable.Range(0, Math.Clamp(today - FirstDay + 1, 1, Days)).Select(day =>
        Collected.Contains(day) ? DayOfferState.Collected
        : day == today - FirstDay ? DayOfferState.Collectable
        : DayOfferState.UnCollected)];
}
