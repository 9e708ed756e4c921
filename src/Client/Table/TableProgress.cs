namespace Vell.Client;

/// <summary>Writes to the player's record what a table has earned besides chips on the seat, and tells of a new level.</summary>
static class TableProgress
{
    public static ref long HandsPlayed => ref Values.MyInfo.TimePlayedProfitBigPotBigJackRefBonus[1];

    public static void BookHand(UpdateChipsInfo result)
    {
        HandsPlayed++;
        if (result.Profit != 0) AnalyticsEvents.EventSend(result.Profit > 0 ? "HandWin" : "HandLost");
        if (result.ChipBox is not { } box) return;
        RewardPushes.UpdateChipBox(box);
        ChipBoxIcon.Instance?.SetAnim();
    }

    /// <summary>The level's chips and gold are not added here: the balances that the server sends contain them.</summary>
    public static void BookLevel(LevelUpInfo news)
    {
        var own = Values.MyInfo.LevelInfo;
        var before = own.Level;
        (own.Level, own.Xp, own.EndXp) = (news.Level, news.Xp, news.EndXp);
        Values.BonusState.Ticket += news.Ticket;
        if (news.Level <= before) return;
        AnalyticsEvents.LevelUpEvent(before, news.Level);
        Viewers.LevelUp.Show(news);
    }

    public static void BookTournament(OverArenaResult result, RoomInfo table)
    {
        Values.MyInfo.Chip += result.Profit + result.Extra;
        if (result.XpEarned is { XpEarned: > 0, Now: var now } earned)
            BookLevel(new() { Level = now.Level, Xp = now.Xp, EndXp = now.EndXp, Chip = earned.Chip, Gold = earned.Gold, Ticket = earned.Ticket });
        if (table.IsPrivate) return;
        var ring = Values.MyInfo.GetRing((RingPointType)table.GroupId);
        (ring.Round, ring.CurrentPoint) = (result.NextRound, ring.CurrentPoint + result.Point);
        if (ring.TargetPoint > 0)
            (ring.Ring, ring.CurrentPoint) = (ring.Ring + (int)(ring.CurrentPoint / ring.TargetPoint), ring.CurrentPoint % ring.TargetPoint);
    }
}
