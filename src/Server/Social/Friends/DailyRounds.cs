namespace Vell.Server;

/// <summary>The comings and goings of the townsfolk, by the clock: each is away, in the lobby or at a table for a spell, and then draws anew.</summary>
sealed class DailyRounds(World world)
{
    const int SpellSeconds = 1800, AwakeSeconds = 600, RememberedSeconds = 86_400, OnlinePercent = 50, PlayingPercent = 28;

    readonly Dictionary<Account, GameTable?> _haunts = [];

    public void Wake(Account bot)
    {
        var awake = world.State<Wakeful>().Until;
        foreach (var (id, until) in awake)
        {
            if (until < world.Now - RememberedSeconds) awake.Remove(id);
        }
        awake[bot.Id] = world.Now + AwakeSeconds;
    }

    /// <summary>No last time online for one who is. The table is one at which it really sits, and first of all one where people see it, or its own.</summary>
    public (long? LastOnline, GameTable? Table) Find(Account bot)
    {
        var hosted = world.Tables.All.Where(table => table.Ownership?.Owner == bot);
        if (world.Tables.Visited.Concat(hosted).FirstOrDefault(table => table.SeatOf(bot) is not null) is { } known) return (null, known);
        var shift = Draw(bot, -1) % SpellSeconds;
        var spell = (world.Now + shift) / SpellSeconds;
        var mood = Draw(bot, spell) % 100;
        if (mood < PlayingPercent) return (null, HauntOf(bot));
        var awakeUntil = world.Peek<Wakeful>()?.Until.GetValueOrDefault(bot.Id) ?? 0;
        if (mood < OnlinePercent || awakeUntil > world.Now) return (null, null);
        while (Draw(bot, spell - 1) % 100 >= OnlinePercent) spell--;
        return (Math.Max(spell * SpellSeconds - shift, awakeUntil), null);
    }

    /// <summary>The same for the same two in every run.</summary>
    static long Draw(Account bot, long spell) => Convert.ToInt64(Use.ToMd5($"{bot.Id} {spell}")[..8], 16);

    GameTable? HauntOf(Account bot) => _haunts.GetValueOrDefault(bot) is { } known && known.SeatOf(bot) is not null
        ? known
        : _haunts[bot] = world.Tables.All.Where(table => !table.IsExtra && table.SeatOf(bot) is not null).MinBy(table => table.Info.MinBuy);

    /// <summary>Those who were lately seen with people, and until when they stay. A restart sends nobody home.</summary>
    sealed class Wakeful
    {
        public Dictionary<string, long> Until { get; set; } = [];
    }
}
