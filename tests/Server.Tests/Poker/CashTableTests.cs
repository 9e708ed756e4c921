/*
 * Plays cash-table hands with people and bots, and compares what the people were told with what
 * accounts, seats and tables hold. A test usually seats people with AmongThemselves, fixes the
 * board and the hole cards with Force, and then lets UntilNext or Until run the world up to a
 * message or a condition, while a callback such as Shove or Call acts for the people. Forced cards
 * must be set before the hand they are meant for. A person's index in the list is also the seat
 * number. Info.Chip includes the chips at the table, so a profit is Info.Chip minus Rich.
 */
namespace Vell.Server.Tests;

public class CashTableTests : TableTest
{
    const long Stack = 50 * BigBlind;

    public static TheoryData<PokerMode> Modes => [.. PokerHandTests.Modes];

    /// <summary>
    /// Walks at random through 6000 steps with a fixed seed, so a failure in the walk comes back on
    /// the next run. The three people differ on purpose: the first plays for the jackpot, the
    /// second tops off automatically, the third does neither.
    /// </summary>
    [Theory]
    [MemberData(nameof(Modes))]
    public void Whatever_people_do_among_bots_their_screens_agree_with_the_server(PokerMode mode)
    {
        World.Switches.AreTasksPaused = false;
        TableWatcher[] people = [Person(level: 1), Person(level: 1), Person()];
        Array.ForEach(people, person => person.Account.Info.Chip = 100 * Rich);
        Array.ForEach(people, person => World.Sessions.Refresh(person.Account));
        people[0].Account.Settings.Jackpot = people[1].Account.Settings.AutoTopOff = true;
        World.Commands.Run($"openmode {mode}"); // two rare games share a place in the lobby
        var random = new Random(1);
        for (var step = 0; step < 6000; step++)
        {
            var person = people[random.Next(people.Length)];
            var (account, table, seat) = (person.Account, person.Table, person.Seat);
            // The order of the arms matters. Whoever has no seat matches the first arm with any
            // draw below 200, so the later arms below 200 can use table and seat without a check.
            // With an offer open, 24 to 69 folds, 70 to 149 raises and 201 to 599 calls, while 150
            // to 200 does nothing and lets the turn run on.
            switch (random.Next(600))
            {
                case < 200 when seat is null: Tables.QuickJoin(account, Wish(mode)); break;
                case 0: World.Sessions.ToLobby(account.Session!); break;
                case 1: table!.StandUp(seat!); break;
                case 2: Tables.FoldJump(account); break;
                case < 8: person.Connect(); break;
                case < 12: table!.TipDealer(seat!); break;
                case < 16: table!.SendChips(seat!, random.Next(9)); break;
                // Targets run from -2 to 10, past both ends of the seat numbers 0 to 8 that
                // SendChips draws from.
                case < 20: table!.SendGift(seat!, RoomGiftType.Emoji, 1, random.Next(-2, 11)); break;
                case < 24: table!.Poker!.Hand?.ShowCards(seat!); break;
                case < 70 when person.Offer is not null: person.Act(ActionType.Fold); break;
                // One raise in eight asks for more than anybody owns. The others ask for 0 to 7
                // big blinds, so amounts below the smallest legal raise occur too.
                case < 150 when person.Offer is not null: person.Act(ActionType.Raise, random.Next(8) == 0 ? long.MaxValue : random.Next(8) * BigBlind); break;
                case > 200 when person.Offer is not null: Call(person); break;
            }
            Step();
        }
        // A walk in which somebody hardly played would prove little, so each person must have
        // heard of more than 15 decks and 3 wins.
        Array.ForEach(people, person => World.Sessions.ToLobby(person.Account.Session!));
        Step();
        Assert.All(people, person => Assert.True(person.Count("SeedDeck") > 15 && person.Count("Winners") > 3, "Too few hands were played."));
    }

