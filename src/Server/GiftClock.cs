namespace Vell.Server;

/// <summary>
/// The time by which gifts come due. It is the world's own until the computer's clock is set back. Then a date that has been before stays the day
/// that it was, with its gifts taken, and a new one follows the latest day there has been. So no date gives twice, and a clock that was wrong for
/// an hour keeps nobody waiting for a year.
/// </summary>
sealed class GiftClock(World world)
{
    const int Day = 86_400, MostRemembered = 366;

    /// <summary>As <see cref="World.Today"/>.</summary>
    public int Today => world.Peek<DaysLived>()?.ByDate.TryGetValue(world.Today, out var day) == true ? day : Begin(world.Today);

    /// <summary>As <see cref="World.Now"/>.</summary>
    public long Now => world.Now + (long)Day * (Today - world.Today);

    public long SecondsUntil(long moment) => Math.Max(0, moment - Now);

    /// <summary>Days without a visit pass too, but only beyond the furthest date: else going back and forth would be a long absence each time.</summary>
    int Begin(int date)
    {
        var days = world.State<DaysLived>().ByDate;
        var furthest = days.OrderBy(each => each.Key).LastOrDefault();
        var day = days[date] = Math.Max(days.Values.DefaultIfEmpty().Max() + 1, furthest.Value + date - furthest.Key);
        if (days.Count > MostRemembered) days.Remove(days.MinBy(each => each.Value).Key);
        return day;
    }
}
