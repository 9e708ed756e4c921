/*
 * Feeds the table screen with recorded server messages and checks figures, cards, sounds and
 * notices against them. Most tests call Open, which shows the table and reads a recording, and
 * then DeliverUpTo, which plays it to a chosen message without letting time pass. Stepping the
 * clock afterwards runs the animations, so a test decides how far they get before the next
 * message. AssertBare defines what an empty table is and serves the tests that end or break off a
 * hand.
 */
using Avalonia.VisualTree;

namespace Vell.Client.Tests;

/// <summary>The table screen, fed with recorded hands.</summary>
public class RoomTests : ReplayTest
{
    public static TheoryData<string> Hands => [.. HandReplay.Names];

    /// <summary>
    /// A new list at every reading, so cards that appear or go between two assertions are seen.
    /// </summary>
    List<CardObj> CardsInSight => [.. ShownCards];
    /// <summary>
    /// Sorted by their text, so that the expected cards need not follow the order on the screen.
    /// </summary>
    IEnumerable<string> LitCards => CardsInSight.Where(card => card.IsHighlighted).Select(card => card.CardValue.Value).Order();

    [AvaloniaTheory, MemberData(nameof(Hands))]
    public void A_hand_adds_up_to_the_servers_figures_and_leaves_a_still_table(string name)
    {
        var (hand, now) = (Open(name), 0.0);
        foreach (var push in hand)
        {
            // Pauses are cut to half a second, while now keeps the recorded time: messages at 1.0
            // and 3.4 seconds are played 0.5 apart. The figures must hold even when animations are
            // overtaken in this way.
            Clock.Step(Math.Min(0.5, push.At - now));
            now = push.At;
            // Runs before the message is delivered, while the figures still come from the single
            // actions of the hand.
            if (push.Name == "UpdateChips") AssertBooked(push.As<List<UpdateChipsInfo>>());
            Replay.Deliver(push);
            // While the player has something to decide or to show, no status text may stand beside
            // it.
            if (Room.ActionController.Offered.Any() || Room.ShowCardsButton.IsHitTestVisible) Assert.Null(Room.Status.Text);
        }
        Clock.Step(Room.IsDealerTable ? 1.5 : 1);
        AssertBare();
        if (Room.Info!.IsTournament) return;
        Clock.Step(8);
        // With nothing left to do the clock must come to rest; an animation that never ends would
        // keep it moving.
        Assert.False(Clock.IsMoving);
        Assert.Empty(Reports);

        // The result of a hand would put every figure right: they must be right before it.
        void AssertBooked(List<UpdateChipsInfo> results)
        {
            // At a dealer table the plates follow the payout, which is hurried here.
            if (!Room.IsDealerTable) Assert.Equal(results.Select(result => result.SitInChip), results.Select(result => Room.Sits[result.SitNo].SitChip));
            // A viewer who only watches has no result of their own, and the check is passed over.
            if (results.Find(result => result.SitNo == Room.CurrentUserSitNo) is { } own)
                Assert.Equal((own.SitInChip, own.ChipAmount), (Room.CurrentUserSitChip, Values.MyInfo.Chip));
            Assert.Equal(0, Room.GamePot);
        }
    }

    [AvaloniaFact]
    public void A_player_who_comes_back_to_a_spin_tournament_still_sees_its_prize()
    {
        var hand = Open("sit-and-go");
        foreach (var push in hand.TakeWhile(push => push.Name != "NewRound")) Replay.Deliver(push);
        var state = hand.Single(push => push.Name == "JoinOk").As<TableState>();
        // Makes the message look like a return to a running tournament. The room is the same as
        // before, so the prize must stay.
        state.IsStartGame = true;
        Room.RoomInit(state);
        Assert.Equal((true, 20_000_000), (Room.Prizes.FirstPrize.IsVisible, Room.Prizes.FirstPrize.Chips.Amount));

        // Another room number means another tournament, whose prize is not known yet.
        state.RoomInfo.RoomId++;
        Room.RoomInit(state);
        Assert.False(Room.Prizes.FirstPrize.IsVisible);
    }

