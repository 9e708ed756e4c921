/*
 * Checks how tasks are counted, paid, replaced and dealt. The first test hands a made-up
 * FinishedHand to TaskCounter, and the last asks TaskDealer for many tasks; the others give
 * players a known task by command, play it out with forced cards, and read the messages or the
 * stored tasks. Hands among human players only count less than those with townsfolk, so several
 * tests turn one player into a bot or townsman.
 */
using static Vell.Rules.ChallengeTargetType;

namespace Vell.Server.Tests;

public sealed class ChallengeTests : TableTest
{
    /// <summary>
    /// xunit makes a new instance for each test, so tasks are switched on before every one.
    /// </summary>
    public ChallengeTests() => World.Switches.AreTasksPaused = false;

    /// <summary>
    /// Suits and ranks count in the player's own cards, the ranking by the rules of the game. Omaha
    /// uses exactly two own cards, so Jh makes no flush with four hearts on the board, while 2d
    /// pairs with 2h. In Caribbean Stud the other five cards do not belong to the hand, which stays
    /// a high card. A joker counts as a joker and not as a spade.
    /// </summary>
    [Theory]
    [InlineData(PokerMode.Holdem, "Ah,Kh", "Qh,2h,9h,9c,3d", "Hearts=2 Flush=1 Aces=1 Kings=1")]
    [InlineData(PokerMode.Holdem, "Qs,Qd", "", "Spades=1 Diamonds=1 Quens=2")]
    [InlineData(PokerMode.Omaha, "Jh,7c,4c,2d", "Qh,2h,9h,Kh,3d", "Hearts=1 Clubs=2 Diamonds=1 OnePair=1 Jacks=1")]
    [InlineData(PokerMode.Joker, "Xs,9d", "9c,9h,2s,2d,Kc", "Diamonds=1 Joker=1")]
    [InlineData(PokerMode.Trio, "4c,9c,Tc", "", "Clubs=3 Flush=1")]
    [InlineData(PokerMode.CaribbeanStud, "2c,5c,7c,9d,Td", "2h,2s,5h,5s,7h", "Clubs=3 Diamonds=2 HighCard=1")]
    [InlineData(PokerMode.BlackJack, "Ad,Td", "9c,8c", "Diamonds=2 Aces=1 BlackJack=1")]
    [InlineData(PokerMode.HighCardFlush, "2s,3s,4s,9s,5d,7d,9d", "", "Spades=4 Diamonds=3 Flush4Plus=1 StraightFlush3Plus=1")]
    public void Cards_count_by_the_ranking_of_their_game(PokerMode mode, string cards, string board, string counted)
    {
        var person = AmongThemselves(mode, 400 * SmallBlind)[0];
        var log = new GameLogDto { Cards = board, Sits = [new() { UserId = person.Account.Id, Cards = [cards, ""] }] };
        // Stakes and results are all zero, so nothing but the cards can make a task count.
        var hand = new FinishedHand(person.Account, person.Table!, _ => log) { IsWithTown = true, Stakes = new long[8], Results = new long[8] };

        // PlayHands asks only that a hand was played, whatever the cards, so it is left out of the
        // lists.
        var counts =
            Enum.GetValues<ChallengeTargetType>().Where(type => type != PlayHands).Select(type => (Type: type, Count: TaskCounter.Count(type, hand)));
        Assert.Equal(counted, string.Join(' ', counts.Where(each => each.Count > 0).Select(each => $"{each.Type}={each.Count}")));
    }

    [Fact]
    public void A_played_hand_pays_its_task_once_and_the_next_of_the_series_takes_its_place()
    {
        var players = AmongThemselves(PokerMode.Holdem, 100 * SmallBlind, 100 * SmallBlind, 100 * SmallBlind);
        foreach (var player in players) World.Commands.Run($"@{player.Account.Id} task Holdem WinHands 1");
        MakeTownsman(players[2]); // what friends win from each other is no task
        var (winner, loser) = (players[0], players[1]);
        // Ah Kh with Qh Jh Th is a royal flush, so the first player wins whatever the others hold.
        Force(winner, "Qh Jh Th 2c 7d", "Ah Kh", "3s 8d", "4s 8c");
        UntilNext(winner, "ChallengeUpdate", Call);

        var update = winner.Last<ChallengeUpdateResponse>("ChallengeUpdate");
        var done = update.Updates.Select(row => new Challenge(row)).Where(task => task.IsDone).ToList();
        Assert.Contains(done, task => task is { Index: 1, Type: WinHands, ChallengeSort: ChallengeSort.Daily });
        // Three daily tasks of a game are open at a time, so the place of number 1 goes to number
        // 4.
        Assert.Equal(4, DailyOf(update.ChallengeInfo.Unpack())[0].Index);

        var told = winner.Last<List<UpdateChipsInfo>>("UpdateChips").Single(seat => seat.SitNo == 0).ChipAmount;
        // The hand may complete other tasks besides the forced one, so all the rewards are added
        // to the chips told at the end of the hand.
        Assert.Equal(told + done.Sum(task => task.Reward_Chip), winner.Account.Info.Chip);
        Assert.Equal(done.Sum(task => task.Reward_Ticket), winner.Account.Ticket);
        Assert.True(update.Rush!.Level >= 1);
        // The loser's task asked for a win, so it has neither moved nor been replaced.
        Assert.Equal((1, 0), (DailyOf(TasksOf(loser))[0].Index, DailyOf(TasksOf(loser))[0].Current));
    }

