/*
 * Plays whole rounds against the real server and compares the client's history with what the
 * server dealt, took and paid. PlayRound runs a round to its end, after which DealerChat.Last is
 * the log under test, and its callback lets a test step in while the round is running. FairCheck
 * then works out from the logged seeds whether the cards were dealt as announced. Rounds differ
 * from run to run, so several tests repeat them until one reaches the showdown they need.
 */
using Avalonia.Input;

namespace Vell.Client.Tests;

/// <summary>Rounds against the real server: the history must say what was dealt and paid.</summary>
public class RecordingTests : PlayingRoundsTest
{
    /// <summary>
    /// Keeps the modes where players meet each other; those against the dealer have a test of their
    /// own below.
    /// </summary>
    public static TheoryData<PokerMode> PokerModes => [.. Enum.GetValues<PokerMode>().Where(mode => mode >= 0 && !mode.IsDealerTable())];

    static GameLogDto Log => DealerChat.Last!;
    static LogSitDto Own => Log.Sits.Single(seat => seat.UserId == Values.MyInfo.UserId);

    /// <summary>Of the round that has just ended.</summary>
    List<UpdateChipsInfo> Results => Json.Read<List<UpdateChipsInfo>>(Pushed("UpdateChips").Last())!;

    [AvaloniaTheory, MemberData(nameof(PokerModes))]
    public void A_poker_hand_is_recorded_as_the_server_played_it(PokerMode mode)
    {
        Join(mode);
        // Repeats until a hand is contested to the end. The hands before it are checked as well,
        // which covers those won without a showdown.
        do
        {
            PlayRound();
            var hand = OnServer(account => Server.World.Tables.TableOf(account)!.Poker!.Hand!.Rules);
            Assert.Equal((mode, string.Join(',', hand.Board), LogRecorder.Showdown), (Log.Type, Log.Cards, Log.Step));
            // This has to come before the Zip, which stops at the shorter list and would pass over
            // a missing seat.
            Assert.Equal(hand.Seats.Select(part => part.SitNo), Log.Sits.Select(seat => seat.SitNo));
            foreach (var (part, seat) in hand.Seats.Zip(Log.Sits))
            {
                // The own cards are seen in any case, those of others if the hand was contested
                // and they did not fold. For the rest the log must hold an empty text.
                var isSeen = seat == Own || !hand.IsUncontested && !part.IsFolded;
                Assert.Equal((isSeen ? string.Join(',', part.Cards) : "", part.IsFolded), (seat.Cards[0], seat.IsFold));
                Assert.Equal(part.Streets.Select(street => street.Action), Enumerable.Range(0, 4).Select(street => seat.Get(street).Action));
                Assert.Equal(part.Paid, seat.BetTrio().Sum());
                if (isSeen) Assert.Equal(hand.Rank(part).Id, seat.Get(LogT.HandId));
            }
            Assert.All(Results, result => Assert.Equal(result.Profit, Net(result.SitNo)));
            // A hand won without a contest reveals no seed, so nothing can be checked and the
            // verdict is Closed.
            Assert.Equal((hand.IsUncontested ? FairVerdict.Closed : FairVerdict.Fair, hand.IsUncontested), (new FairCheck(Log).Verdict, Log.Seed is null));
        }
        while (!Log.IsAllinWar);
    }

