namespace Vell.Server;

/// <summary>
/// The time by which gifts come due. It is the world's own until the computer's clock is set back. Then the latest day goes on until a date comes that
/// has not been before. So no date gives twice, going back gives nothing, and a clock that was wrong for an hour keeps nobody waiting for a year.
/// What was paid for or won lasts by the world's own time from its beginning, and rests while that still lies ahead.
/// A moment that one of the two clocks has noted means nothing to the other.
/// </summary>
sealed class GiftClock(World world)
{
    /// <summary>The first of January 2026: no date before it can be right.</summary>
    public const int FirstDate = 20_454;

    const int Day = 86_400, MostRemembered = 366;

    /// <summary>As <see cref="World.Today"/>.</summary>
    public int Today => world.Peek<DaysLived>() is { } lived && lived.Date == world.Today ? lived.Day : Turn(world.Today);

    /// <summary>False on a date that the clock was set back to, which gives nothing.</summary>
    public bool IsNewDate => Today > 0 && world.Peek<DaysLived>()!.IsNewDate;

    /// <summary>As <see cref="World.Now"/>.</summary>
    public long Now => world.Now + (long)Day * (Today - world.Today);

    public long SecondsUntil(long moment) => Math.Max(0, moment - Now);

    /// <summary>A moment as the player's own clock shows it, which knows nothing of days that the console let pass.</summary>
    public long ForClient(long moment) => moment - (Now - world.Now) - (world.Peek<SkippedTime>()?.Seconds ?? 0);

    int Turn(int date)
    {
        var lived = world.State<DaysLived>();
        var latest = lived.ByDate.Values.DefaultIfEmpty().Max();
        lived.ByDate.TryAdd(date, Begin(date, latest, lived));
        if (lived.ByDate.Count > MostRemembered) lived.ByDate.Remove(lived.ByDate.MinBy(each => each.Value).Key);
        (lived.Date, lived.Day) = (date, lived.ByDate.Values.Max());
        lived.IsNewDate = lived.Day > latest;
        return lived.Day;
    }

    /// <summary>
    /// Days without a visit pass too, but only beyond the furthest date: else going back and forth would be a long absence each time.
    /// How many have passed since a date that cannot be right, nobody knows.
    /// </summary>
    static int Begin(int date, int latest, DaysLived lived)
    {
        if (latest > 0 && date < Math.Max(lived.Date, FirstDate)) return latest;
        var furthest = lived.ByDate.OrderBy(each => each.Key).LastOrDefault();
        return latest > 0 && furthest.Key < FirstDate ? latest + 1 : Math.Max(latest + 1, furthest.Value + date - furthest.Key);
    }
}