    [Fact]
    public void A_completed_task_is_told_before_one_that_has_only_moved_on()
    {
        var person = Person();
        World.Run(() =>
        {
            var tasks = World.Get<Challenges>().TasksOf(person.Account);
            // Zip stops at the shorter list, so only the first two tasks change. One video brings
            // the first to 1 of 9 and completes the second at 1 of 1, so the order of the message
            // must be the reverse of the list.
            foreach (var (task, target) in DailyOf(tasks).Zip([9, 1])) (task.Type, task.Current, task.Target) = (Video, 0, target);
            // The book keeps tasks as arrays of numbers, so the edited ones are converted back
            // before the video is counted.
            person.Account.State<ChallengeBook>().Tasks = tasks.ConvertAll(task => task.ToArry());
            World.Get<Challenges>().VideoWatched(person.Account);
        });
        person.Listen();
        Assert.Equal([true, false], person.Last<ChallengeUpdateResponse>("ChallengeUpdate").Updates.Select(row => new Challenge(row).IsDone));
    }

    /// <summary>
    /// The five seats hold kings, queens, aces, fours and fives, so the third player wins and
    /// knocks out four. With the fifth as a bot, that one counts nothing; with humans only, all
    /// five have played but nobody has won.
    /// </summary>
    [Theory]
    [InlineData(Play, true, new long[] { 1, 1, 1, 1, 0 })]
    [InlineData(Win, true, new long[] { 0, 0, 1, 0, 0 })]
    [InlineData(Knockout, true, new long[] { 0, 0, 4, 0, 0 })]
    [InlineData(WinChips, true, new long[] { 0, 0, 0, 0, 0 })]
    [InlineData(Play, false, new long[] { 1, 1, 1, 1, 1 })]
    [InlineData(Win, false, new long[] { 0, 0, 0, 0, 0 })]
    public void A_tournament_counts_players_and_with_townsfolk_winner_and_knockouts_but_no_chips(
        ChallengeTargetType type, bool isWithTown, long[] counted)
    {
        var players = AmongThemselves(PokerMode.SitNGo, 0, 0, 0, 0, 0);
        // No count can reach 9 here. A completed task would give way to the next, and Current
        // would be read from the wrong one.
        foreach (var player in players) World.Commands.Run($"@{player.Account.Id} task SitNGo {type} 9");
        players[4].Account.IsBot = isWithTown;
        Force(players[0], "2c 7d 9h Js 3c", "Ks Kh", "Qs Qh", "As Ah", "4s 4h", "5s 5h");
        UntilNext(players[2], "OverArena", Shove);
        Step();

        Assert.Equal(counted, players.Select(player => DailyOf(TasksOf(player), PokerMode.SitNGo)[0].Current));
    }

    /// <summary>
    /// All three make the main bet, but only the first two a side bet. The aces of the first win it
    /// and K Q loses; the third has aces as well and counts nothing, as there was no side bet to
    /// win.
    /// </summary>
    [Theory]
    [InlineData(PlaySideBet, new long[] { 1, 1, 0 })]
    [InlineData(WinSideBet, new long[] { 1, 0, 0 })]
    public void Side_bets_count_apart_from_the_main_bet(ChallengeTargetType type, long[] counted)
    {
        var players = AmongThemselves(PokerMode.CasinoHoldem, 100 * SmallBlind, 100 * SmallBlind, 100 * SmallBlind);
        foreach (var player in players) World.Commands.Run($"@{player.Account.Id} task CasinoHoldem {type} 9");
        Force(players[0], "2c 7d 9h Js 3c 4d 5h", "As Ah", "Ks Qh", "Ac Ad");
        UntilNext(players[0], "BetStart");
        foreach (var (player, side) in players.Zip([1, 1, 0])) player.Bet(1, side);
        UntilNext(players[0], "Clear", player => player.Choose(2));

        Assert.Equal(counted, players.Select(player => DailyOf(TasksOf(player), PokerMode.CasinoHoldem)[0].Current));
    }

