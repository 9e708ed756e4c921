/*
 * Plays single hands with forced cards and checks what they leave in the accounts: counters,
 * profit, achievements and big wins. The first three tests share one path: AmongThemselves seats
 * the people, Force fixes the board and hole cards, and UntilNext takes a callback that acts for
 * the person it is given. The expected values follow from the forced cards and the moves in the
 * callback, so the three have to be changed together. The last test plays nothing and compares the
 * computed past of the bots with their totals and with itself.
 */
namespace Vell.Server.Tests;

/// <summary>What hands that are really played leave in statistics, achievements and big wins.</summary>
public class PlayedHandsTests : TableTest
{
    const long BuyIn = 100 * SmallBlind;

    [Fact]
    public void A_poker_hand_is_counted_for_each_as_it_ended_for_him()
    {
        var players = AmongThemselves(PokerMode.Omaha, BuyIn, BuyIn, BuyIn, BuyIn);
        MakeTownsman(players[3]); // among friends alone a win is no deed
        // The townsman keeps his seat and his chips at stake, but only the first three people are
        // checked. The callback below recognises him by IsBot, since he is no longer in the array.
        players = players[..3];
        // The second hand makes four nines with the board, the third only aces and nines. With the
        // first person folding, the three end as folded, won and lost, which is the order of the
        // strings below: won, lost, folded.
        Force(players[0], "9s 9c 2d 5h Kd", "3c 4c 7d 8h", "9h 9d 3s Js", "As Ah 3d 6c");
        UntilNext(players[1], "UpdateChips", person =>
        {
            if (person == players[0] || person.Account.IsBot) person.Act(ActionType.Fold);
            else Shove(person);
        });

        var games = Array.ConvertAll(players, player => player.Account.Played.Omaha);
        Assert.Equal(["0 0 1", "1 0 0", "0 1 0"], games.Select(game => string.Join(' ', game.WinLoseFoldRaised[..3])));
        // The slot tells how far a person went. Folding before the board counts in slot 0, and
        // staying to the end counts in slot 4.
        Assert.Equal([[1, 0, 0, 0, 0], [0, 0, 0, 0, 1]], games[..2].Select(game => game.FoldRatio));
        Assert.Equal(players.Select(player => player.Account.Info.Chip - Rich), games.Select(game => game.Profit.Single().Amount));
        Assert.Equal(4, Card.Split(games[1].Cards[0]).Count(card => card[0] == '9'));
        Assert.Equal("-", games[0].Cards[0]);
        // An Omaha hand must leave the Holdem counters alone.
        Assert.Equal(0, players[1].Account.Played.Holdem.TimePlayedProfitBigPotBigJackRefBonus[Tally.Hands]);

        // One hand can bring two deeds at once, here for the four nines and for winning all in.
        // The loser gets no message at all.
        Assert.Equal([(int)Deed.StrongWin, (int)Deed.AllInWin], players[1].Last<int[]>("Achieved"));
        Assert.Equal(0, players[2].Count("Achieved"));
        Assert.Equal(HandIds.FourOfAKind, players[1].Account.Peek<BigWins>()!.Wins.Single().HandId);
        // The announcement also reaches the one who folded, and it names the winner.
        Assert.Equal(players[1].Account.Id, players[0].Last<SpecialWinnerPlayer>("SpecialWinnerNotif").UserId);
    }

    [Fact]
    public void A_hand_that_nobody_saw_is_not_listed()
    {
        var players = AmongThemselves(PokerMode.Turbo, BuyIn, BuyIn);
        Force(players[0], "9s 9c 2d 5h Kd", "9h 9d", "As Ah");
        UntilNext(players[0], "UpdateChips", person =>
        {
            // He calls until the first board cards have been sent to him and then folds, so his
            // fold lands in slot 1 of FoldRatio.
            if (person == players[1] && person.Count("TableCard") > 0) person.Act(ActionType.Fold);
            else Call(person);
        });

        // A Turbo hand is counted under Holdem.
        Assert.Equal(1, players[0].Account.Played.Holdem.WinLoseFoldRaised[Tally.Won]);
        Assert.Equal(1, players[1].Account.Played.Holdem.FoldRatio[1]);
        // The winner held four nines again, but the fold ended the hand before a showdown, so no
        // big win is kept.
        Assert.Null(players[0].Account.Peek<BigWins>());
    }

