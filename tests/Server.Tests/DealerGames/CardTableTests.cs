/*
 * Plays the house's card games at real tables and checks what the players are told against what
 * their accounts hold. The first test lets two people act at random in every game; the others
 * force cards or the clock to reach one special case each. Most wait for a message and pass an
 * action, often made by Plays, that bets and chooses on the way. Amounts are multiples of
 * SmallBlind, measured against Rich, the chips a person starts with.
 */
namespace Vell.Server.Tests;

public class CardTableTests : TableTest
{
    /// <summary>The watchers check every chip and every deck on the way.</summary>
    [Theory]
    [MemberData(nameof(CardGameTests.Modes), MemberType = typeof(CardGameTests))]
    [InlineData(PokerMode.Holdem357), InlineData(PokerMode.HoldemBet)]
    public void Whatever_people_do_their_screens_and_their_accounts_agree(PokerMode mode)
    {
        // The seed is the mode itself, so a failure comes back in the next run.
        var random = new Random((int)mode);
        TableWatcher[] people = [Person(), Person()];
        foreach (var person in people) person.Account.Settings.Jackpot = true;
        for (var step = 0; step < 1500; step++)
        {
            var person = people[step % 2];
            switch (random.Next(100))
            {
                // This case must stay first: the ones below use the seat and the table, which a
                // person without a seat may lack.
                case var _ when person.Seat is null: Assert.Null(Tables.QuickJoin(person.Account, Wish(mode))); break;
                case 0: Tables.SendToLobby(person.Account); break;
                case 1: person.Table!.StandUp(person.Seat!); break;
                case 2: person.Connect(); break;
                // The upper bound is exclusive, so the bets run from -1 to 5 and include invalid
                // ones on purpose.
                case < 50: person.Bet([.. Enumerable.Range(0, 5).Select(_ => random.NextInt64(-1, 6))]); break;
                case < 70: person.Ready(); break;
                default: person.Choose(random.Next(-1, 5)); break;
            }
            Step();
        }
        // Chips still lying at a table are not in the account, so both leave before the sums are
        // compared.
        foreach (var person in people) Tables.SendToLobby(person.Account);
        Step();

        // Guards against a run in which hardly a round was played and the comparison would prove
        // little.
        Assert.All(people, person => Assert.True(person.Count("BetWinners") > 5));
        Assert.All(people, person => Assert.Equal(person.Account.Info.Chip, person.Balance));
    }

    [Theory]
    [InlineData(PokerMode.Trio, "As Ks Qs", "Js Ts 2d", "JackPotWinner")]
    [InlineData(PokerMode.HighCardFlush, "2s 3s 4s 5s 6s Kd Kh", "7s 8s 9s Qd Qh Qc Kc", "JackPotBetWinner")]
    public void The_best_hand_takes_the_whole_jackpot_if_it_was_bet_on(PokerMode mode, string holes, string dealer, string announcement)
    {
        var jackpot = JackpotRules.Of(mode)!.Least * SmallBlind;
        foreach (var bets in (bool[])[true, false])
        {
            var player = AmongThemselves(mode, 100 * SmallBlind)[0];
            player.Account.Settings.Jackpot = bets;
            Force(player, dealer, holes);
            UntilNext(player, "UpdateChips", Plays(choice: 1));

            // Taking off the profit that the table reports leaves what came from the jackpot.
            var gain = player.Account.Info.Chip - Rich - player.Last<UpdateChipsInfo[]>("UpdateChips")[0].Profit;
            Assert.Equal(bets ? 1 : 0, player.Count(announcement));
            // The jackpot bet itself may cost up to one small blind. Without that bet the gain
            // must be exactly 0.
            Assert.InRange(gain, bets ? jackpot - SmallBlind : 0, bets ? jackpot : 0);
        }
    }

    [Fact]
    public void A_clock_that_is_set_back_keeps_no_table_waiting()
    {
        var player = AmongThemselves(PokerMode.Trio, 100 * SmallBlind)[0];
        Until(() => player.Window == 0);
        ((WorldClock)World.Time).Ahead = TimeSpan.FromHours(-1);
        // The clock now stands an hour back. A table that waited for a fixed time of day would
        // still be taking bets after these 20 seconds.
        for (var second = 0; second < 20; second++) Step(1);
        Assert.Equal(1, player.Count("BetStop"));
    }

    [Fact]
    public void Who_walks_out_of_a_Ridem_decision_is_told_the_balance_without_the_bets_that_play_on()
    {
        var players = AmongThemselves(PokerMode.Ridem, 100 * SmallBlind, 100 * SmallBlind);
        Force(players[0], "Ks 8d 3c", "2h 7s 9c");
        Until(() => players[0].Window == 1, person =>
        {
            person.Bet(2);
            person.Ready();
        });
        Tables.SendToLobby(players[0].Account);
        Step();

        // Ridem puts 2 on each of three bets. Walking out pulls one back, so 4 are still in play
        // and missing from the balance.
        Assert.Equal(Rich - 4 * SmallBlind, players[0].Balance);
    }

    [Fact]
    public void A_multiplier_comes_after_the_last_decision_and_goes_with_the_round()
    {
        var player = AmongThemselves(PokerMode.Ultimate, 100 * SmallBlind)[0];
        Force(player, "Ks 8d 3c 2h 7s", "As Ah");
        player.Table!.Dealer.Deck.ForcedHoles[FairDeck.DealerSeat] = ["Kd", "Qd"];
        ((CardGameDealer)player.Table.Dealer).ForcedMultiplier = 3;
        UntilNext(player, "Clear", Plays(choice: 4));

        Assert.Equal([0, 1], player.All<BetStartInfo>("BetStart").Select(window => window.Step));
        // The 3 is followed by a 1, which clears the multiplier with the round.
        Assert.Equal([3, 1], player.All<PayMultipliers>("Multiplier").Select(news => news.Multiplier));
        // Aces beat kings: the ante wins 1 and the call of 4 wins 4 x 3 = 12, which makes 13.
        Assert.Equal(Rich + 13 * SmallBlind, player.Balance);
    }

    /// <summary>
    /// A pair of tens is sure to win, so three bets stay and win 1 each. With nines two bets are
    /// pulled back and one is lost.
    /// </summary>
    [Theory]
    [InlineData("Ts Th 2c", 3)]
    [InlineData("9s 9h 2c", -1)]
    public void In_Ridem_silence_rides_a_sure_win_and_pulls_back_otherwise(string holes, int profit)
    {
        var player = AmongThemselves(PokerMode.Ridem, 100 * SmallBlind)[0];
        Force(player, "Ks 8d 3c", holes);
        UntilNext(player, "UpdateChips", Plays(choice: null));

        Assert.Equal(Rich + profit * SmallBlind, player.Balance);
    }

    /// <summary>
    /// Bets and chooses in one go, though the two belong to different moments of a round. This
    /// relies on calls out of place changing nothing.
    /// </summary>
    static Action<TableWatcher> Plays(int? choice) => person =>
    {
        person.Bet(1);
        person.Ready();
        if (choice is not null) person.Choose(choice.Value);
    };
}