    [AvaloniaTheory]
    [InlineData(PokerMode.CasinoHoldem, 9), InlineData(PokerMode.CaribbeanStud, 10), InlineData(PokerMode.Trio, 6), InlineData(PokerMode.BlackJack, 0)]
    [InlineData(PokerMode.CaribbeanHoldem, 9), InlineData(PokerMode.Ultimate, 9), InlineData(PokerMode.HoldemBonus, 9)]
    [InlineData(PokerMode.WildCardStud, 10), InlineData(PokerMode.Ridem, 6), InlineData(PokerMode.HighCardFlush, 14)]
    [InlineData(PokerMode.Holdem357, 7)]
    [InlineData(PokerMode.Baccarat, 0), InlineData(PokerMode.DragonTiger, 0)]
    public void A_round_against_the_dealer_is_recorded_as_it_was_dealt_and_paid(PokerMode mode, int cardsSeen)
    {
        Join(mode);
        // The panel is open from the start, so it has to follow both rounds live.
        Viewers.HandHistory.Show();
        for (var round = 0; round < 2; round++)
        {
            PlayRound();
            Assert.Equal(Results.Select(result => (result.SitNo, result.Profit)), Log.Sits.Select(seat => (seat.SitNo, seat.Profit(isTrio: true, 0))));
            Assert.Equal(Results.Single(result => result.SitNo == Own.SitNo).Profit, Viewers.HandHistory.Rows[Own.SitNo].Profit.Amount);
            // Stakes past the named spots would be counted in the profit but have no name to be
            // shown under.
            Assert.DoesNotContain(Own.BetTrio().Skip(Log.SpotNames.Length), stake => stake != 0);
            var check = new FairCheck(Log);
            // The given number is the least that the viewer must have seen, as more players mean
            // more cards. A 0 stands for games whose deal cannot be checked.
            Assert.Equal((cardsSeen > 0 ? FairVerdict.Fair : FairVerdict.Closed, true), (check.Verdict, check.Seen.Length >= cardsSeen));
            AssertRanks(mode);
        }
    }

    [AvaloniaTheory]
    [InlineData(PokerMode.Holdem), InlineData(PokerMode.CasinoHoldem)]
    public void A_round_that_is_joined_again_is_kept_once_and_still_adds_up(PokerMode mode)
    {
        Join(mode);
        // Ends with a round that was both cut and played to the showdown. The flag is reset each
        // time, since a cut in an earlier round proves nothing about the last one.
        for (var isCut = false; !isCut || !Log.IsAllinWar;)
        {
            isCut = false;
            PlayRound(meanwhile: () =>
            {
                // Waits for the first street after the start with the player still in the round,
                // and cuts it once. Rejoining in the middle must continue the same log and not add
                // another.
                if (isCut || DealerChat.Last is not { Step: 1 } || !Room.CurrentUserIsInRound) return;
                var rounds = DealerChat.Logs.Count;
                Rejoin();
                Assert.Equal(rounds, DealerChat.Logs.Count);
                isCut = true;
            });
        }
        // Against the dealer the log works out the profit itself; among players it is what was won
        // less what was staked.
        Assert.All(Results, result => Assert.Equal(result.Profit, mode.IsDealerTable() ? Seat(result.SitNo).Profit(isTrio: true, 0) : Net(result.SitNo)));
        Assert.Equal(FairVerdict.Fair, new FairCheck(Log).Verdict);
    }

    [AvaloniaFact]
    public void A_stacked_deck_fails_the_check()
    {
        Join(PokerMode.Holdem);
        do
        {
            // Given again before each round, until a hand shows the whole stacked board and
            // reaches the showdown. The seed is still the announced one, so it is the cards that
            // fail the check.
            Command("board As Ks Qs Js 2d");
            PlayRound();
        }
        while (Log.Cards != "As,Ks,Qs,Js,2d" || !Log.IsAllinWar);
        Assert.True(new FairCheck(Log) is { Verdict: FairVerdict.Failed, IsSeedAnnounced: true });
    }

    [AvaloniaFact]
    public void A_table_that_deals_with_another_seed_than_the_players_fails_the_check()
    {
        Join(PokerMode.CasinoHoldem);
        PlayRound();
        Assert.True(new FairCheck(Log).IsOwnSeedKept);
        // The assignment sets the seed in the server's account and returns it for the client's
        // copy, so both agree on "chosen" without the table being told.
        Values.MyInfo.Seed[1] = OnServer(account => account.Info.Seed[1] = "chosen");
        PlayRound();
        // No card is misplaced, so the deal does follow from the logged seeds. The verdict fails
        // because the player's own seed is not among them.
        Assert.True(new FairCheck(Log) is { Verdict: FairVerdict.Failed, IsOwnSeedKept: false, IsSeedAnnounced: true, Misplaced: 0 });
    }