    [AvaloniaTheory]
    [InlineData(false), InlineData(true)]
    public void A_hand_that_is_broken_off_at_any_message_leaves_nothing_behind(bool byJoining)
    {
        var hand = Open("all-in");
        // Takes the first occurrence of each kind of message after time 0 as the breaking point,
        // so every kind is tried once without playing every prefix. The hand is played from its
        // start each time on the same table, and remains of an earlier round would show.
        foreach (var last in hand.Index().Where(push => push.Item.At > 0).DistinctBy(push => push.Item.Name))
        {
            hand.Take(last.Index + 1).ToList().ForEach(Replay.Deliver);
            // A quarter of a second leaves animations half done; these are the ones that must not
            // leave cards or chips behind.
            Clock.Step(0.25);
            if (byJoining) hand.Take(2).ToList().ForEach(Replay.Deliver);
            else Room.Clear();
            Clock.Step(1.2);
            AssertBare();
        }
    }

    [AvaloniaFact]
    public void Cards_that_are_still_being_gathered_do_not_take_the_next_deal_with_them()
    {
        var hand = Open("holdem");
        DeliverUpTo(hand, "DealHoles");
        Clock.Step(2);
        // Clearing starts to gather the old cards, and the new deal follows with no time between.
        // The end of the gathering must not remove the new ones.
        Room.Clear();
        Replay.Deliver(hand.Find(push => push.Name == "DealHoles")!);
        Clock.Step(2.5);
        // Nine seats with two cards each make 18. Asking for full opacity leaves out cards that
        // are still fading.
        Assert.Equal(18, CardsInSight.Count(card => card.Opacity == 1));
        Assert.Equal(["Ac", "Ks"], CardsInSight.Where(card => card.IsFaceUp).Select(card => card.CardValue.Value).Order());
    }

    [AvaloniaFact]
    public void A_result_that_overtakes_the_board_still_marks_the_winning_cards()
    {
        // No time passes between the messages, so the result is there before the board has been
        // laid out.
        DeliverUpTo(Open("split-pot"), "Winners");
        Clock.Step(2);
        // Both winners make the straight from ten to ace: Qh, Jd and Tc from the board with an ace
        // and a king from each hand, seven cards in all.
        Assert.Equal(["Ac", "As", "Jd", "Kd", "Kh", "Qh", "Tc"], LitCards);
        // Every card is either lit or greyed out, never both and never neither.
        Assert.All(CardsInSight, card => Assert.True(card.IsFaceUp && card.IsHighlighted != card.IsGreyedOut));
        Assert.Equal("Straight", Room.OwnHand.HandName);
    }

    [AvaloniaFact]
    public void Coming_back_in_ones_own_turn_brings_back_cards_stakes_and_keys()
    {
        var hand = Open("rejoin");
        DeliverUpTo(hand, "JoinOk");
        Clock.Step(0.6);
        // The player comes back on the flop, so the street's own bets are still 0 while the
        // earlier ones stand in the pot.
        Assert.Equal((1, 600_000, 0, true), (Room.RoundStep, Room.RoundPot, Room.CurrentUserPot, Room.CurrentUserIsInRound));
        Assert.Equal(Values.TableState!.Pots.Sum(), Room.GamePot);
        Assert.Equal(["2c", "8h", "Ah", "Jh", "Th"], CardsInSight.Where(card => card.IsFaceUp).Select(card => card.CardValue.Value).Order());
        Assert.Contains(PlayerActionType.Call, Room.ActionController.Offered);
        // The recording rejoins six seconds into the turn, so the ring must start partly run down
        // and not full.
        Assert.InRange(Room.GetVisualDescendants().OfType<TurnRing>().Single().Value, 0.4, 0.7);
        Assert.InRange(Room.OwnHand.Odds, 0.4, 0.65);
    }

