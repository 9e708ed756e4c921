using System.Globalization;

namespace Vell.Server;

/// <summary>What playing adds to an account besides chips: experience, league standing and rings.</summary>
sealed class Progress(World world)
{
    /// <summary>A season is a calendar month.</summary>
    public string Season => world.Time.GetUtcNow().ToString("yyyy-MM", CultureInfo.InvariantCulture);

    public long SecondsToEndOfSeason
    {
        get
        {
            var now = world.Time.GetUtcNow();
            return world.SecondsUntil(new DateTimeOffset(now.Year, now.Month, 1, 0, 0, 0, TimeSpan.Zero).AddMonths(1).ToUnixTimeSeconds());
        }
    }

    /// <summary>Experience is counted anew in each level.</summary>
    public static long XpToLeave(int level) => 40 + 20L * level + (long)level * level;

    /// <summary>Gives the news when the player rose, and pays its prize. That is not the level's reward, which waits to be collected.</summary>
    public LevelUpInfo? EarnXp(Account account, int xp)
    {
        var level = account.Info.LevelInfo;
        var reached = new List<int>();
        for (level.Xp += xp; level.Xp >= XpToLeave(level.Level); level.Xp -= XpToLeave(level.Level++)) reached.Add(level.Level + 1);
        level.EndXp = XpToLeave(level.Level);
        world.Accounts.Save(account);
        if (reached is []) return null;

        var news = new LevelUpInfo
        {
            UserId = account.Id,
            LevelUp = reached.Count,
            Level = level.Level,
            Xp = level.Xp,
            EndXp = level.EndXp,
            Chip = reached.Sum() * HouseSettings.LevelUpChips,
            Gold = reached.Count(number => number % HouseSettings.LevelsPerGold == 0),
            Ticket = reached.Count,
        };
        var chips = HouseRules.LevelUpChips(news.Chip, account.Info.Benefit(world.Settings));
        world.Cashier.Grant(account, new() { Chips = chips, Gold = news.Gold, Tickets = news.Ticket });
        world.Features.Tell(feature => feature.LevelRose(account, news));
        account.Session?.IsStale = true;
        return news;
    }

    /// <summary>The client promotes by itself, by the same rule.</summary>
    public void EarnLeagueChips(Account account, long roundProfit)
    {
        if (roundProfit <= 0) return;
        var (league, leagues) = (LeagueOf(account), world.Settings.League.Leagues);
        league.SeasonTotalChip += roundProfit;
        league.MonthlyTotalChip = league.SeasonTotalChip;
        world.Accounts.Save(account);

        var former = league.Id;
        if (league.Climb(roundProfit, leagues)) account.LeagueEnds = world.Now + League.Period;
        if (league.Id > former) world.Features.Tell(feature => feature.LeagueRose(account, former));
    }

    /// <summary>The standing now: every period that ran out below the safe zone has cost a league. Bots keep theirs while nobody plays.</summary>
    public League LeagueOf(Account account)
    {
        var league = account.Info.League;
        if (account.LeagueEnds == 0 || account.IsBot) account.LeagueEnds = world.Now + League.Period;
        for (; account.LeagueEnds <= world.Now; account.LeagueEnds += League.Period)
        {
            if (league.CurrentChip < world.Settings.League.Leagues[league.Id].SafeZone) league.Id = Math.Max(0, league.Id - 1);
            league.CurrentChip = 0;
        }
        if (Season is var season && league.SeasonId != season) (league.SeasonId, league.SeasonTotalChip, league.MonthlyTotalChip) = (season, 0, 0);
        league.TimeLeft = account.LeagueEnds - world.Now;
        return league;
    }

    /// <summary>Notes a finished sit-and-go. Its prize is the table's to pay.</summary>
    public void RecordSitNGo(Account account, int ring, int points, long prize)
    {
        account.Played.PlayArena++;
        if (prize > 0) account.Played.WinArena++;

        var progress = account.Info.GetRing((RingPointType)ring);
        progress.TotalWinChip += prize;
        progress.TotalWinPoint += points;
        (var rings, progress.CurrentPoint) = Math.DivRem(progress.CurrentPoint + points, progress.TargetPoint);
        progress.Ring += (int)rings;
        world.Accounts.Save(account);
    }
}
