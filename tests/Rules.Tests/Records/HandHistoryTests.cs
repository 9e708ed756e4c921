/*
 * Checks how a seat's flat array of numbers turns into profit, actions and payout ratios, for
 * poker and for dealer games, with Seat laying out the array.
 */
namespace Vell.Rules.Tests;

public class HandHistoryTests
{
    [Theory]
    [InlineData(0, -650)]
    [InlineData(900, 900)]
    public void A_poker_seat_shows_its_win_or_else_its_bets_as_lost(long won, long profit)
    {
        var seat = Seat([100, 200, 300, 50, 0], [2, 3, 2, 4, 0]);
        seat.Inc(LogT.WinChip, won);

        Assert.Equal(profit + 5, seat.Profit(false, 5));
        Assert.Equal((ActionType.Allin, 50), seat.Get(3));
        Assert.Equal((ActionType.Call, 100), seat.Get(4));
    }

    /// <summary>
    /// A win counts in full, 0 loses the bet and -1 gives it back: 200 - 100 - 50 = 50 in the first
    /// row.
    /// </summary>
    [Theory]
    [InlineData(new long[] { 200, 0, 0, 0, 0 }, 50)]
    [InlineData(new long[] { -1, 0, 0, 0, 0 }, -150)]
    [InlineData(new long[] { -1, -1, 0, 0, -1 }, 0)]
    [InlineData(new long[] { 0, 0, 0, 0, 500 }, 300)]
    public void Against_the_dealer_a_returned_stake_counts_nothing_on_any_spot(long[] wins, long profit) =>
        Assert.Equal(profit, Seat([100, 100, 0, 0, 50], wins).Profit(true, 0));

    [Fact]
    public void Each_spot_tells_what_it_paid_to_one() =>
        Assert.Equal([2.5f, 0, -1, 0, 3], Seat([100, 0, 100, 100, 50], [250, 100, -1, 0, 150]).Trio().Ratios);

    /// <summary>
    /// Four bets start at index 7 and their results at 11; the fifth pair sits apart at 16 and 17.
    /// </summary>
    static LogSitDto Seat(long[] bets, long[] results) => new() { Values = [.. new long[7], .. bets[..4], .. results[..4], 0, bets[4], results[4]] };
}
