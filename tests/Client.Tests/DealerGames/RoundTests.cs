/*
 * Replays recorded rounds to the table without a server and checks keys, hands, chips and cards
 * along the way. Open shows the table and loads a recording into a queue; PlayTo takes messages
 * from it, steps the clock to their times and delivers them. A test can stop after any message and
 * call the controller directly to try a case that the recording lacks. The expected values rest on
 * the cards and bets of the recorders, so both have to change together.
 */
using Avalonia.VisualTree;

namespace Vell.Client.Tests;

/// <summary>The dealer's table, fed with recorded rounds.</summary>
public class RoundTests : ReplayTest
{
    /// <summary>
    /// The messages not yet delivered, in order; _now is the recorded time of the last one
    /// delivered.
    /// </summary>
    Queue<RecordedPush> _rest = [];
    double _now;

    DealerTableController Table => (DealerTableController)Room.DealerTable!;
    /// <summary>
    /// The amount on each spot of seat 0, the viewer's; null where nothing lies.
    /// </summary>
    IEnumerable<string?> OwnStacks => Table.Game.Spots.Select((_, spot) => Table.Bets.First(0, spot)?.AmountText);
    /// <summary>
    /// Captions of the keys that can be pressed now; hidden and disabled ones are left out, so an
    /// unaffordable bet is simply missing.
    /// </summary>
    IEnumerable<string> Keys => Table.Panel.GetVisualDescendants().OfType<KeyCaption>().Where(key => key.IsShown && key.IsEffectivelyEnabled)
        .Select(key => string.Join(' ', key.Children.OfType<TextBlock>().Select(text => text.Text)).Trim());

    [AvaloniaTheory]
    [InlineData("casino-holdem", "Call", 6, "Flush", "One Pair")]
    [InlineData("caribbean-stud", "Call", 10, "Two Pair", "One Pair")]
    [InlineData("trio", "Play", 2, "Straight Flush", "High Card")]
    public void A_round_offers_the_call_and_measures_the_hand_against_the_dealers(string name, string key, int blinds, string own, string dealers)
    {
        Open(name);
        // The first BetStart opens the betting, the second the first decision. The call is twice
        // the recorded main bet in the first two games, 2 x 3 = 6 and 2 x 5 = 10, and once in
        // Trio.
        PlayTo("BetStart", times: 2);
        Assert.Equal(["Fold", $"{key} {(blinds * Room.Info!.SmallBlind).ToShortDollars()}"], Keys);
        // The dealer's hand must stay unnamed until the showdown, and the odds are still an
        // estimate.
        Assert.Null(Room.DealerHand.DealerHandType);
        Assert.InRange(Room.OwnHand.Odds, 0.01, 1);

        PlayTo("BetWinners");
        Assert.Equal((own, dealers, 1), (Room.OwnHand.HandName, Room.DealerHand.DealerHandType, Room.OwnHand.Odds));
        Assert.All(Room.CardPool.SitCards(CardPool.Board).Concat(Room.CardPool.SitCards(CardPool.Dealer)), card => Assert.True(card.IsFaceUp));
        Assert.Empty(Keys);
        PlayTo("UpdateChips");
        // Gives the paid stacks time to leave the felt.
        Clock.Step(1);
        Assert.Empty(Table.Bets.InUse);
    }

    /// <summary>
    /// One text for each decision window. The last one of ultimate is empty, because the viewer has
    /// already played in the second and has nothing left to decide.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("ultimate", "Full House", "Two Pair", "Check, Play x3 $600K, Play x4 $800K", "Check, Play $400K", "")]
    [InlineData("wild-card-stud", "Three of a Kind", "One Pair", "Fold, Play x1 $200K, Play x2 $400K")]
    [InlineData("caribbean-holdem", "Flush", "Two Pair", "Fold, Call $800K")]
    [InlineData("holdem-bonus", "Straight", "One Pair", "Fold, Bet $400K", "Check, Bet $200K", "Check, Bet $200K")]
    [InlineData("ridem", "Full House", null, "Pull back $200K, Ride", "Pull back $200K, Ride")]
    [InlineData("high-card-flush", "5-Card Flush", "3-Card Flush", "Fold, Call x1 $300K, Call x2 $600K")]
    public void Each_step_offers_its_keys_and_the_payout_ends_in_time(string name, string own, string? dealers, params string[] steps)
    {
        Open(name);
        // Passes the betting window, so that each later BetStart matches one text.
        PlayTo("BetStart");
        foreach (var keys in steps)
        {
            PlayTo("BetStart");
            Assert.Equal(keys, string.Join(", ", Keys));
        }
        PlayTo("BetWinners");
        Assert.Equal((own, dealers), (Room.OwnHand.HandName, Room.DealerHand.DealerHandType));
        PlayTo("UpdateChips");
        Assert.Empty(Table.Bets.InUse);
    }