    [AvaloniaFact]
    public void Sitting_down_turns_the_table_and_standing_up_leaves_it_turned()
    {
        DeliverUpTo(Open("watching"), "JoinOk");
        // Five of the nine seats are taken, which leaves four to sit on.
        Assert.Equal((4, 4), (Room.RingIndex, FreeSeats()));
        Room.SitJoined(new() { SitNo = 7, Chip = 500, SitsFilled = 6, PlayerInfo = new() { Id = Values.MyInfo.UserId, ChipAmount = 9000 } });
        Clock.Step(1);
        // The seat with the smallest Y is the viewer's place, so the table has turned to seat 7.
        // The offers to sit are gone and the three empty seats show a vacancy instead.
        Assert.Equal((7, 0, 9000), (Room.Sits.MinBy(sit => sit.Y)!.SitNo, FreeSeats(), Values.MyInfo.Chip));
        Assert.Equal((3, Localization.Text("Room/WaitForNextRound")), (Room.Sits.Count(sit => sit.Vacancy.IsShown), Room.Status.Text));
        Room.SitOut(new() { SitNo = 7, SitsFilled = 5 });
        Clock.Step(1);
        // Standing up brings the four offers back but does not turn the table again.
        Assert.Equal((7, 4, 9000), (Room.Sits.MinBy(sit => sit.Y)!.SitNo, FreeSeats(), Values.MyInfo.Chip));
        Assert.Equal((0, Localization.Text("Room/TakeASeat")), (Room.Sits.Count(sit => sit.Vacancy.IsShown), Room.Status.Text));

        int FreeSeats() => Room.Sits.Count(sit => sit.SitButton.IsShown);
    }

    /// <summary>
    /// The last two figures are the changes expected on the seat and in the balance. Sending 100
    /// with an m of 5 costs 105, while the receiver gets 100. In ReSit the c is not an amount to
    /// add: the seat grows by just 900 and the balance stays.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("JackPotWinner", """{"r":1001,"s":[0,3]}""", 500, 500)]
    [InlineData("KingOfTheTable", "[0,50,4,7000,1]", 7000, 7000)]
    [InlineData("KingOfTheTable", "[0,50,3,7000,0]", 0, 0)]
    [InlineData("SendChips", """{"f":0,"t":2,"c":100,"m":5}""", -105, -105)]
    [InlineData("SendChips", """{"f":2,"t":0,"c":100,"m":5}""", 100, 100)]
    [InlineData("Gift", """{"f":0,"t":1,"i":1,"s":[2,-2],"p":40}""", -40, -40)]
    [InlineData("ReSit", """{"s":0,"c":28000900,"r":true}""", 900, 0)]
    public void Chips_that_move_beside_the_hand_are_booked_at_once(string name, string payload, long toSeat, long toBalance)
    {
        DeliverUpTo(Open("holdem"), "JoinOk");
        var (seat, balance) = (Room.CurrentUserSitChip, Values.MyInfo.Chip);
        Values.PlayerSettings.Emoji = false;
        Replay.Deliver(RecordedPush.Parse($"[0,\"{name}\",{payload}]"));
        // The seat's chips are kept in two places, in the room's own figure and on the plate of
        // seat 0, and both must move together.
        Assert.Equal((seat + toSeat, seat + toSeat, balance + toBalance), (Room.CurrentUserSitChip, Room.Sits[0].SitChip, Values.MyInfo.Chip));
    }

    /// <summary>
    /// In turbo the hand ends without a showdown, so the player may still show the cards; in
    /// split-pot they have been seen already. The offer must be gone within six seconds.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("turbo", "DefaultWinner", true)]
    [InlineData("split-pot", "Winners", false)]
    public void Cards_that_nobody_saw_may_be_shown(string name, string end, bool isOffered)
    {
        DeliverUpTo(Open(name), end);
        Clock.Step(1);
        Assert.Equal(isOffered, Room.ShowCardsButton.IsShown);
        Clock.Step(5);
        Assert.False(Room.ShowCardsButton.IsShown);
    }

    /// <summary>
    /// 400 on 100 is exactly four times and sounds big, 401 does not, and another player's raise
    /// has a sound of its own.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(400, 100, true, "bet_raise_big")]
    [InlineData(401, 100, true, "bet_raise")]
    [InlineData(400, 0, false, "bet_raise_other")]
    public void Only_a_raise_to_exactly_four_times_the_bet_sounds_big(long to, long highest, bool isOwn, string sound) =>
        Assert.Equal(sound, Room.SoundOf(new() { Action = ActionType.Raise, ActionChip = to }, isOwn, highest)!.Name);

    /// <summary>
    /// The numbers agree with seven times the odds rounded down: 0.99 gives 6.93 and so 6, 0.5
    /// gives 3.5 and so 3. A chance that has not changed takes the downward sound.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(0.5, 1, "meter_up7")]
    [InlineData(0.5, 0.99, "meter_up6")]
    [InlineData(0.5, 0.5, "meter_down3")]
    public void The_meter_sounds_higher_the_better_the_chance(double before, double odds, string sound) =>
        Assert.Equal(sound, OwnHand.MeterSound(before, odds).Name);

