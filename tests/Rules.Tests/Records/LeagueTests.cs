/*
 * Checks how a profit climbs the leagues, each target being paid out of it.
 */
namespace Vell.Rules.Tests;

public class LeagueTests
{
    /// <summary>
    /// 350 pays 100 and 200 and leaves 50. The last league repeats, unless its target is 0, which
    /// would never use the profit up; unknown leagues change nothing.
    /// </summary>
    [Theory]
    [InlineData(0, 99, 500, 0, 99, false), InlineData(0, 100, 500, 1, 0, true), InlineData(0, 350, 500, 2, 50, true)]
    [InlineData(2, 1100, 500, 2, 100, true), InlineData(0, 9000, 0, 2, 8700, true)]
    [InlineData(7, 9000, 500, 7, 9000, false), InlineData(-1, 9000, 500, -1, 9000, false)]
    public void A_profit_promotes_as_far_as_it_reaches_and_always_comes_to_an_end(int from, long profit, long lastTarget, int to, long left, bool isPromoted)
    {
        var league = new League { Id = from, MaxLeagueId = from };
        Assert.Equal(isPromoted, league.Climb(profit, [new() { Id = 0, Target = 100 }, new() { Id = 1, Target = 200 }, new() { Id = 2, Target = lastTarget }]));
        Assert.Equal((to, to, left, isPromoted ? League.Period : 0), (league.Id, league.MaxLeagueId, league.CurrentChip, league.TimeLeft));
    }
}