    /// <summary>
    /// The numbers left are the spots that still hold a stack. A zero can be a fold or a check: at
    /// ultimate step 1 keeps all bets, step 3 loses them. At ridem -50 takes back spot 2, at
    /// hold'em bonus 50 puts a stack on spot 3.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("ultimate", 1, 0, "0 1 2"), InlineData("ultimate", 3, 0, ""), InlineData("wild-card-stud", 1, 0, "")]
    [InlineData("holdem-bonus", 1, 0, "4"), InlineData("holdem-bonus", 2, 0, "0 4"), InlineData("holdem-bonus", 3, 50, "0 3 4")]
    [InlineData("ridem", 1, 0, "0 1 2 3 4"), InlineData("ridem", 2, -50, "0 1 3 4"), InlineData("high-card-flush", 1, 0, "1 2"), InlineData("trio", 0, 0, "2")]
    public void A_decision_leaves_these_spots(string name, int step, long chips, string spots)
    {
        Open(name);
        PlayTo("BetStart", times: 2);
        // The seat's chips stand in the entry with the number of the step; the other entries are
        // zero.
        Table.Choice(new TrioBetInfo { Step = step, Bet = [.. Enumerable.Range(0, 5).Select(entry => entry == step ? chips : 0)] });
        Clock.Step(0.8);
        Assert.Equal(spots, string.Join(' ', OwnStacks.Index().Where(stack => stack.Item is not null).Select(stack => stack.Index)));
        Assert.Empty(Keys);
    }

    /// <summary>
    /// Each row is one chip short of the dearest key: 799,999 does not pay Play x4 at $800K but
    /// still pays x3 at $600K.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("ultimate", 799_999, "Check, Play x3 $600K")]
    [InlineData("holdem-bonus", 399_999, "Fold"), InlineData("high-card-flush", 599_999, "Fold, Call x1 $300K")]
    public void A_bet_that_the_seat_cannot_pay_cannot_be_pressed(string name, long chips, string keys)
    {
        Open(name);
        PlayTo("BetStart", times: 2);
        Room.CurrentUserSitChip = chips;
        // Opens the decision again, so that the keys are offered against the changed chips.
        Table.BetStart(10, 1);
        Window.UpdateLayout();
        Assert.Equal(keys, string.Join(", ", Keys));
    }

    [AvaloniaFact]
    public void A_new_language_reaches_the_keys_of_an_open_decision()
    {
        Open("ridem");
        PlayTo("BetStart", times: 2);
        var english = Keys.ToArray();
        Localization.SetLanguage("tr-TR");
        Window.UpdateLayout();
        // Counts the captions that did not exist in English; it equals the number of keys only if
        // each of them has changed.
        Assert.Equal(english.Length, Keys.Except(english).Count());
    }

    [AvaloniaFact]
    public void The_sixth_card_at_ridem_is_named_beside_the_hand()
    {
        Open("ridem");
        PlayTo("BetWinners");
        Assert.Equal("Lucky 6: Four of a Kind", Room.OwnHand.CurrentUserHandNameValueStraightFlush.Text);
    }

