/*
 * Follows casino hold'em from the bets to the payout, with leaving, reconnecting, refused calls
 * and a server stop in between. Dealt brings the players to the open decision with known cards:
 * the first holds aces and has 2 on the ante and 1 on the bonus. A call by him then wins 13 small
 * blinds, and a fold costs 3; these two numbers recur in most tests. Account.Info.Chip is what the
 * server holds and Balance what the player was told, so comparing both shows that he was informed
 * correctly.
 */
namespace Vell.Server.Tests;

/// <summary>The round that all games against the house share, played at casino hold'em.</summary>
public class HouseRoundTests : TableTest
{
    const long BuyIn = 100 * SmallBlind;

    [Fact]
    public void A_round_is_told_in_the_order_the_screen_needs()
    {
        var player = Dealt(players: 1)[0];
        player.Choose(2);
        UntilNext(player, "Clear");

        player.AssertHeard(
            "IsStartGame NewRound BetStart Bet IReady BetStop NewRound DealHoles TableCard BetStart Choice BetStop AllInWar TableCard TableCard "
            + "BetWinners UpdateChips EarnedXp SeedInfo SeedDeck Clear");
        // The ante of 2 wins 2, the bonus of 1 wins 7 for the pair of aces, the call of 4 wins 4,
        // and the last number is their sum.
        Assert.Equal([2 * SmallBlind, 7 * SmallBlind, 4 * SmallBlind, 0, 13 * SmallBlind], player.Last<TrioBetInfo[]>("BetWinners")[0].Bet);
        Assert.Equal(Rich + 13 * SmallBlind, player.Account.Info.Chip);
        // NewRound is told twice in a round, and both must carry the same log id.
        Assert.Single(player.All<GameLogDto>("NewRound").DistinctBy(log => log.Id));
    }

    /// <summary>
    /// A bet must leave enough chips for a call of twice the ante. With 40 chips, 13 + 1 + 26 = 40
    /// is accepted, but 13 + 2 + 26 = 41 is refused as a whole. Negative numbers count as 0,
    /// numbers beyond the open spots are ignored, nothing stands without an ante, and huge numbers
    /// are cut to the limit of 20.
    /// </summary>
    [Theory]
    [InlineData(100, new long[] { 0, 1, 0 }, new long[] { 0, 0, 0 })]
    [InlineData(100, new long[] { }, new long[] { 0, 0, 0 })]
    [InlineData(100, new long[] { -5, long.MinValue }, new long[] { 0, 0, 0 })]
    [InlineData(100, new long[] { 1, -1, 9, 9, 9, 9 }, new long[] { 1, 0, 0 })]
    [InlineData(100, new long[] { long.MaxValue, long.MaxValue }, new long[] { 20, 20, 0 })]
    [InlineData(40, new long[] { 13, 1 }, new long[] { 13, 1, 0 })]
    [InlineData(40, new long[] { 13, 2 }, new long[] { 0, 0, 0 })]
    public void A_bet_keeps_to_the_spots_the_limit_and_the_chips_for_the_call(int buyIn, long[] wish, long[] placed)
    {
        var player = AmongThemselves(PokerMode.CasinoHoldem, buyIn * SmallBlind)[0];
        UntilNext(player, "BetStart");
        player.Bet(wish);
        // With nothing or just 1 placed, a further bet would be allowed and would change the
        // expected numbers.
        if (placed.Sum() > 1)
        {
            // Neither the limit nor the chips for the call can be got round afterwards.
            player.Bet(1, 1);
            // Here the 26 chips left are needed for the call, so even a tip must be refused.
            if (buyIn == 40) player.Table!.TipDealer(player.Seat!);
        }

        Assert.Equal(placed.Select(count => count * SmallBlind), player.Table!.StateFor(player.Account).Sits[0].Bet);
        Assert.Equal((buyIn - placed.Sum()) * SmallBlind, player.Seat!.Chips);
    }