    [AvaloniaFact]
    public void A_table_that_cannot_be_shown_does_not_hold_messages_for_ever()
    {
        Open("holdem");
        (Connection.RoomMessagesAdder, Connection.canHyperJoin) = (true, false);
        Room.RoomInit(new() { RoomInfo = new() { MaxPlayers = 6 } });
        Assert.Equal((false, true), (Connection.RoomMessagesAdder, Connection.canHyperJoin));
        Assert.Contains(Reports, report => report.condition == "RoomInit");
    }

    [AvaloniaFact]
    public void Leaving_while_the_next_table_waits_ends_the_holding()
    {
        DeliverUpTo(Open("holdem"), "JoinOk");
        // Arrives while another table is on the screen, so messages for the new one are held until
        // it is shown.
        LobbyPushes.JoinOk(new() { RoomInfo = new() { RoomId = 7, MaxPlayers = 5 } });
        Assert.True(Connection.RoomMessagesAdder);
        Room.Destroy();
        Assert.False(Connection.RoomMessagesAdder);
    }

    [AvaloniaFact]
    public void The_turn_is_announced_over_any_dialog_until_one_of_them_is_over()
    {
        DeliverUpTo(Open("holdem"), "DealHoles");
        var dialog = new PopupView();
        dialog.Open(Room.Back);
        Room.MarkTurn(Room.CurrentUserSitNo);
        Clock.Step(1);
        Assert.True(Viewers.YouTurnBackToGame.IsShown);
        // Gathering the bets ends the turn, and the notice goes though the dialog is still open.
        Room.MakePot([]);
        Clock.Step(1);
        Assert.False(Viewers.YouTurnBackToGame.IsShown);
        Viewers.YouTurnBackToGame.BackToGame();
        Assert.False(dialog.IsOpen);

        (dialog = new()).Open(Room.Back);
        Room.MarkTurn(Room.CurrentUserSitNo);
        // Here the dialog closes before the notice can appear, so there is nothing left to call
        // the player back from.
        dialog.Close();
        Clock.Step(2);
        Assert.False(Viewers.YouTurnBackToGame.IsShown);
    }

    [AvaloniaFact]
    public void Banners_hang_below_each_other_and_one_stays_when_another_goes()
    {
        DeliverUpTo(Open("holdem"), "JoinOk");
        Viewers.JackpotNotification.Show();
        Viewers.GenericText.Show("Second");
        // The height used below is known only after a layout.
        Window.UpdateLayout();
        Clock.Step(1);
        // Y falls as the banner hangs lower, so its negative less the height of the upper banner
        // is the gap between them.
        Assert.InRange(-Viewers.GenericText.Y - Viewers.JackpotNotification.Bounds.Height, 1, 80);
        Clock.Step(5);
        Assert.Equal((true, false), (Viewers.GenericText.IsShown, Viewers.JackpotNotification.IsShown));
    }

    [AvaloniaFact]
    public void Switching_the_hand_strength_off_clears_the_odds_of_every_seat()
    {
        DeliverUpTo(Open("holdem"), "DealHoles");
        Values.PlayerSettings.HandMeter = true;
        // Puts odds on every seat, not just the viewer's, because a setting that cleared the own
        // meter alone would leave the others standing.
        foreach (var sit in Room.Sits) sit.PlayerHandMeter.SetValues(0.5, isBest: false);
        Clock.Step(2);
        Assert.Contains(Room.Sits, sit => sit.PlayerHandMeter.IsVisible);

        Values.PlayerSettings.HandMeter = false;
        Room.FollowSettings();
        Clock.Step(1);
        Assert.DoesNotContain(Room.Sits, sit => sit.PlayerHandMeter.IsVisible);
    }

    [AvaloniaFact]
    public void The_fourth_hand_offers_the_hand_meter_to_a_player_without_it()
    {
        var hand = Open("holdem");
        DeliverUpTo(hand, "DealHoles");
        (Values.PlayerSettings.HandMeter, TableProgress.HandsPlayed) = (false, 3);
        Replay.Deliver(hand.Find(push => push.Name == "UpdateChips")!);
        Clock.Step(2);
        Assert.False(Room.OwnHand.Meter.IsShown);
        Room.Back.Children.OfType<HandMeterNotification>().Single().Accept.RaiseEvent(new(Button.ClickEvent));
        Assert.True(Values.PlayerSettings.HandMeter && Room.OwnHand.Meter.IsShown);
    }