    /// <summary>
    /// Stacks of 20, 30 and 50 big blinds all go in. The main pot is 3 * 20 = 60 and goes to the
    /// aces, the side pot is 2 * 10 = 20 and goes to the kings, and the last 20 of seat 2 are not
    /// called and come back.
    /// </summary>
    [Fact]
    public void An_all_in_with_a_side_pot_is_told_in_the_order_the_screen_needs()
    {
        var players = AmongThemselves(PokerMode.Holdem, 20 * BigBlind, 30 * BigBlind, Stack);
        Force(players[0], "2c 7d 9h Js 3c", "As Ah", "Ks Kh", "Qs Qh");
        UntilNext(players[0], "Clear", Shove);

        // Winners comes twice, once for each pot. The three TableCard messages follow each other
        // with no MarkTurn between them, since nobody has chips left to bet with. MarkTurn is
        // heard for all three players, but RaiseOption just once.
        players[0].AssertHeard(
            "IsStartGame NewRound TurnChanged PA PA DealHoles MarkTurn RaiseOption PA MarkTurn PA MarkTurn PA MakePot VellToVell AllInWar "
            + "TableCard TableCard TableCard MakeTax TaxPayCollectable Winners Winners UpdateChips EarnedXp SetJp SeedInfo SeedDeck Clear");
        const long MainRake = 60 * BigBlind * 3 / 100, SideRake = 20 * BigBlind * 3 / 100;
        // In big blinds and before rake, seat 0 gets 60 for 20, seat 1 gets 20 for 30, and seat 2
        // loses the 30 that were called. Each pot bears its own 3 percent.
        Assert.Equal([40 * BigBlind - MainRake, -10 * BigBlind - SideRake, -30 * BigBlind], players.Select(player => player.Account.Info.Chip - Rich));
    }

    /// <summary>
    /// The digits in townsfolk are the seats that count as bots. Seat 0 wins one full stack from
    /// each of the two others, so with "1" half of the win came from a bot and counts, with "12"
    /// all of it, and with "" nothing. With "0" the winner is the bot, and then the losses of the
    /// people count in full.
    /// </summary>
    [Theory]
    [InlineData(true, "", 0, 0)]
    [InlineData(false, "", 0, 0)]
    [InlineData(true, "1", 0.5, 0)]
    [InlineData(false, "12", 1, 0)]
    [InlineData(true, "0", 0, 1)]
    public void What_players_win_from_each_other_counts_nowhere(bool isOfHouse, string townsfolk, double winnersShare, double losersShare)
    {
        var players = isOfHouse ? AtTheHouse(PokerMode.Holdem, Stack, Stack, Stack) : AmongThemselves(PokerMode.Holdem, Stack, Stack, Stack);
        players[0].Table!.Record.Level = Tables.LobbyItems.Find(game => game.Mode == PokerMode.Holdem)!.Stakes[4];
        Force(players[0], "2c 7d 9h Js 3c", "As Ah", "Ks Kh", "Qs Qh");
        UntilNext(players[0], "DealHoles");
        // The marks are set after the deal and before anybody shoves, so they hold when the hand
        // is settled.
        foreach (var (sitNo, player) in players.Index()) player.Account.IsBot = townsfolk.Contains($"{sitNo}");
        players[0].Table!.Bots.Keep(townsfolk.Length); // nobody else comes, and none of these leaves
        UntilNext(players[0], "Clear", Shove);

        var (winner, loser) = (players[0].Account, players[2].Account);
        // The win is already net of rake. A tenth of the counted part must be banked and a
        // twentieth must go into the chip box; for the loser it is a twentieth of the lost stack.
        var counted = (long)((winner.Info.Chip - Rich) * winnersShare);
        Assert.Equal((counted, counted / 10), (winner.Info.League.SeasonTotalChip, winner.Peek<BankedChips>()?.Chips ?? 0));
        Assert.Equal((counted / 20, Stack / 20 * losersShare), (winner.Info.ChipBox.Current, loser.Info.ChipBox.Current));
        // Without townsfolk the winner and the losers alike earn 2 * 2 = 4. With a bot at the
        // table the winner earns 5 * 6 = 30 and a losing person 2 * 6 = 12.
        foreach (var player in players.Where(player => !player.Account.IsBot))
            Assert.Equal(townsfolk == "" ? 2 * 2 : (player == players[0] ? 5 : 2) * 6, player.Last<XpEarneds>("EarnedXp").XpEarned);
    }