    [AvaloniaFact]
    public void A_seed_that_comes_between_the_last_bet_and_the_deal_does_not_fail_the_check()
    {
        Join(PokerMode.CasinoHoldem);
        var isSent = false;
        PlayRound(meanwhile: () =>
        {
            // Waits until the own stake is in the log and the table is no longer opening. The
            // empty hand then proves that the cards have not been dealt yet.
            if (isSent || DealerChat.Last?.Sits.Find(seat => seat.UserId == Values.MyInfo.UserId) is not { } own || own.BetTrio().Sum() == 0) return;
            if (Room.DealerTable is DealerTableController { IsOpening: true }) return;
            Assert.Empty(Room.OwnHand.Cards);
            SeedPair.Of(FairShuffleController.FairArea.Room).Send!("late", () => isSent = true);
            Until(() => isSent);
        });
        // isSent is checked too, because the verdict would mean nothing if the moment had not
        // come.
        Assert.Equal((true, FairVerdict.Fair), (isSent, new FairCheck(Log).Verdict));
    }

    [AvaloniaFact]
    public void A_typed_seed_serves_the_next_deal_only()
    {
        Join(PokerMode.Holdem);
        PlayRound(ActionType.Fold);
        var panel = new FairShuffleController();
        Window.Root.Children.Add(panel);
        Window.UpdateLayout();
        // The second hash belongs to the next deal, as does the second of the player's two seeds;
        // the first is that of the last deal.
        var announced = OnServer(account => Server.World.Tables.TableOf(account)!.Dealer.Deck.Hashes[1]);
        Assert.Equal((announced, SeedsOnServer()[1]), (panel.RoomNextSeed.Text, panel.Seed));

        Type("<b>lucky\u200B");
        Until(() => panel.Seed == "<b>lucky");
        Type("\u200B");
        Until(() => panel.Seed == "<b>lucky");
        PlayRound(ActionType.Fold);
        // After the next deal the typed seed has moved to first place, and a new random one of ten
        // characters waits in second.
        Assert.Equal(["<b>lucky", panel.Seed], SeedsOnServer());
        Assert.Matches("^[a-z0-9]{10}$", panel.Seed);

        string[] SeedsOnServer() => OnServer(account => account.Info.Seed.ToArray());

        void Type(string seed)
        {
            panel.ClientNextSeed.Focus();
            panel.ClientNextSeed.Text = seed;
            Window.Press(PhysicalKey.Enter);
        }
    }

    static LogSitDto Seat(int sitNo) => Log.Sits.Single(seat => seat.SitNo == sitNo);

    /// <summary>
    /// The chips won include the stake that comes back: staking 100 and winning 250 is a net of
    /// 150.
    /// </summary>
    static long Net(int sitNo) => Seat(sitNo).Get(LogT.WinChip) - Seat(sitNo).BetTrio().Sum();

    /// <summary>Of the dealer and of every seat whose cards were shown.</summary>
    static void AssertRanks(PokerMode mode)
    {
        var facts = ModeFacts.Of(mode);
        if (facts.BoardSize == 0 || mode == PokerMode.Holdem357) return;
        // The cards that a seat shares: none where the board is the dealer's, and in Ridem the
        // first two, which take five characters, as in "Qd,Kh".
        var common = facts.BoardIsDealers ? "" : mode == PokerMode.Ridem ? Log.Cards[..5] : Log.Cards;
        Assert.All(Log.Sits.Where(seat => seat.Cards[0] != ""), seat => Assert.Equal(Rank($"{seat.Cards[0]},{common}"), seat.Get(LogT.HandId)));
        // Ridem has no dealer's hand to rank.
        if (mode != PokerMode.Ridem) Assert.Equal(Rank($"{Log.DealerCards},{Log.Cards}"), Log.HandId);

        int Rank(string cards) => (mode switch
        {
            PokerMode.HighCardFlush => HandEvaluate.HighCardFlushEvaluate(HandEvaluate.ToCardValues(cards)),
            PokerMode.WildCardStud => HandEvaluate.JokerEvaluate(HandEvaluate.ToCardValues(cards), isWildCard: true),
            _ => HandEvaluate.Evaluate(HandEvaluate.ToCardValues(cards), threeCard: mode == PokerMode.Trio),
        }).Id;
    }
}
