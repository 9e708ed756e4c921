namespace Vell.Server;

/// <summary>What the townsfolk win while nobody watches. It is a function of who they are and of the time, so nothing of it is stored.</summary>
static class Rivals
{
    /// <summary>Their standings move in steps of this many seconds.</summary>
    public const int Beat = 600;

    const int Day = 86_400, Week = 7 * Day, FirstMonday = 4 * Day;
    const long RingsBegan = 1_735_689_600;

    /// <summary>The league chips of a townsman in a period, so far.</summary>
    public static long Won(Account bot, Period period, long now)
    {
        var (from, to) = (period.Start - FirstMonday, Math.Min(period.End, now - now % Beat) - FirstMonday);
        var chips = 0L;
        for (var week = from / Week; week * Week < to; week++) chips += WonInWeek(bot, week, to) - WonInWeek(bot, week, from);
        return chips;
    }

    /// <summary>A townsman plays for the rings near his own stakes, or for none.</summary>
    public static List<RingPoint> Rings(Account bot, long now, Func<int, long> buyIn) =>
    [
        .. from ring in Enumerable.Range(0, Races.Rings)
           where Math.Abs(ring - bot.Info.League.Id / 6) <= 1 && Luck(bot, "plays", ring) < 0.45
           let pace = 0.1 + 25 * Math.Pow(Luck(bot, "pace", ring), 4)
           let points = 20 * (1 + (long)(pace * Math.Max(0, now - RingsBegan) / Day / 20))
           select Ring(ring, points, buyIn(ring)),
    ];

    /// <summary>From 0 to 1, always the same for one townsman and one matter.</summary>
    public static double Luck(Account bot, string matter, long number = 0)
    {
        var hash = (ulong)number;
        foreach (var letter in bot.Id) hash = Stir(hash + letter);
        foreach (var letter in matter) hash = Stir(hash + letter);
        return (hash >> 11) / (double)(1UL << 53);
    }

    /// <summary>About a hundred and ten play in any week, from all leagues: so a newcomer's first good day is enough for the board.</summary>
    static long WonInWeek(Account bot, long week, long until)
    {
        var isRegular = Luck(bot, "regular") < 0.25;
        if (Luck(bot, "plays", week) > (isRegular ? 0.9 : 0.07)) return 0;

        var usual = 50e6 * Math.Pow(1.4, bot.Info.League.Id);
        var share = Math.Clamp((until - week * Week) / (double)Week, 0, 1);
        var chips = usual * (0.15 + 2 * Math.Pow(Luck(bot, "form", week), 2)) * Math.Pow(share, 0.6 + Luck(bot, "start", week));
        return (long)chips / 1000 * 1000;
    }

    static RingPoint Ring(int group, long points, long buyIn)
    {
        var ring = new RingPoint { GroupId = (RingPointType)group, TotalWinPoint = points, TotalWinChip = points / 30 * buyIn };
        ring.Ring = (int)(points / ring.TargetPoint);
        ring.CurrentPoint = points % ring.TargetPoint;
        return ring;
    }

    static ulong Stir(ulong value)
    {
        value = (value ^ value >> 30) * 0xBF58476D1CE4E5B9;
        value = (value ^ value >> 27) * 0x94D049BB133111EB;
        return value ^ value >> 31;
    }
}