    /// <summary>
    /// An offer's Max is a total for the street: the chips behind plus the bet already made. Chips
    /// that leave or reach the seat during the turn must therefore change the open offer as well.
    /// </summary>
    [Fact]
    public void Who_gives_chips_away_or_gets_some_in_his_turn_is_offered_what_is_left()
    {
        var players = AmongThemselves(PokerMode.Holdem, Stack, Stack);
        Until(() => players[0].Offer is not null);
        players[0].Table!.TipDealer(players[0].Seat!);
        players[0].Table!.SendGift(players[0].Seat!, RoomGiftType.Emoji, 1, GiftTarget.Dealer);
        // Zero seconds pass, so it is still the same turn when the offer is read again.
        Step(0);
        Assert.True(players[0].Seat!.Chips < Stack - SmallBlind);
        Assert.Equal(players[0].Seat!.Chips + players[0].Seat!.InHand!.Bet, players[0].Offer!.Max);
        players[1].Table!.SendChips(players[1].Seat!, players[0].Seat!.SitNo);
        Step(0);
        Assert.Equal(players[0].Seat!.Chips + players[0].Seat!.InHand!.Bet, players[0].Offer!.Max);
        // The sender is not on turn, so a change to his stack must not bring him an offer.
        Assert.Null(players[1].Offer);
    }

    /// <summary>
    /// Seat 0 never acts while seat 1 calls. The warnings count 1, 2, 3 before the seat is gone,
    /// and the one who is left hears that no game is running.
    /// </summary>
    [Fact]
    public void Who_keeps_missing_hands_is_warned_and_loses_the_seat()
    {
        var players = AmongThemselves(PokerMode.Holdem, Stack, Stack);
        Until(() => players[0].Seat is null, player => { if (player == players[1]) Call(player); });
        Step();
        Assert.Equal([1, 2, 3], players[0].All<HandsMissed>("HandsMissed").Select(warning => warning.Missed));
        Assert.False(players[1].Last<bool>("IsStartGame"));
    }

    [Fact]
    public void A_player_comes_back_to_his_turn_and_sees_only_his_own_cards()
    {
        var players = AmongThemselves(PokerMode.Omaha, Stack, Stack);
        Until(() => players[0].Offer is not null);
        World.Sessions.End(players[0].Account.Session!);
        Step(6);
        players[0].Connect();
        Step(0);

        var state = players[0].Last<TableState>("JoinOk");
        // The 6 are the seconds that passed while he was away: the turn went on without him. He
        // has posted the small blind, so one more small blind makes the call.
        Assert.Equal((0, 6, SmallBlind), (state.Turn, (int)state.TurnFillAmount, state.CurrentPlayerRaiseOption!.Call));
        // The rival's cards must be blank in the seats as well as in the log, and the seed stays
        // null, since it is told only after the hand.
        Assert.Equal([players[0].Last<DealHolesInfo>("DealHoles").Cards, ""], state.Sits.Select(sit => sit.Cards));
        Assert.Equal("", state.Log!.Sits.Single(sit => sit.SitNo == 1).Cards[0]);
        Assert.Null(state.Log.Seed);
        Assert.Equal(Rich - SmallBlind, players[0].Balance);
        Assert.Equal([true, false], players[1].All<SitState>("SitState").Select(news => news.IsDisconnect));
    }

