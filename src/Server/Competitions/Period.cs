using System.Globalization;

namespace Vell.Server;

/// <summary>A stretch of the calendar in which a competition runs, in Unix seconds. A season is a month, a play-off a week from Monday.</summary>
sealed record Period(string Id, long Start, long End)
{
    /// <summary>How many of each kind are remembered, the running one included.</summary>
    public const int Kept = 12;

    public DateTime FirstDay => DateTimeOffset.FromUnixTimeSeconds(Start).UtcDateTime;

    public static Period Season(long moment)
    {
        var day = DateTimeOffset.FromUnixTimeSeconds(moment);
        var first = new DateTimeOffset(day.Year, day.Month, 1, 0, 0, 0, TimeSpan.Zero);
        return new(first.ToString("yyyy-MM", CultureInfo.InvariantCulture), first.ToUnixTimeSeconds(), first.AddMonths(1).ToUnixTimeSeconds());
    }

    public static Period PlayOff(long moment)
    {
        var day = DateTimeOffset.FromUnixTimeSeconds(moment).UtcDateTime;
        var (year, week) = (ISOWeek.GetYear(day), ISOWeek.GetWeekOfYear(day));
        var monday = new DateTimeOffset(ISOWeek.ToDateTime(year, week, DayOfWeek.Monday), TimeSpan.Zero);
        return new($"{year}-W{week:00}", monday.ToUnixTimeSeconds(), monday.AddDays(7).ToUnixTimeSeconds());
    }

    /// <summary>The running period of a kind and those before it, the latest first.</summary>
    public static List<Period> Recent(Func<long, Period> kind, long now)
    {
        List<Period> periods = [kind(now)];
        while (periods.Count < Kept) periods.Add(kind(periods[^1].Start - 1));
        return periods;
    }
}
