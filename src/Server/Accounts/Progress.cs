namespace Vell.Server;

/// <summary>What playing adds to an account besides chips: experience and rings.</summary>
sealed class Progress(World world)
{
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
            Chip = reached.Sum() * Income.Level,
            Gold = reached.Count(number => number % HouseSettings.LevelsPerGold == 0),
            Ticket = reached.Count,
        };
        var chips = HouseRules.LevelUpChips(news.Chip, account.Info.Benefit(world.Settings));
        world.Cashier.Grant(account, new() { Chips = chips, Gold = news.Gold, Tickets = news.Ticket });
        world.Features.Tell(feature => feature.LevelRose(account, news));
        account.Session?.IsStale = true;
        return news;
    }

    /// <summary>Notes a finished sit-and-go. Its prize is the table's to pay.</summary>
    public void Record(FinishedTournament result)
    {
        var account = result.Account;
        account.Played.PlayArena++;
        if (result.Place == 1) account.Played.WinArena++;

        var progress = account.Info.GetRing((RingPointType)result.GroupId);
        progress.TotalWinChip += result.Prize;
        progress.TotalWinPoint += result.Points;
        (var rings, progress.CurrentPoint) = Math.DivRem(progress.CurrentPoint + result.Points, progress.TargetPoint);
        progress.Ring += (int)rings;
        world.Accounts.Save(account);
    }
}