    [AvaloniaFact]
    public void The_flush_jackpot_lights_its_run_and_is_booked_once()
    {
        Open("high-card-flush");
        PlayTo("BetWinners");
        // The reward is looked up ahead in the queue without taking the message out, so that it
        // can still be played.
        var (balance, reward) = (Values.MyInfo.Chip, _rest.First(push => push.Name == "JackPotBetWinner").As<JackpotBetWinners>().Reward);
        PlayTo("JackPotBetWinner");
        Assert.Equal(balance + reward, Values.MyInfo.Chip);
        Clock.Step(1);
        var lit = Room.CardPool.SitCards(0).Concat(Room.CardPool.SitCards(CardPool.Board)).Where(card => card.IsHighlighted);
        // The run spans both places: five hearts from the viewer's own cards and two from the
        // board.
        Assert.Equal("5h 6h 7h 8h 9h Th Jh", Use.ParseHand(lit.Select(card => card.CardValue)));
        PlayTo("UpdateChips");
        // The final chip update must not add the reward a second time.
        Assert.Equal(balance + reward, Values.MyInfo.Chip);
    }

    [AvaloniaFact]
    public void Chips_merge_on_their_spot_and_a_payout_shows_its_ratio()
    {
        Open("casino-holdem");
        PlayTo("BetStart");
        Table.Bet(new() { Bet = [100] });
        Table.Bet(new() { Bet = [200, 50] });
        // The second 200 is still in flight, so the stack shows 100; half a second later it has
        // merged to 300. The 50 had nothing to merge with and counts at once.
        Assert.Equal(["100", "50", null], OwnStacks);
        Clock.Step(0.5);
        Assert.Equal(["300", "50", null], OwnStacks);
        Assert.Equal(2, Table.Bets.InUse.Count());

        // 450 won on 300 makes 750 at x1.5. The -1 returns the 50 without a win, and the last
        // entry is the total.
        Table.Winners([new() { Bet = [450, -1, 0, 0, 450] }]);
        Clock.Step(2);
        Assert.Equal([("750", "x1.5"), ("50", "0")], Table.Bets.InUse.Select(stack => (stack.AmountText, stack.AmountRatio)));
    }

    [AvaloniaFact]
    public void A_seat_that_is_left_in_the_payout_gets_nothing_more()
    {
        Open("casino-holdem");
        PlayTo("BetWinners");
        // The seat is emptied while payout steps are still due; after the 6 seconds they must have
        // added nothing to it.
        Room.SitOut(new() { SitNo = 0, SitsFilled = 2 });
        Clock.Step(0.8);
        Assert.All(OwnStacks, Assert.Null);
        Clock.Step(6);
        Assert.Equal(0, Room.Sits[0].SitChip);
        Assert.Empty(Table.Bets.InUse);
    }

    /// <summary>
    /// Casino hold'em has steps 0 and 1, so these are the nearest numbers outside on either side.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(-1), InlineData(2)]
    public void A_step_that_the_game_does_not_have_opens_no_window(int step)
    {
        Open("casino-holdem");
        PlayTo("JoinOk");
        Table.BetStart(12, step);
        Assert.False(Table.Panel.Countdown.IsVisible || Table.Panel.AsksViewer);
    }

    [AvaloniaTheory]
    [InlineData("casino-holdem"), InlineData("caribbean-stud"), InlineData("trio")]
    [InlineData("holdem-357"), InlineData("holdem-bet")]
    [InlineData("ultimate"), InlineData("ridem"), InlineData("high-card-flush")]
    public void A_round_that_is_broken_off_at_any_message_leaves_nothing_behind(string name)
    {
        Open(name);
        // Breaks off once after the first message of each name. The first two are skipped because
        // they are the opening itself; the queue is only read, so each pass starts from the same
        // recording.
        foreach (var last in _rest.Index().Skip(2).DistinctBy(push => push.Item.Name))
        {
            _rest.Take(last.Index + 1).ToList().ForEach(Replay.Deliver);
            // Stops in the middle of what the last message set moving, then delivers the opening
            // again as a rejoin would.
            Clock.Step(0.25);
            _rest.Take(2).ToList().ForEach(Replay.Deliver);
            Clock.Step(5);
            // The type pattern is tested as a whole before the &&, so IsShown applies to all five
            // types and hidden views may remain.
            Assert.DoesNotContain(Room.GetVisualDescendants().OfType<Control>(),
                view => view is CardObj or TrioBet or BetCountdown or PayRatio or HoldemJackpotWon && view.IsShown);
            // Chips added by a late payout step would differ from the table state that was
            // delivered last.
            Assert.Equal(Values.TableState!.Sits.Select(sit => sit.SitChip), Room.Sits.Where(sit => !sit.IsFree).Select(sit => sit.SitChip));
            Assert.False(Table.Panel.AsksViewer);
        }
    }

