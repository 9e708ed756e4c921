/*
 * Checks the pure calculation that places seats, bets and other marks around the table as the
 * viewer sees it. The first test gives known slots and points for valid places, the second makes
 * sure that a place that cannot be found yields the centre and one report instead of an exception.
 */
namespace Vell.Client.Tests;

public class RoomPosTests
{
    /// <summary>
    /// The expected slots follow (seat - own + seats / 2) modulo seats, so the viewer's own seat is
    /// in the middle slot. For seat 0 of 9 seen from seat 6 that is 0 - 6 + 4 = -2, which wraps to
    /// 7. An unknown type gives slot -1 and the centre.
    /// </summary>
    [Theory]
    [InlineData(6, 9, 6, PositionType.Sit, PokerMode.Holdem, 0, 4, -200, -320)]
    [InlineData(0, 9, 6, PositionType.Sit, PokerMode.KingOfOmaha, 0, 7, -600, 225)]
    [InlineData(3, 7, 3, PositionType.Dealer, PokerMode.KingVell, 0, 3, -130, -150)]
    [InlineData(0, 5, 2, PositionType.Sit, PokerMode.CaribbeanHoldem, 0, 0, 700, 130)]
    [InlineData(1, 3, 1, PositionType.Pot, PokerMode.Holdem, 5, 1, -90, -85)]
    [InlineData(5, 7, 5, PositionType.DragonTiger, PokerMode.Any, 0, 3, -320, 10)]
    [InlineData(6, 7, 5, PositionType.DragonTiger, PokerMode.Any, 0, 4, -450, 10)]
    [InlineData(0, 9, 4, (PositionType)16, PokerMode.Holdem, 0, -1, 0, 0)]
    public void The_table_turns_to_the_viewer(int seat, int seats, int own, PositionType type, PokerMode mode, int bet, int slot, double x, double y) =>
        Assert.Equal((slot, new TablePoint(x, y)), RoomPos.Position(seat, seats, own, type, mode, bet, Assert.Fail));

    [Theory]
    [InlineData(9, PositionType.Sit, PokerMode.KingOfTable, 0)]
    [InlineData(0, PositionType.Sit, PokerMode.Holdem, 0)]
    [InlineData(3, PositionType.BlackJack, PokerMode.BlackJack, 7)]
    public void A_place_that_does_not_exist_is_the_centre_and_is_reported(int seats, PositionType type, PokerMode mode, int bet)
    {
        var reports = new List<string>();
        // The default is slot 0 at the centre, unlike the slot -1 of an unknown type, which is not
        // reported.
        Assert.Equal(default, RoomPos.Position(1, seats, 1, type, mode, bet, reports.Add));
        Assert.StartsWith($"sitNo:1 maxPlayers:{seats} ringIndex:1 type:{type} mode:{mode} potIndex:{bet} ex:", Assert.Single(reports));
    }
}