    /// <summary>
    /// Seats 0 and 1 are all in when seat 2 leaves and gives up his big blind. Seat 0 then leaves
    /// as well but still wins with the aces. In big blinds the pot is 50 + 50 + 1 = 101 and the
    /// rake 3, so his profit is 50 + 1 - 3 = 48.
    /// </summary>
    [Fact]
    public void Leaving_forfeits_the_bets_but_not_an_all_in_that_is_already_called()
    {
        var players = AmongThemselves(PokerMode.Holdem, Stack, Stack, Stack);
        Force(players[0], "2c 7d 9h Js 3c", "As Ah", "Ks Kh", "Qs Qh");
        Until(() => players[2].Offer is not null, Shove);
        World.Sessions.ToLobby(players[2].Account.Session!);
        Step();
        World.Sessions.ToLobby(players[0].Account.Session!);
        Step();
        Assert.Equal([Stack + BigBlind - 3 * BigBlind, -Stack, -BigBlind], players.Select(player => player.Balance - Rich));
    }

    /// <summary>
    /// Seat 1 loses his whole stack each time. With enough left he is seated again if he wants
    /// that, and otherwise gets up. Owning Stack + 1 leaves him a single chip, which buys no seat,
    /// so the store opens instead. Buying in again does not change Info.Chip, so owned - Stack
    /// holds in all three cases.
    /// </summary>
    [Theory]
    [InlineData(true, Rich, "ReSit")]
    [InlineData(false, Rich, "SitOut")]
    [InlineData(true, Stack + 1, "OpenStore")]
    public void A_player_without_chips_buys_in_again_or_gets_up(bool autoReBuy, long owned, string outcome)
    {
        var players = AmongThemselves(PokerMode.Holdem, Stack, Stack);
        (players[1].Account.Settings.AutoReBuy, players[1].Account.Info.Chip) = (autoReBuy, owned);
        players[1].Listen();
        Tables.Join(players[1].Account, players[1].Table!.Info.RoomId, null);
        Force(players[0], "2c 7d 9h Js 3c", "As Ah", "Ks Kh");
        UntilNext(players[1], outcome, Shove);
        Assert.Equal((outcome == "ReSit", owned - Stack), (players[1].Seat is not null, players[1].Account.Info.Chip));
    }

    [Fact]
    public void Who_gets_up_with_many_chips_must_bring_them_back_for_a_while()
    {
        var player = AmongThemselves(PokerMode.Holdem, Stack)[0];
        // Asks for a single chip, so the stack that comes out is the least the table accepts from
        // him at that moment.
        long SitWithLittle()
        {
            Assert.Null(player.Table!.Sit(player.Account, 3, 1));
            return player.Seat!.Chips;
        }
        player.Table!.StandUp(player.Seat!);
        Assert.Equal(Stack, SitWithLittle());
        player.Table.StandUp(player.Seat!);
        // After 301 seconds the memory of the 50 big blinds is gone and the ordinary minimum of 20
        // applies.
        Step(301);
        Assert.Equal(20 * BigBlind, SitWithLittle());
    }

    /// <summary>
    /// The same royal flush is dealt twice. It pays nothing while the setting is off; once it is
    /// on, the reward is the least prize plus about one small blind by which the jackpot has grown.
    /// </summary>
    [Fact]
    public void The_jackpot_pays_only_those_who_play_for_it()
    {
        var players = AmongThemselves(PokerMode.Holdem, Stack, Stack);
        Force(players[0], "Qs Js Ts 2d 3c", "As Ks");
        UntilNext(players[0], "Clear", Call);
        Assert.Equal(0, players[0].Count("JackPotWinner"));

        players[0].Account.Settings.Jackpot = true;
        Force(players[0], "Qs Js Ts 2d 3c", "As Ks");
        UntilNext(players[0], "Clear", Call);
        var grown = players[0].Last<JackpotWinnerInfo>("JackPotWinner").Reward - JackpotRules.Of(PokerMode.Holdem)!.Least * SmallBlind;
        Assert.InRange(grown, 0.95 * SmallBlind, 1.2 * SmallBlind);
        Assert.Equal(players[0].Balance, players[0].Account.Info.Chip);
    }