    [AvaloniaFact]
    public void Each_stage_of_357_is_named_and_decides_its_field()
    {
        Open("holdem-357");
        PlayTo("BetStop");
        // Now the stage of three cards is complete: it has its name and its fields are decided,
        // while those of the later stages stay open.
        PlayTo("TableCard", times: 2);
        var stages = ((Holdem357Controller)Table).Stages.Labels;
        Assert.Equal(["One Pair", "5 cards", "7 cards"], stages.Select(label => label.Text));
        Assert.Equal([true, null, null, false], Table.Felt.Keys.Select(key => key.HasWon));
        PlayTo("BetWinners");
        // The seven cards hold three nines and two kings.
        Assert.Equal("Full House", stages[2].Text);
        PlayTo("Clear");
        Assert.Equal(["3 cards", "5 cards", "7 cards"], stages.Select(label => label.Text));
    }

    [AvaloniaFact]
    public void Holdem_bet_marks_the_winners_keeps_ten_results_and_writes_no_history()
    {
        Open("trio");
        PlayTo("Clear");
        // The round of Trio comes first, so that there is a history which hold'em bet could
        // wrongly change.
        var history = Json.Write(DealerChat.Logs);
        // The second recording needs a view of its own and a time of zero, as Open does not reset
        // _now.
        Window.Root.Children.Remove(Replay);
        _now = 0;
        Open("holdem-bet");
        PlayTo("BetWinners");
        var table = (HoldemBetController)Table;
        Assert.Equal(["Flush", "Three of a Kind"], table.Hands.HandName.Select(label => label.Text));
        Assert.Equal([1, 3], table.Felt.Keys.Index().Where(key => key.Item.HasWon == true).Select(key => key.Index));
        PlayTo("Clear");
        Assert.Equal(history, Json.Write(DealerChat.Logs));

        // The recorded win of the left hand is the oldest of at most ten results. Nine ties fill
        // the list behind it, so it is still last before each of them, and the tenth tie pushes it
        // out.
        foreach (var low in "23456789T")
        {
            Assert.Equal(HoldemBetRules.Left, table.LastWins.Spots.Last());
            Tie(low);
        }
        Tie('J');
        Assert.Equal(Enumerable.Repeat(HoldemBetRules.Tie, 10), table.LastWins.Spots);

        void Tie(char low)
        {
            // The five shared cards are a royal flush, so neither hand can better them and the
            // deal is a tie whatever the low pair is.
            table.HoldemBetCards(HoldemBetRules.Deal($"{low}c {low}d Ac Ad Ah Kh Qh Jh Th".Split(' ')));
            Clock.Step(2);
            Assert.DoesNotContain(Room.CardPool.InUse, card => card.IsHighlighted || card.IsGreyedOut);
            Room.Clear();
        }
    }

    [AvaloniaFact]
    public void A_panel_opened_in_the_viewers_move_calls_him_back_and_the_seats_wait_for_the_dial()
    {
        Open("trio");
        PlayTo("BetStart", times: 2);
        Assert.False(YouTurnBackToGame.IsCounting);
        Table.ShowPayTable();
        // Covering the table during an open decision starts the call back; before that it must not
        // count.
        Assert.True(YouTurnBackToGame.IsCounting);

        PlayTo("Multiplier");
        // The ratios stay away while the dial turns and appear within the fourth second. There are
        // four for five seats, as seat 2 has passed.
        Clock.Step(3);
        Assert.Empty(Room.GetVisualDescendants().OfType<PayRatio>());
        Clock.Step(1);
        Assert.Equal(4, Room.GetVisualDescendants().OfType<PayRatio>().Count());
    }

