/*
 * Counts each account's decided coin flips per day, week and all time, and builds the ranked
 * boards. Count writes the tallies into the account's FlipPlayer state, and TallyOf reads them
 * back, taking one whose Period is not the current one as empty, so nothing has to be reset when a
 * period ends. Of joins the people's tallies with those that Invent computes for bots, which are
 * not stored.
 */
namespace Vell.Server;

/// <summary>The coin flip's boards of the day, the week and all time. The townsfolk's figures follow from the clock.</summary>
static class FlipLeaders
{
    const int Rows = 30, Regulars = 60, Day = 86_400, Refresh = 300;

    static readonly CoinFlipGetType[] Boards =
    [
        CoinFlipGetType.LeadersDaily, CoinFlipGetType.LeadersWeekly, CoinFlipGetType.LeadersAllTime,
    ];

    public static void Count(Account account, long now, long won)
    {
        foreach (var board in Boards)
        {
            // After a change of period this is a row of zeros with the new Period, so the write
            // below replaces the old figures.
            var tally = TallyOf(account, board, now);
            account.State<FlipPlayer>().Tallies[board] = new(
                tally.Period, tally.Plays + 1, tally.Wins + Math.Sign(won), tally.Chips + won);
        }
    }

    public static CoinFlipLeaderResponse Of(World world, CoinFlipGetType board)
    {
        if (!Boards.Contains(board)) return new();
        var people = world.Accounts.All.Where(account => !account.IsBot)
            .Select(account => (account, tally: TallyOf(account, board, world.Now)));
        // The index names the bot again inside Invent and seeds its figures, so they stay with a
        // bot as long as the order of the list does.
        var town = world.Accounts.Bots.Take(Regulars).Select((bot, number) => (account: bot, tally: Invent(world, number, board)));
        var leaders = people.Concat(town).Where(row => row.tally.Plays > 0).OrderByDescending(row => row.tally.Chips).Take(Rows);
        return new()
        {
            TimeLeft = Refresh - (int)(world.Now % Refresh),
            Data = [.. leaders.Select(row => new CoinFlipLeader
            {
                UserId = row.account.Id, Username = row.account.Info.Username, Picture = row.account.Info.PictureUrl,
                Flag = row.account.Info.Flag,
                Level = row.account.Info.LevelInfo.Level, TotalPlay = row.tally.Plays, TotalWin = row.tally.Wins,
                TotalWinChipAmount = row.tally.Chips,
            })],
        };
    }

    /// <summary>All time is a period that began with the year 2025.</summary>
    static long Begin(CoinFlipGetType board, long now) => board switch
    {
        CoinFlipGetType.LeadersDaily => now - now % Day,
        CoinFlipGetType.LeadersWeekly => now - (now + 3 * Day) % (7 * Day),
        _ => 1_735_689_600,
    };

    static FlipTally TallyOf(Account account, CoinFlipGetType board, long now) =>
        account.Peek<FlipPlayer>()?.Tallies.GetValueOrDefault(board) is { } tally && tally.Period == Begin(board, now)
            ? tally
            : new(Begin(board, now), 0, 0, 0);

    static FlipTally Invent(World world, int number, CoinFlipGetType board)
    {
        var config = world.Settings.Mini.CoinFlip;
        var begin = Begin(board, world.Now);
        // Seeded by the bot alone, so its pace of 2 to 13 plays a day is the same on each board.
        var habit = new Random(number);
        // The clock is cut to steps of 300 seconds, in line with TimeLeft. Twelve hours into a
        // period, a pace of 10 gives 43,200 * 10 / 86,400 = 5 plays.
        var plays = (world.Now - world.Now % Refresh - begin) * habit.Next(2, 14) / Day;
        // The period is part of the seed, so luck holds until the next one. It shifts the wins by
        // at most 0.75 times the root of the plays: 100 plays give 42 to 58 wins.
        var luck = (new Random(number * 7919 + (int)(begin / Day)).NextDouble() - 0.5) * 1.5 * Math.Sqrt(plays);
        var wins = (long)Math.Clamp(Math.Round(plays / 2.0 + luck), 0, plays);
        var stake = config.ChipAmounts.LastOrDefault(
            amount => amount <= world.Accounts.Bots[number].Info.Chip / 200, config.ChipAmounts[0]);
        return new(begin, plays, wins, wins * config.Prize(stake));
    }
}