    [Fact]
    public void Calls_out_of_place_change_nothing_and_a_refused_choice_is_offered_again()
    {
        // The second player has not decided, which keeps the window open while the first one's
        // repeated calls arrive.
        var players = Dealt(players: 2);
        var (player, chips) = (players[0], players[0].Seat!.Chips);
        player.Bet(1, 1);
        player.Ready();
        foreach (var choice in (int[])[1, 3, -1, int.MaxValue, -int.MaxValue]) player.Choose(choice);
        Step();
        Assert.Equal((chips, 1), (player.Seat!.Chips, player.Window));

        player.Choose(2);
        // The first valid choice counts. The repeat and the pass after it must not change it, so
        // the other player hears of one choice, worth 4.
        player.Choose(2);
        player.Choose(Choices.Pass);
        Step();
        Assert.Equal(4 * SmallBlind, Assert.Single(players[1].All<TrioBetInfo>("Choice")).Bet[0]);
    }

    [Fact]
    public void Who_lets_the_time_run_out_folds_and_who_never_bets_gives_up_the_seat()
    {
        var player = Dealt(players: 1)[0];
        Until(() => player.Seat is null);

        // The fold costs the ante and the bonus. After that he places no bets, so nothing more is
        // lost before the seat goes.
        Assert.Equal(Rich - 3 * SmallBlind, player.Account.Info.Chip);
        Assert.Equal([3, 4, 5], player.All<HandsMissed>("HandsMissed").Select(warning => warning.Missed));
    }

    [Theory]
    [InlineData(1, true, 13)]
    [InlineData(2, true, 13)]
    [InlineData(1, false, -3)]
    [InlineData(2, false, -3)]
    public void Leaving_neither_loses_a_win_nor_escapes_a_loss(int people, bool calls, int profit)
    {
        var players = Dealt(people);
        if (calls) players[0].Choose(2);
        Tables.SendToLobby(players[0].Account);
        Step();
        // Another player keeps the round going to its normal end. Alone, the leaver must be paid
        // without it.
        if (people > 1) UntilNext(players[1], "Clear", other => other.Choose(2));
        Step();

        Assert.Equal(Rich + profit * SmallBlind, players[0].Account.Info.Chip);
        Assert.Equal(players[0].Account.Info.Chip, players[0].Balance);
    }

    [Theory]
    [InlineData(true, 13)]
    [InlineData(false, -3)]
    public void A_stop_of_the_server_voids_a_running_round_for_who_has_left_it_too(bool calls, int profit)
    {
        var players = Dealt(players: 2);
        if (calls) players[0].Choose(2);
        Tables.SendToLobby(players[0].Account);
        Step();
        // Shows that the stakes have really left the account, or the next check would prove
        // nothing.
        Assert.True(players[0].Account.Info.Chip < Rich);
        // A restart in mid-round brings the stakes back to both, the one who has left included, as
        // if the round had not begun.
        Assert.Equal([Rich, Rich], players.Select(ChipsAfterRestart));

        UntilNext(players[1], "Clear", other => other.Choose(2));
        // Once the round is over its result stands, and a restart must not undo it.
        Assert.Equal(Rich + profit * SmallBlind, ChipsAfterRestart(players[0]));

        long ChipsAfterRestart(TableWatcher player)
        {
            // The changes are written first, and then a second Accounts reads them as a restarted
            // server would. The running World keeps its own accounts.
            World.Accounts.WriteChanges();
            return new Accounts(World).Find(player.Account.Id)!.Info.Chip;
        }
    }

    [Fact]
    public void A_leaver_is_paid_when_the_last_spectator_goes_too()
    {
        var (player, spectator) = (Dealt(players: 1)[0], Person());
        Tables.Join(spectator.Account, player.Table!.Info.RoomId, "sesame");
        player.Choose(2);
        Tables.SendToLobby(player.Account);
        // Until now the spectator kept the table occupied, so the round could play on after the
        // player left. With nobody there it has to be settled at once.
        Tables.SendToLobby(spectator.Account);
        Step();

        Assert.Equal(Rich + 13 * SmallBlind, player.Balance);
    }

    [Fact]
    public void Bets_go_back_to_who_leaves_before_the_deal_and_standing_up_waits_for_the_result()
    {
        var players = AmongThemselves(PokerMode.CasinoHoldem, BuyIn, BuyIn);
        UntilNext(players[0], "BetStart");
        Array.ForEach(players, player => player.Bet(5, 5));
        Tables.SendToLobby(players[0].Account);
        players[1].Table!.StandUp(players[1].Seat!);
        Until(() => players[1].Seat is null);

        // The first left before the deal and has everything back. The second stood up with 10 at
        // stake, keeps the seat until the result and loses by not calling.
        Assert.Equal((Rich, Rich - 10 * SmallBlind), (players[0].Balance, players[1].Balance));
    }