    [AvaloniaFact]
    public void A_free_stake_says_so_until_chips_are_added()
    {
        Open("blackjack-split");
        PlayTo("BetStart");
        Table.Bets.FreeBet(0, BlackJackSpot.Extra, 400);
        Clock.Step(1);
        Assert.Equal("Free", OwnStacks.Last());
        // Real chips on top turn the label into an amount: 400 free and 400 paid make 800.
        Table.Bets.Pay(0, BlackJackSpot.Extra, 400);
        Clock.Step(1);
        Assert.Equal("800", OwnStacks.Last());
    }

    [AvaloniaTheory]
    [InlineData("caribbean-holdem"), InlineData("ultimate"), InlineData("holdem-bonus"), InlineData("casino-holdem")]
    [InlineData("holdem-bet"), InlineData("holdem-357"), InlineData("baccarat"), InlineData("dragon-tiger")]
    public void Chips_leave_the_print_on_the_felt_readable(string name)
    {
        Open(name);
        PlayTo("BetWinners");
        Table.Bets.SetBetsPosition(); // ends all flights
        Window.UpdateLayout();
        // Collects the texts on fields that are printed on the felt, together with the rules
        // printed beside them.
        var print = Table.Felt.Keys.Where((_, spot) => Table.Game.Spots[spot].Field is not null).Cast<Visual>()
            .Concat(Table.Felt.Children.OfType<FeltRule>()).SelectMany(part => part.VisibleParts.OfType<TextBlock>()).ToList();
        var chips = Table.Bets.InUse.SelectMany(bet => bet.VisibleParts.OfType<ChipStack>()).ToList();
        // Checks over an empty list would pass unseen, so both sides must have something to
        // compare.
        Assert.NotEmpty(print);
        Assert.NotEmpty(chips);
        // The text's area is reduced by 4 on each side, so chips may touch its empty rim but not
        // the letters.
        foreach (var text in print) Assert.All(chips, stack => Assert.False(AreaOf(stack).Intersects(AreaOf(text).Deflate(4)), text.Text));

        // Brings both parts into the window's coordinates; their own bounds are relative to
        // different parents.
        Rect AreaOf(Visual part) => new Rect(part.Bounds.Size).TransformToAABB(part.TransformToVisual(Window.Root)!.Value);
    }

    [AvaloniaFact]
    public void Holdem_bet_shows_one_seat_only_the_viewers_or_a_free_one()
    {
        Open("holdem-bet");
        PlayTo("JoinOk");
        Assert.Equal([0], Shown());
        // Read before the seat is emptied, since the same player sits down on seat 0 later.
        var other = Room.Sits[3].Player!;
        Room.SitOut(new() { SitNo = 3, SitsFilled = 6 });
        Assert.Equal([0], Shown());
        // Once the viewer has left and his seat is taken by another, the free seat 3 must be shown
        // in its place, with the button to sit down.
        Room.SitOut(new() { SitNo = 0, SitsFilled = 5 });
        Room.SitJoined(new() { SitNo = 0, PlayerInfo = other, SitsFilled = 6 });
        Clock.Step(1);
        Assert.Equal([3], Shown());
        Assert.Equal((true, LoneSeat.Own.Sit), (Room.Sits[3].SitButton.IsShown, Room.Sits[3].Position));

        IEnumerable<int> Shown() => Room.Sits.Where(sit => sit.IsVisible).Select(sit => sit.SitNo);
    }

    /// <summary>
    /// Leaves _now as it is, so a second recording in one test needs it set to 0 first.
    /// </summary>
    void Open(string name)
    {
        ShowTable();
        _rest = new(HandReplay.Read(name));
    }

    /// <summary>
    /// Delivers messages up to and including the given one, counted so many times from the present
    /// place. The clock first moves by the recorded gap, so earlier animations have run, but those
    /// of the last message have only begun. A name that does not come any more empties the queue,
    /// and Dequeue throws.
    /// </summary>
    void PlayTo(string name, int times = 1)
    {
        while (times > 0)
        {
            var push = _rest.Dequeue();
            Clock.Step(push.At - _now);
            _now = push.At;
            Replay.Deliver(push);
            if (push.Name == name) times--;
        }
        // Brings keys and positions up to date before the test reads them.
        Window.UpdateLayout();
    }
}
