namespace Vell.Server;

/// <summary>
/// The time by which gifts come due. It is the world's own until the computer's clock is set back. Then the latest day goes on until a date comes that
/// has not been before. So no date gives twice, going back gives nothing, and a clock that was wrong for an hour keeps nobody waiting for a year.
/// What was paid for or won lasts by the world's own time instead. A moment that one of the two has noted means nothing to the other.
/// </summary>
sealed class GiftClock(World world)
{
    const int Day = 86_400, MostRemembered = 366;

    /// <summary>The first of January 2026: no date before it can be right.</summary>
    const int FirstDate = 20_454;

    /// <summary>As <see cref="World.Today"/>.</summary>
    public int Today => world.Peek<DaysLived>() is { } lived && lived.Date == world.Today ? lived.Day : Turn(world.Today);

    /// <summary>False on a date that the clock was set back to, which gives nothing.</summary>
    public bool IsNewDate => Today > 0 && world.Peek<DaysLived>()!.IsNewDate;

    /// <summary>As <see cref="World.Now"/>.</summary>
    public long Now => world.Now + (long)Day * (Today - world.Today);

    public long SecondsUntil(long moment) => Math.Max(0, moment - Now);

    /// <summary>A moment as the player's own clock shows it, which knows nothing of days that the console let pass.</summary>
    public long ForClient(long moment) => moment - (Now - world.Now) - (world.Peek<SkippedTime>()?.Seconds ?? 0);

    /// <summary>
    /// Whether something was had on this day of <see cref="World.Today"/> while the clock was ahead, so that it has to begin now.
    /// A clock that is off by hours, or has lost its date, is no sign of that.
    /// </summary>
    public bool WasAhead(long day) => day > world.Today + 1 && world.Today >= FirstDate;

    /// <summary>
    /// From when something may count that lasts by <see cref="World.Now"/>: those of its beginnings that have come. If none has, the clock was ahead at the
    /// first or is behind now. Nobody can tell which, so it begins once more, and the first counts again when its time comes.
    /// </summary>
    public IEnumerable<long> ThatHaveCome(List<long> beginnings)
    {
        if (beginnings.TrueForAll(IsAhead)) beginnings.Add(world.Now);
        return beginnings.Where(moment => !IsAhead(moment));

        bool IsAhead(long moment) => WasAhead(moment / Day);
    }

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

    /// <summary>Days without a visit pass too, but only beyond the furthest date: else going back and forth would be a long absence each time.</summary>
    static int Begin(int date, int latest, DaysLived lived)
    {
        if (latest > 0 && date < Math.Max(lived.Date, FirstDate)) return latest;
        var furthest = lived.ByDate.OrderBy(each => each.Key).LastOrDefault();
        return Math.Max(latest + 1, furthest.Value + date - furthest.Key);
    }
}