    [Fact]
    public void A_king_who_wins_four_hands_takes_the_antes()
    {
        var players = AmongThemselves(PokerMode.KingOfTable, Stack, Stack);
        for (var hand = 0; hand < 4; hand++)
        {
            Force(players[0], "2c 7d 9h Js 3c", "Ks Kh", "As Ah");
            UntilNext(players[0], "Clear", Call);
        }
        var news = players[0].All<long[]>("KingOfTheTable");
        // In this message index 0 is the king's seat, 2 the number of hands won in a row, 3 the
        // jackpot, and 4 turns to 1 when it is paid out.
        Assert.Equal([(1, 1, 0), (1, 2, 0), (1, 3, 0), (1, 4, 1)], news.Select(king => (king[0], king[2], king[4])));
        // Four hands with two antes of one small blind each make 8.
        Assert.Equal(8 * SmallBlind, news[^1][3]);
        // Chips only move between the two players and the rake, so with the rake added back the
        // total is what they brought.
        Assert.Equal(2 * Rich, players.Sum(player => player.Account.Info.Chip) + players[0].All<long>("MakeTax").Sum());
    }

    [Fact]
    public void What_people_have_paid_into_a_kings_jackpot_outlasts_a_void_round()
    {
        var player = AmongThemselves(PokerMode.KingOfTable, Stack, Stack)[0];
        UntilNext(player, "Clear", Call);
        UntilNext(player, "DealHoles");
        World.Run(() => Tables.VoidRounds([player.Table!], []));
        // The finished hand leaves its two antes in the jackpot. Those of the hand that was broken
        // off after the deal are not in it.
        Assert.Equal(2 * SmallBlind, player.Table!.King!.State()[3]);
    }

    /// <summary>
    /// The townsman folds his big blind and the two people play for their stacks. The winner gains
    /// about a whole stack, but for the crown only the folded big blind counts, less at most a
    /// tenth.
    /// </summary>
    [Fact]
    public void Where_townsfolk_play_only_what_they_lost_counts_for_the_crown()
    {
        var players = AmongThemselves(PokerMode.KingOfTable, Stack, Stack, Stack);
        MakeTownsman(players[2]);
        Force(players[0], "2c 7d 9h Js 3c", "Ks Kh", "As Ah");
        UntilNext(players[0], "Clear", player =>
        {
            if (player.Account.IsBot) player.Act(ActionType.Fold);
            else Shove(player);
        });
        var won = players[1].Account.Info.Chip - Rich;
        Assert.InRange(won, Stack - 5 * BigBlind, Stack + BigBlind);
        Assert.InRange(players[0].Last<long[]>("KingOfTheTable")[1], BigBlind * 9 / 10, BigBlind);
    }

    [Fact]
    public void Nobody_carries_a_crown_that_people_won_from_each_other_to_the_townsfolk_or_back()
    {
        var players = AmongThemselves(PokerMode.KingOfTable, Stack, Stack);
        var table = players[0].Table!;
        players[0].Account.Settings.AutoReBuy = true;
        ForceAces();
        // The first round brings a bot to a table of people, the second takes it away again.
        // Either change must clear the crown before the next hand's antes, though seat 1 has just
        // won it. Seat 0 loses his stack each time and needs AutoReBuy to go on.
        foreach (var townsfolk in (int[])[1, 0])
        {
            UntilNext(players[0], "Clear", Shove);
            Assert.Equal(players[1].Seat, table.King!.Wearer);
            table.Bots.Keep(townsfolk);
            ForceAces();
            UntilNext(players[0], "KingOfTheTableAnte");
            Assert.Equal([-1, 0, 0], table.King.State()[..3]);
        }

        // The remaining places all get 4d 5s, which makes no pair on this board, so the aces win
        // wherever the bot sits.
        void ForceAces() => Force(players[0], "2c 7d 9h Js 3c", ["Ks Kh", "As Ah", .. Enumerable.Repeat("4d 5s", table.Info.MaxPlayers - 2)]);
    }

