/*
 * Plays sit-and-go tournaments to their end, or breaks them off, and checks places, prizes, ring
 * points and what each account has left. The buy-in leaves the account for good once play has
 * begun, so the results are compared with Rich less BuyIn plus the prize. As at the cash tables,
 * Force sets the cards and UntilNext runs the world up to a message.
 */
namespace Vell.Server.Tests;

public class SitAndGoTests : TableTest
{
    const long BuyIn = 100 * SmallBlind;

    /// <summary>
    /// Seat 2 has the aces and, after the first hand, the largest stack, so he beats all four at
    /// once. Seat 1 went in with the fewest chips and is fifth. Seats with equal stacks still get
    /// different places.
    /// </summary>
    [Fact]
    public void Places_follow_the_stacks_of_those_who_are_out_and_the_first_two_are_paid()
    {
        var players = AmongThemselves(PokerMode.SitNGo, 0, 0, 0, 0, 0);
        UntilNext(players[0], "Clear", player => player.Act(ActionType.Fold));
        Assert.Equal(ErrorMessageCode.GameStarted, players[0].Table!.Sit(Person().Account, 0, BuyIn)!.ErrorMessageCode);

        // Seat 1 has lost its small blind to seat 2.
        Force(players[0], "2c 7d 9h Js 3c", "Ks Kh", "Qs Qh", "As Ah", "4s 4h", "5s 5h");
        UntilNext(players[2], "OverArena", Shove);
        var results = players.Select(player => player.Last<OverArenaResult>("OverArena")).ToList();
        Assert.Equal((1, 3 * BuyIn, 5), (results[2].Position, results[2].Reward, results[1].Position));
        Assert.Equal([1, 2, 3, 4, 5], results.Select(result => result.Position).Order());
        // Of five buy-ins half a one stays with the house and three go to the winner, which leaves
        // one and a half for the second.
        Assert.Equal(5 * Rich - BuyIn / 2, players.Sum(player => player.Account.Info.Chip));
        Assert.All(players, player => Assert.Equal(player.Account.Info.Chip, player.Balance));
        Assert.Equal(
            players.Select((player, sitNo) => (player.Account.Info.Chip - Rich, results[sitNo].Position == 1 ? 1 : 0)),
            players.Select(player => (player.Account.Played.Profit[^1].Amount, (int)player.Account.Played.WinArena)));
    }

    [Fact]
    public void A_spin_draws_its_prize_and_the_blinds_double_until_it_is_over()
    {
        var player = Person();
        Tables.QuickJoin(player.Account, Wish(PokerMode.SitNGo, seats: 3));
        UntilNext(player, "SpinStart");
        var spin = player.Last<SpinStart>("SpinStart");
        Assert.Contains(spin.WinningPayout, spin.Payouts);

        UntilNext(player, "OverArena");
        var levels = player.All<BlindProgression>("BlindProgression");
        Assert.True(levels.Count > 1);
        // The first step already makes the old big blind the small one, and each further step
        // doubles it.
        Assert.Equal(levels.Select((_, level) => BigBlind << level), levels.Select(level => level.SmallBlind));
        var won = player.Last<OverArenaResult>("OverArena").Position == 1 ? spin.WinningPayout : 0;
        Assert.Equal(Rich - BuyIn + won, player.Account.Info.Chip);
    }

    /// <summary>
    /// Seat 2 wins against four rivals. Two bots among them bring 50 points, four bring 100, none
    /// brings 0.
    /// </summary>
    [Theory]
    [InlineData("", 0)]
    [InlineData("01", 50)]
    [InlineData("0134", 100)]
    public void A_win_brings_ring_points_by_the_townsfolk_among_the_rivals(string townsfolk, int points)
    {
        var players = AtTheHouse(PokerMode.SitNGo, 0, 0, 0, 0, 0);
        foreach (var (sitNo, player) in players.Index()) player.Account.IsBot = townsfolk.Contains($"{sitNo}");
        Force(players[0], "2c 7d 9h Js 3c", "Ks Kh", "Qs Qh", "As Ah", "4s 4h", "5s 5h");
        UntilNext(players[2], "OverArena", Shove);
        Assert.Equal(points, players[2].Last<OverArenaResult>("OverArena").Point);
    }

    [Theory]
    [InlineData("SitJoined", 0)]
    [InlineData("DealHoles", BuyIn)]
    public void Leaving_costs_the_buy_in_once_it_has_begun(string after, long cost)
    {
        var player = Person();
        Tables.QuickJoin(player.Account, Wish(PokerMode.SitNGo));
        // The table is kept here because the person has left it by the time its free seat is
        // checked.
        var table = player.Table!;
        UntilNext(player, after);
        World.Sessions.ToLobby(player.Account.Session!);
        Step();
        Assert.Equal((Rich - cost, true), (player.Balance, table.HasFreeSeat));
    }

    [Fact]
    public void One_that_the_house_breaks_off_costs_nobody_anything()
    {
        var players = AmongThemselves(PokerMode.SitNGo, 0, 0, 0, 0, 0);
        var session = players[1].Account.Session!;
        session.SendAway("Message", new());
        // The session may stay while the first hand is still to be played, and must go once that
        // hand is over.
        Assert.False(Tables.MustGo(session));
        UntilNext(players[0], "Clear", player => player.Act(ActionType.Fold));
        Assert.True(Tables.MustGo(session));
        World.Run(() => Tables.GiveBack(session));
        // Giving back for one session refunds all five buy-ins, not only his own.
        Assert.All(players, player => Assert.Equal((Rich, Rich), (player.Account.Info.Chip, player.Balance)));
    }
}