    [Fact]
    public void A_day_has_fifteen_tasks_a_game_and_midnight_deals_new_ones_but_keeps_the_special()
    {
        var person = Person();
        // Three tasks are done at a time, so five rounds use up the day's fifteen; the others show
        // that no sixteenth daily task appears.
        for (var round = 0; round < 16; round++) World.Commands.Run("taskdone Holdem");
        Assert.Equal([13, 14, 15], DailyOf(TasksOf(person)).Where(task => task.IsDone).Select(task => task.Index));
        var special = TasksOf(person).Single(task => task is { Mode: PokerMode.Holdem, ChallengeSort: ChallengeSort.ModeSpecial });
        // The special task goes on where the daily ones stop, and has reached level 1 after the
        // same rounds.
        Assert.Equal((1, 2), (special.Level, special.Index));

        // Twelve hours from noon is midnight, so a full day of 86,400 seconds is left.
        Step(12 * 3600);
        var tomorrow = person.Last<ChallengeInfo>("ChallengeInfo");
        Assert.Equal([1, 2, 3], DailyOf(tomorrow.Unpack()).Where(task => !task.IsDone).Select(task => task.Index));
        Assert.Contains(special.ToArry(), tomorrow.Challenges);
        Assert.Equal(86_400, tomorrow.TimeLeft);

        // The computer sleeps for a day, and the timers with it.
        Time.AdjustTime(Time.GetUtcNow().AddDays(1));
        Step(60);
        // AdjustTime sets the clock without running timers. The next minute has to notice the new
        // day, with the time left counted from midnight and not from the moment of noticing.
        Assert.Equal(86_400 - 60, person.Last<ChallengeInfo>("ChallengeInfo").TimeLeft);
    }

    [Fact]
    public void Every_task_can_be_done_in_its_game_at_stakes_that_the_player_can_afford()
    {
        var dealer = new TaskDealer(World, Person().Account);
        foreach (var game in Tables.LobbyItems)
        {
            var mode = game.Mode;
            // Only dealer games have a House to ask, so the table is set up for those alone.
            var hasSideBets = mode.IsDealerTable() && AmongThemselves(mode, 400 * SmallBlind)[0].Table!.House!.Layout.SideBets.Any();
            // Baccarat and Dragon Tiger deal hole cards that are not any one player's, so tasks
            // about own cards cannot be done there.
            var hasOwnCards = mode.HoleCards() > 0 && mode is not (PokerMode.Baccarat or PokerMode.DragonTiger);
            // The first 75 rounds deal daily tasks and the rest special ones, each going five
            // times through the numbers 1 to 15.
            for (var round = 0; round < 150; round++)
            {
                var task = dealer.Deal(round < 75 ? ChallengeSort.Daily : ChallengeSort.ModeSpecial, mode, round % 15 + 1);
                // The ranges rest on the order of the enum's values, so a type inserted among them
                // falls under that range's rule. A type that no arm names counts as impossible and
                // fails the test.
                var isPossible = task.Type switch
                {
                    PlayHands or WinHands => true,
                    WinChips => !mode.IsTournaments(),
                    Play or Win or Knockout => mode.IsTournaments(),
                    Raise or Allin => !mode.IsDealerTable(),
                    PlaySideBet or WinSideBet => hasSideBets,
                    Joker => Deck.Of(mode, 9).Any(card => card.IsJoker),
                    BlackJack => mode.IsBlackJack(),
                    >= Flush4Plus and <= StraightFlush4Plus => mode.IsHighCardFlush(),
                    >= HighCard and <= FullHouse => hasOwnCards && !mode.IsBlackJack() && !mode.IsHighCardFlush(),
                    >= Spades and <= Jacks => hasOwnCards,
                    _ => false,
                };
                Assert.True(isPossible && task.Target > 0, $"{task.Type} {task.Target} in {mode}");
                // Single demands that the task's group is a stake of this very game, and its
                // smallest buy-in may take at most a tenth of Rich.
                Assert.InRange(game.Stakes.Single(level => level.GroupId == task.GroupId).MinBuy, 0, Rich / 10);
            }
        }
    }

    static List<Challenge> DailyOf(List<Challenge> tasks, PokerMode mode = PokerMode.Holdem) =>
        tasks.FindAll(task => task.Mode == mode && task.ChallengeSort == ChallengeSort.Daily);

    /// <summary>
    /// Reading goes through World.Run too, as a step of the world like any other access to the
    /// tasks.
    /// </summary>
    List<Challenge> TasksOf(TableWatcher person) => World.Run(() => World.Get<Challenges>().TasksOf(person.Account));
}
