namespace Vell.Client;

/// <summary>The player's way up the leagues, booked as hands are won.</summary>
static class LeagueLadder
{
    const int Period = 48 * 3600;

    /// <summary>Adds a profit and promotes as far as the chips reach. Tells whether they reached any target.</summary>
    public static bool Climb(League mine, long profit, List<LeagueInfo> leagues)
    {
        mine.CurrentChip += profit;
        var isPromoted = false;
        while (leagues.ElementAtOrDefault(mine.Id) is { Target: > 0 } league && mine.CurrentChip >= league.Target)
        {
            mine.CurrentChip -= league.Target;
            mine.Id = (leagues.Find(next => next.Id == mine.Id + 1) ?? leagues[^1]).Id;
            (mine.MaxLeagueId, mine.TimeLeft, isPromoted) = (Math.Max(mine.MaxLeagueId, mine.Id), Period, true);
        }
        return isPromoted;
    }
}
