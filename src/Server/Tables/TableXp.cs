namespace Vell.Server;

/// <summary>Experience earned at a table, with the player's VIP share and booster.</summary>
static class TableXp
{
    /// <summary>What a hand's experience is counted in. It grows with stakes that are played for with the house or its townsfolk.</summary>
    public static int Unit(GameTable table, bool isWithTown) => 2 + (isWithTown ? table.Level.GroupId : 0);

    public static (XpEarneds Earned, LevelUpInfo? LevelUp) Earn(World world, TableSeat seat, int points)
    {
        var info = seat.Account.Info;
        var xp = points + (int)(points * info.Benefit(world.Settings).Vip.Xp);
        var earned = new XpEarneds { XpEarned = xp, XpEarnedBoost = xp * world.Get<Boosters>().Factor(seat.Account, BoostType.Xp) };
        var levelUp = world.Progress.EarnXp(seat.Account, earned.XpEarnedBoost);
        levelUp?.SitNo = seat.SitNo;
        return (earned, levelUp);
    }

    /// <summary>The screen adds only a message's plain points, so the booster's go ahead in one of their own.</summary>
    public static void Tell(Account account, XpEarneds earned)
    {
        var boost = earned.XpEarnedBoost - earned.XpEarned;
        if (boost > 0) account.Push("EarnedXp", new XpEarneds { XpEarned = boost, XpEarnedBoost = boost });
        account.Push("EarnedXp", earned);
    }

    public static XpEarnedInfo OfTournament(World world, TableSeat seat, int points)
    {
        var level = seat.Account.Info.LevelInfo;
        var old = new XpEarnedObj { Level = level.Level, Xp = level.Xp, EndXp = level.EndXp };
        var (earned, levelUp) = Earn(world, seat, points);
        levelUp ??= new();
        return new()
        {
            Old = old,
            Now = level,
            XpEarned = earned.XpEarnedBoost,
            LevelUp = levelUp.LevelUp,
            Chip = levelUp.Chip,
            Gold = levelUp.Gold,
            Ticket = levelUp.Ticket,
        };
    }
}