    /// <summary>
    /// An ante stays in the jackpot only if two things hold: a person began the hand and somebody
    /// watched it end. Table 0 first lacks the watcher, and table 1 lacks the player, so both stay
    /// at 0. With the onlooker moved to table 0 both hold, and one hand leaves 2 to 7 small blinds.
    /// </summary>
    [Fact]
    public void A_kings_jackpot_holds_the_antes_of_the_hands_that_a_person_began_and_somebody_saw_the_end_of()
    {
        var (player, onlooker) = (Person(), Person());
        var tables = Tables.All.Where(table => table.Info.Mode == PokerMode.KingOfTable && table.Seats.Count is > 2 and < 6).ToList();
        long Jackpot(int table) => tables[table].King!.State()[3];
        void PlayBriefly()
        {
            Tables.Join(player.Account, tables[0].Info.RoomId, null);
            tables[0].Sit(player.Account, Enumerable.Range(0, 7).First(sitNo => tables[0].SeatAt(sitNo) is null), 0);
            UntilNext(player, "DealHoles");
            World.Sessions.ToLobby(player.Account.Session!);
            Step();
        }

        Tables.Join(onlooker.Account, tables[1].Info.RoomId, null);
        for (var hand = 0; hand < 5; hand++) PlayBriefly();
        UntilNext(onlooker, "Clear");
        Assert.Equal((0, 0), (Jackpot(0), Jackpot(1)));

        Tables.Join(onlooker.Account, tables[0].Info.RoomId, null);
        PlayBriefly();
        UntilNext(onlooker, "Clear");
        Assert.InRange(Jackpot(0) / tables[0].Info.SmallBlind, 2, 7);
        Until(() => tables[0].King!.Wearer is not null); // a split pot leaves the throne free
        tables[0].StandUp(tables[0].King!.Wearer!);
        // The throne is free once its wearer gets up, and the jackpot does not wait for the next
        // king.
        Assert.Equal(0, Jackpot(0));
    }

    [Fact]
    public void No_two_bots_at_a_table_have_the_same_face()
    {
        foreach (var table in Tables.All.Where(table => table.Info.MaxPlayers == 9))
        {
            table.Bots.Add(9);
            Assert.Distinct(table.Seats.Select(seat => seat.Account.Info.PictureUrl));
        }
    }

    /// <summary>
    /// Without an onlooker no hand starts within a minute. A spectator gets a deal with seat -1 and
    /// no cards, and a free seat is kept for him. After he has left, even an hour must not change
    /// the seats, which the text written before and after shows.
    /// </summary>
    [Fact]
    public void Bots_make_room_for_a_spectator_and_play_only_while_somebody_looks()
    {
        var (person, table) = (Person(), Tables.All.First());
        table.Bots.Add(9);
        Step(60);
        Assert.Null(table.Poker!.Hand);

        Tables.Join(person.Account, table.Info.RoomId, null);
        UntilNext(person, "DealHoles");
        Assert.True(table.HasFreeSeat);
        Assert.Equal((-1, ""), (person.Last<DealHolesInfo>("DealHoles").SitNo, person.Last<DealHolesInfo>("DealHoles").Cards));

        World.Sessions.ToLobby(person.Account.Session!);
        Step();
        var seats = Json.WriteWhole(table.SeatList());
        Step(3600);
        Assert.Equal(seats, Json.WriteWhole(table.SeatList()));
    }