    [AvaloniaFact]
    public void A_new_language_reaches_the_texts_that_stay()
    {
        DeliverUpTo(Open("king"), "JoinOk");
        Window.UpdateLayout();
        var english = Texts();
        Localization.SetLanguage("ar-SA");
        // Not one of the earlier texts may be left, the stakes in the bar included.
        Assert.Empty(Texts().Intersect(english));

        string?[] Texts() => [Room.Bar.Stakes.Text, .. Room.Prizes.King.GetVisualDescendants().OfType<LocalizedText>().Select(text => text.Text)];
    }

    [AvaloniaFact]
    public void A_bet_that_nobody_called_does_not_fly_to_the_pot()
    {
        DeliverUpTo(Open("holdem"), "JoinOk");
        Room.SetAction(new() { SitNo = 2, Action = ActionType.Allin, ActionChip = 9000 });
        // Of the 9000 put in, 8600 come back, so the pot may receive 400.
        Room.OverBet(new() { SitNo = 2, OverBet = 8600, SitInChip = 8600 });
        Assert.Equal((400, 8600), (Room.Canvas_Pots.Children.OfType<Pot>().Sum(pot => pot.PotChip), Room.Sits[2].SitChip));
    }

    [AvaloniaFact]
    public void Queued_screens_follow_each_other_though_the_table_is_cleared_between_them()
    {
        DeliverUpTo(Open("holdem"), "JoinOk");
        List<string> shown = [];
        foreach (var screen in (string[])["first", "second"]) Room.queue.Add(screen, () => shown.Add(screen));
        Room.ShowNextScreen();
        // The next screen is due in 0.2 seconds. Clearing the table in between must neither drop
        // it nor bring it forward.
        Room.CompleteScreen(0.2, "first");
        Room.RoomClear();
        Assert.Equal(["first"], shown);
        Clock.Step(0.3);
        Assert.Equal(["first", "second"], shown);
    }

    [AvaloniaFact]
    public void The_dealers_first_card_does_not_move_the_viewers_meter()
    {
        var hand = Open("caribbean-stud");
        DeliverUpTo(hand, "DealHoles");
        Clock.Step(3);
        Assert.NotEqual(0, Room.OwnHand.Odds);
        // A value that no real calculation is likely to give, so any new calculation by the
        // dealer's card would show.
        Room.OwnHand.FillHandBar(0.123);
        Replay.Deliver(hand.Find(push => push.Name == "TableCard")!);
        Clock.Step(3);
        Assert.Equal(0.123, Room.OwnHand.Odds);
    }

    [AvaloniaFact]
    public void A_hint_at_a_joker_table_counts_the_jokers()
    {
        var hint = PossibleHandItem.Best(HandEvaluate.ToCardValues(["Xs", "9d", "9c", "Kh", "2s"]), HandIds.Trips, [], new() { Mode = PokerMode.Joker });
        // With 9d and 9c in the cards, 9s and 9h are the two nines that are left to hint at.
        Assert.Equal("9s,9h", hint?.Cards);
    }

    List<RecordedPush> Open(string name)
    {
        ShowTable();
        return HandReplay.Read(name);
    }

    /// <summary>
    /// Includes the first message of that name and lets no time pass. If the name does not occur,
    /// FindIndex gives -1 and nothing is delivered.
    /// </summary>
    void DeliverUpTo(List<RecordedPush> hand, string last) => hand[..(hand.FindIndex(push => push.Name == last) + 1)].ForEach(Replay.Deliver);

    void AssertBare()
    {
        Assert.Empty(CardsInSight);
        Assert.Empty(Room.Passing.Children);
        Assert.Empty(Room.ActionController.Offered);
        // Looks at controls of these kinds that are shown; hidden ones may stay in the tree for
        // the next hand.
        Assert.DoesNotContain(Room.GetVisualDescendants().OfType<Control>(),
            view => view.IsShown
            && view is Pot or TurnRing or WinnerBanner or PossibleHand or PlayerHandMeter or ShowCardsOffer or TrioBet or BetCountdown or PayRatio);
        Assert.Equal(("-", 0), (Room.OwnHand.HandName, Room.OwnHand.Odds));
    }
}
