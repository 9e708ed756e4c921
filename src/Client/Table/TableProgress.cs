namespace Vell.Client;

/// <summary>Writes to the player's record what a table has earned besides chips on the seat, and tells of a new level.</summary>
static class TableProgress
{
    public static ref long HandsPlayed => ref Values.MyInfo.TimePlayedProfitBigPotBigJackRefBonus[1];

    public static void BookHand(UpdateChipsInfo result)
    {
        HandsPlayed++;
        if (result.Profit != 0) AnalyticsEvents.EventSend(result.Profit > 0 ? "HandWin" : "HandLost");
        Features.Tell(feature => feature.HandPlayed(result));
    }

    /// <summary>The level's chips are not added here: the balance that the server sends with the hand contains them.</summary>
    public static void BookLevel(LevelUpInfo news, bool isAnnounced = true)
    {
        var own = Values.MyInfo.LevelInfo;
        var before = own.Level;
        (own.Level, own.Xp, own.EndXp) = (news.Level, news.Xp, news.EndXp);
        Books.Grant(new() { Gold = news.Gold, Tickets = news.Ticket });
        if (news.Level <= before) return;
        AnalyticsEvents.LevelUpEvent(before, news.Level);
        if (isAnnounced) Viewers.LevelUp.Show(news);
    }

    public static LevelUpInfo NewsOf(XpEarnedInfo earned) => new()
    {
        LevelUp = earned.LevelUp,
        Level = earned.Now.Level,
        Xp = earned.Now.Xp,
        EndXp = earned.Now.EndXp,
        Chip = earned.Chip,
        Gold = earned.Gold,
        Ticket = earned.Ticket,
    };

    public static bool CountsForRing(RoomInfo table) => table is { Mode: PokerMode.SitNGo, IsPrivate: false };

    /// <summary>The result of a sit-and-go announces a new level itself, once it has counted the experience.</summary>
    public static void BookTournament(OverArenaResult result, RoomInfo table)
    {
        Values.MyInfo.Chip += result.Profit + result.Extra;
        if (result.XpEarned is { XpEarned: > 0 } earned) BookLevel(NewsOf(earned), isAnnounced: !CountsForRing(table));
        if (!CountsForRing(table)) return;
        var ring = Values.MyInfo.GetRing((RingPointType)table.GroupId);
        (ring.Round, ring.CurrentPoint) = (result.NextRound, ring.CurrentPoint + result.Point);
        ring.TotalWinPoint += result.Point;
        if (ring.TargetPoint > 0)
            (ring.Ring, ring.CurrentPoint) = (ring.Ring + (int)(ring.CurrentPoint / ring.TargetPoint), ring.CurrentPoint % ring.TargetPoint);
    }
}