    [Theory]
    [InlineData(PokerMode.Trio, new long[] { 1, 1, 1 }, "7s 8s 9s", "2d 4c Kh", new[] { 0, 1 }, "5 mini")]
    [InlineData(PokerMode.Ridem, new long[] { 1, 1, 1, 1, 1 }, "Js Jh Jc", "2d 4c Jd", new[] { 0, 1, 2, 3, 5 }, "7")]
    [InlineData(PokerMode.HighCardFlush, new long[] { 1, 1, 1 }, "4h 5h 6h 7h 8h 2c Kd", "2s 3d 9c Js Qd 5c 7s", new[] { 0, 1, 2 }, "5 run")]
    public void Bets_against_the_house_count_in_their_slots_and_the_rarest_paid_hand_is_listed(
        PokerMode mode, long[] bets, string holes, string board, int[] wonSlots, string listed)
    {
        var player = AmongThemselves(mode, BuyIn)[0];
        Force(player, board, holes);
        UntilNext(player, "UpdateChips", person =>
        {
            // An open window means that the hand waits for a decision. Without one the person
            // still has to bet and report ready, so this check must come first.
            if (person.Window > 0)
            {
                person.Choose(mode == PokerMode.Ridem ? Choices.Pass : 1);
                return;
            }
            person.Bet(bets);
            person.Ready();
        });

        var game = player.Account.Played.Of(mode);
        // A won slot shows one bet played and one bet won.
        Assert.All(wonSlots, slot => Assert.Equal((1, 1), (game.BetPlay[slot], game.WinBet[slot])));
        Assert.Equal(player.Account.Info.Chip - Rich, game.TimePlayedProfitBigPotBigJackRefBonus[Tally.Profit]);
        var win = player.Account.Peek<BigWins>()!.Wins.Single();
        Assert.Equal(listed, $"{win.HandId}{(win.IsTrioMini ? " mini" : "")}{(win.IsStraightFlush ? " run" : "")}");
        // Several slots win in this one hand, yet the deed is counted once.
        Assert.Equal(1, player.Account.Peek<AchievementBook>()!.Deeds[(int)Deed.SideBetWin]);
    }

    [Fact]
    public void The_past_of_the_townsfolk_adds_up_and_their_cards_make_the_hands_that_are_named()
    {
        foreach (var bot in World.Accounts.Bots)
        {
            var past = new TownsfolkPast(bot);
            var played = past.Played(World.Today);
            var hands = Tally.Games.Sum(mode => played.Of(mode).TimePlayedProfitBigPotBigJackRefBonus[Tally.Hands]);
            Assert.Equal(bot.Played.TimePlayedProfitBigPotBigJackRefBonus[Tally.Hands], hands);
            // Seen from tomorrow, today is the last day but one. Its amount must stay the same, or
            // the profit curve would change its past overnight.
            Assert.Equal(played.Profit[^1].Amount, past.Played(World.Today + 1).Profit[^2].Amount);

            foreach (var win in past.Wins(PokerMode.Any, World.Now).Where(win => win.Mode is PokerMode.Holdem or PokerMode.Trio or PokerMode.WildCardStud))
            {
                List<Card> cards = [.. ExampleHands.Of(win).Select(code => new Card(code))];
                // Wild card hands need the evaluation that knows jokers, and a mini win is made of
                // three cards only. With the wrong evaluator the rank would not match the recorded
                // HandId.
                var rank = win.Mode == PokerMode.WildCardStud
                    ? HandEvaluate.JokerEvaluate(cards, isWildCard: true)
                    : HandEvaluate.Evaluate(cards, threeCard: win.IsTrioMini);
                Assert.Equal(win.HandId, rank.Id);
                Assert.InRange(win.WinAmount, 1, played.Of(win.Mode).TimePlayedProfitBigPotBigJackRefBonus[Tally.BiggestPot]);
            }
        }
    }
}