    [Fact]
    public void Who_comes_back_or_watches_finds_the_round_as_it_stands()
    {
        var (player, spectator) = (Dealt(players: 1)[0], Person());
        World.Sessions.End(player.Account.Session!);
        Step(4);
        player.Connect();
        Tables.Join(spectator.Account, player.Table!.Info.RoomId, "sesame");
        Step();

        var (own, watched) = (player.Last<TableState>("JoinOk"), spectator.Last<TableState>("JoinOk"));
        // The returning player gets the three open board cards and his own hand, but nothing of
        // the dealer's.
        Assert.Equal(("Ks,8d,3c", "", 1, "As,Ah"), (own.Cards, own.Multipliers!.DealerCards, own.Step, own.Sits[0].Cards));
        Assert.Equal([2 * SmallBlind, SmallBlind, 0], own.Sits[0].Bet);
        // About four seconds of the decision have gone by, so the time does not start again on
        // return.
        Assert.InRange(own.TurnFillAmount, 4, 5);
        // A spectator must find the hole cards in neither the seats nor the log.
        Assert.Equal(("", "", ""), (watched.Sits[0].Cards, watched.Log!.Sits[0].Cards[0], watched.Log.DealerCards));
        player.Choose(2);
        UntilNext(player, "Clear");
        Assert.Equal(Rich + 13 * SmallBlind, player.Balance);
    }

    [Fact]
    public void Who_sits_down_while_bets_are_taken_plays_that_round()
    {
        var (first, late) = (AmongThemselves(PokerMode.CasinoHoldem, BuyIn)[0], Person());
        UntilNext(first, "BetStart");
        Step(5);
        Tables.Join(late.Account, first.Table!.Info.RoomId, "sesame");
        first.Table.Sit(late.Account, 2, BuyIn);
        Step();
        // Whoever sits down late gets the time that is left, not a full window.
        Assert.InRange(late.Last<BetStartInfo>("BetStart").TimeLeft, 9, 10);

        late.Bet(1);
        UntilNext(late, "DealHoles");
        // Just the late player has bet, so cards go to seat 2 and the dealer, who is told as -1.
        Assert.Equal([2, -1], late.Last<DealHolesInfo>("DealHoles").Sits);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_has_too_little_left_for_a_round_buys_in_again_or_gets_up(bool rebuys)
    {
        var player = AmongThemselves(PokerMode.CasinoHoldem, 40 * SmallBlind)[0];
        (player.Account.Settings.AutoReBuy, player.Account.Settings.AutoTopOff) = (rebuys, false);
        // A jack-high hand loses to the dealer's kings: 13 on the ante and 26 on the call leave 1
        // of the 40, too little for another round.
        Force(player, "Ks 8d 3c 2h 7s", "Js 4h");
        player.Table!.Dealer.Deck.ForcedHoles[FairDeck.DealerSeat] = ["Kd", "Qd"];
        UntilNext(player, "Clear", person =>
        {
            person.Bet(13);
            person.Ready();
            person.Choose(2);
        });
        Step(1);

        // Buying in again moves chips to the table but loses none, so the balance is the same
        // either way. Without it the seat is gone and its chips are null.
        Assert.Equal((rebuys ? 40 * SmallBlind : null, Rich - 39 * SmallBlind), (player.Seat?.Chips, player.Balance));
    }

    /// <summary>Each has bet an ante of two and a bonus of one, and is asked to call. The first holds aces against the dealer's kings.</summary>
    TableWatcher[] Dealt(int players)
    {
        var people = AmongThemselves(PokerMode.CasinoHoldem, [.. Enumerable.Repeat(BuyIn, players)]);
        // Just the first player's cards are known, so results of the others cannot be foretold.
        Force(people[0], "Ks 8d 3c 2h 7s", "As Ah");
        people[0].Table!.Dealer.Deck.ForcedHoles[FairDeck.DealerSeat] = ["Kd", "Qd"];
        // Returns with the decision still open: the caller has to choose before the time runs out,
        // or the hand is folded.
        Until(() => people[0].Window == 1, person =>
        {
            person.Bet(2, 1, 0);
            person.Ready();
        });
        return people;
    }
}
