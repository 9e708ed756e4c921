namespace Vell.Client;

/// <summary>Writes to the player's record what a table has earned besides chips on the seat, and tells of a new level.</summary>
static class TableProgress
{
    public static ref long HandsPlayed => ref Values.MyInfo.TimePlayedProfitBigPotBigJackRefBonus[1];

    public static void BookHand(UpdateChipsInfo result)
    {
        HandsPlayed++;
        if (result.Profit != 0) AnalyticsEvents.EventSend(result.Profit > 0 ? "HandWin" : "HandLost");
        if (result.ChipBox is { } box) RewardPushes.UpdateChipBox(box);
    }

    /// <summary>The level's chips and gold are not added here: the balances that the server sends contain them.</summary>
    public static void BookLevel(int level, long xp, long endXp, int tickets)
    {
        var own = Values.MyInfo.LevelInfo;
        var before = own.Level;
        (own.Level, own.Xp, own.EndXp) = (level, xp, endXp);
        Values.BonusState.Ticket += tickets;
        if (level <= before) return;
        AnalyticsEvents.LevelUpEvent(before, level);
        Audio.PlayOneShot(Audio._audio.levelUp);
        Toast.Tell("⭐", "Room/LevelUp", $"{level}");
    }

    public static void BookTournament(OverArenaResult result, RoomInfo table)
    {
        Values.MyInfo.Chip += result.Profit + result.Extra;
        if (result.XpEarned is { XpEarned: > 0, Now: var now } earned) BookLevel(now.Level, now.Xp, now.EndXp, earned.Ticket);
        if (table.IsPrivate) return;
        var ring = Values.MyInfo.GetRing((RingPointType)table.GroupId);
        (ring.Round, ring.CurrentPoint) = (result.NextRound, ring.CurrentPoint + result.Point);
        if (ring.TargetPoint > 0)
            (ring.Ring, ring.CurrentPoint) = (ring.Ring + (int)(ring.CurrentPoint / ring.TargetPoint), ring.CurrentPoint % ring.TargetPoint);
    }
}