    /// <summary>
    /// The winner starts one point short of the next level, so any experience from this hand lifts
    /// him. The chips of the reward are already in the amount told after the hand, while LevelDiff
    /// stays at 1 to show that something is left to collect.
    /// </summary>
    [Fact]
    public void A_new_level_is_paid_at_once_and_its_reward_is_left_to_collect()
    {
        var players = AmongThemselves(PokerMode.Holdem, Stack, Stack);
        var (winner, info) = (players[0], players[0].Account.Info);
        (info.LevelInfo.Level, info.LevelInfo.Current, info.LevelInfo.Xp) = (9, 9, Progress.XpToLeave(9) - 1);
        Force(winner, "2c 7d 9h Js 3c", "As Ah", "Ks Kh");
        UntilNext(winner, "Clear", Call);
        var (news, result) = (winner.Last<LevelUpInfo>("LevelUp"), winner.Last<UpdateChipsInfo[]>("UpdateChips").Single(seat => seat.SitNo == 0));
        Assert.True(news is { Chip: > 0, Gold: > 0 });
        Assert.Equal(Rich + result.Profit + news.Chip, result.ChipAmount);

        World.Sessions.ToLobby(winner.Account.Session!);
        Step();
        var told = winner.Last<CurrentUserInfo>("CurrentUserInfo");
        Assert.Equal((HouseSettings.StartGold + news.Gold, 1), (told.Gold, told.LevelInfo.LevelDiff));
    }

    [Theory]
    [InlineData(PokerMode.Holdem)]
    [InlineData(PokerMode.SitNGo)]
    public void Chips_at_a_table_buy_nothing_else(PokerMode mode)
    {
        var player = AmongThemselves(mode, Stack, Stack)[0].Account;
        Step(3);
        // The refusals are tried first and the exact amount last, so the closing check on chips
        // and gold also shows that a refused charge took nothing.
        Assert.Equal(ErrorMessageCode.NotEnoughChips, World.Cashier.Charge(player, Rich - Stack + 1)?.ErrorMessageCode);
        Assert.Equal(ErrorMessageCode.NotEnoughGold, World.Cashier.Charge(player, 1, HouseSettings.StartGold + 1)?.ErrorMessageCode);
        Assert.Throws<ArgumentOutOfRangeException>(() => World.Cashier.Charge(player, -1));
        Assert.Null(World.Cashier.Charge(player, Rich - Stack));
        Assert.Equal((Stack, HouseSettings.StartGold), (player.Info.Chip, player.Info.Gold));
    }

    [Fact]
    public void Among_bots_the_first_hand_comes_soon_and_the_others_briskly()
    {
        const int Hands = 120;
        var (player, start) = (Person(), Time.GetUtcNow());
        player.Account.Info.Chip = 100 * Rich;
        Tables.QuickJoin(player.Account, Wish(seats: 9));
        World.Commands.Run("bots 8");
        UntilNext(player, "DealHoles");
        Assert.InRange((Time.GetUtcNow() - start).TotalSeconds, 0, 3);

        while (player.Count("Clear") < Hands)
        {
            // In small steps, since a pause that begins during a step is counted from its end.
            for (var step = 0; step < 1000; step++)
            {
                // Calls cheap offers in every third hand and folds the rest, so the pace is
                // measured both with and without him in the hand.
                if (player.Offer is { } offer) player.Act(offer.Call <= BigBlind && player.Count("Clear") % 3 == 0 ? ActionType.Call : ActionType.Fold);
                Step(0.05);
            }
        }
        // A batch of 1000 steps is 50 seconds long and can run past 120 hands, so the averages
        // divide by the hands really finished.
        Assert.InRange((Time.GetUtcNow() - start).TotalSeconds / player.Count("Clear"), 15, 38);
        Assert.InRange((double)player.All<TableCardInfo>("TableCard").Count(street => street.Type == "flop") / player.Count("Clear"), 0.4, 0.9);
    }
}
