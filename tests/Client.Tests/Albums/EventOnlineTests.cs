/*
 * Plays the running events, such as spin, step, pop and heat wave, against the test server,
 * including refused, lost and interrupted moves. Start sets an event going with 2000 points and
 * opens its page; a test then fixes the next outcome by a command, makes the move, and calls
 * Finish to sit through the show. Leave closes the page without waiting for the show, and Reopen
 * brings up a new page that has to pick up the state by itself. The command must come before the
 * move it is meant for.
 */
using Avalonia.Headless;
using Avalonia.Input;
using Avalonia.LogicalTree;
using Vell.Server;

namespace Vell.Client.Tests;

public class EventOnlineTests : CollectingTest
{
    [AvaloniaFact]
    public void The_spin_event_is_played_through_its_levels_and_a_refused_spin_leaves_the_slot_ready()
    {
        var map = Start<EventSpinDefault>("spin");
        map.ShowMachine();
        var slot = Shown<EventSpinGame>();
        Command("refuse");
        Press(slot.SpinButton);
        // After the refusal the slot must come to rest, and the next Press fails unless its key
        // can be used again.
        Finish(slot);
        foreach (var kind in new[] { "Chip3", "Gold", "XpBooster", "Album" })
        {
            Command($"eventspin {kind}");
            Press(slot.SpinButton);
            Finish(slot);
        }

        while (map.Schedule.UserEvent.Level < 6)
        {
            // The slot may close itself when a level is reached, so it is opened again from the
            // map before the next spin.
            if (slot.IsGone) map.ShowMachine();
            slot = Shown<EventSpinGame>();
            while (!slot.MultiplierText.Text!.EndsWith("×10")) Press(slot.MultiplierButton);
            Command("eventspin EventItem");
            Press(slot.SpinButton);
            Finish(slot);
        }
        Watch(() => map.LevelItemList[0].SpinPanel.IsVisible);
        AssertBooksAgree();
    }

    [AvaloniaFact]
    public void A_held_key_spins_on_by_itself_until_it_is_stopped()
    {
        var map = Start<EventSpinDefault>("spin");
        map.ShowMachine();
        var slot = Shown<EventSpinGame>();
        Clock.Step(0.5);
        // A real pointer press is needed, because the click event that Press raises has no length
        // and cannot be held.
        Window.MouseDown(Window.MiddleOf(slot.SpinButton), MouseButton.Left);
        Watch(() => slot.IsPlaying);
        Window.MouseUp(Window.MiddleOf(slot.SpinButton), MouseButton.Left);
        // Of the 2000 points from Start at least three must be spent, though the button was let go
        // after the first spin began. The filler has to stay full in each step until then.
        Watch(() => map.Schedule.UserEvent.Point <= 1997, () => Assert.Equal(1, slot.AutoFiller.Value));

        Watch(() => slot.StopButton.IsVisible);
        Press(slot.StopButton);
        // Read after the stop: the spin under way may finish, but five seconds later the points
        // must be the same, which shows that no other has begun.
        var left = map.Schedule.UserEvent.Point;
        Finish(slot);
        Clock.Step(5);
        Assert.Equal((0, left, true), (slot.AutoFiller.Value, map.Schedule.UserEvent.Point, slot.SpinButton.IsVisible));
    }

    [AvaloniaFact]
    public void The_step_event_visits_every_kind_of_cell_and_an_emoji_that_was_not_chosen_waits()
    {
        var board = Start<EventStepDefault>("step");
        // Forward, wheel, back, pack, hole; roses, booster, factor, prize, pack, factor, wheel, gold, last cell.
        foreach (var die in new[] { 5, 1, 2, 5, 3, 3, 3, 1, 2, 4, 6, 3, 3, 4 })
        {
            Command($"eventdie {die}");
            // A four comes as the tenth and as the last throw, so the swap key is used twice on
            // the way.
            if (die == 4) Press(board.SwapKey);
            Press(board.SpinButton);
            board.SpinWheel();
            Finish(board);
            Assert.Equal(StepEventMap.PlaceOf((int)board.Schedule.UserEvent.Current), board.ProfilePointer.Position);
            // The throw is shown by either the wheel or the die, so the number is read from
            // whichever is visible.
            Assert.Equal(die, board.Wheel.IsVisible ? board.Wheel.Number : board.Die.Face);
        }
        Assert.Equal(StepBoard.Last, board.Schedule.UserEvent.Current);
        Press(board.SpinButton);
        // The page is closed right after the press on the last cell; the prize panel must
        // therefore come from the reopened page.
        Leave();

        Reopen<EventStepDefault>();
        var prize = Shown<AlbumPrizePanel>();
        var emojis = prize.GetLogicalDescendants().OfType<StepEventEmoji>().ToList();
        emojis[1].IsChecked = true;
        // The second emoji's frames must have been loaded first, or finding them empty after the
        // choice has moved to the first would prove nothing.
        Until(() => emojis[1].Emoji.Frames.Count > 1 && !emojis[1].Loadring.IsVisible);
        emojis[0].IsChecked = true;
        Assert.Empty(emojis[1].Emoji.Frames);
        Press(prize.CollectKey);
        Watch(() => Values.MyInfo.EmojiList.Count == 1);
        AssertBooksAgree();
        Assert.Equal([1001], OnServer(account => account.Info.EmojiList.ConvertAll(emoji => emoji.Id)));
    }

    [AvaloniaFact]
    public void A_cell_of_the_rose_garden_names_what_the_level_pays_there()
    {
        var map = new StepEventMap();
        map.Fill(new() { PayTables = [new() { Type = EventRewardType.Gold, Value = 7L }, new() { Type = EventRewardType.Chip2, Value = 9_000_000L }] });
        // The first piece is skipped. The two pay entries fill the next two, 7 gold as "7" and
        // 9,000,000 chips as "$9M", and the pieces after them stay empty.
        var cells = map.GetLogicalDescendants().OfType<EventStepHeartPiece>().Skip(1).Select(cell => cell.StepValue.Text ?? "");
        Assert.Equal(["7", "$9M", "", ""], cells.Take(4));
    }

    [AvaloniaFact]
    public void The_pop_event_lays_each_levels_boxes_and_goes_on_where_it_was_left()
    {
        var pop = Start<PopEvent>("pop");
        Command("eventbox Factor");
        Press(pop.PopItems[7]);
        Leave();
        pop = Reopen<PopEvent>();
        var player = Values.MyInfo;
        Connection.IsHiddenAutoReconnect = true;
        Command("cut");
        // Signing in again puts a new object in place of the player's, so a changed reference
        // shows that the connection was renewed. The server must also know again that the event's
        // screen is open.
        RunUntil(() => Values.MyInfo != player && OnServer(account => account.Session?.OpenScreens.Contains(ClientActiveScreen.EventSpin) == true));
        Assert.Equal(("×3", "1/3"), (pop.PopItems[7].DefaultValue.Text, pop.CountText.Text));

        Command("eventbox Chip3");
        Press(pop.PopItems[6]);
        Finish(pop);
        Assert.Equal("$18,000,000", pop.PopItems[6].DefaultValue.Text);
        List<int> boxes = [];
        while (pop.Schedule.UserEvent.Level < 4)
        {
            boxes.Add(pop.PopItems.Count);
            Press(pop.PopItems[pop.Schedule.UserEvent.PopItems.Count]);
            Finish(pop);
        }
        // Distinct keeps the order of first appearance, so this checks both the number of boxes
        // per level and the order of the levels.
        Assert.Equal([8, 10, 12, 15], boxes.Distinct());

        Command("losereply 2");
        Command("failweb 1 State"); // the first question what has become of the pop
        // The reply for box 3 is lost and the first question after it fails as well; box 3 must
        // nevertheless stand open once box 4 has been played.
        foreach (var box in (int[])[3, 4])
        {
            Press(pop.PopItems[box]);
            Finish(pop);
        }
        Assert.True(pop.PopItems[3].IsOpen);
        AssertBooksAgree();
    }

    [AvaloniaFact]
    public void A_heat_wave_run_is_left_and_reopened_in_every_state_on_its_way_to_the_top()
    {
        var heat = Start<EventAlbum>("heatwave");
        Press(heat.Panels.EnterKey);
        Finish(heat);
        Assert.Equal(AlbumEventPanel.Shutdown, PickAndLeave("Shotdown"));
        Press(heat.Panels.FreeKey);
        Finish(heat);
        Assert.Equal(AlbumEventPanel.Shutdown, PickAndLeave("Shotdown"));
        // The free continuation has been used after the first shutdown, so after the second one
        // the run can go on by purchase.
        Assert.False(heat.Panels.FreeKey.IsVisible);
        heat.Panels.BuyButton.OnClickLogic();
        Press(Shown<PurchaseSheet>().Pay);
        Watch(() => heat.Panels.Shown is null && PopupView.Top == heat);

        Assert.Null(PickAndLeave("Album"));
        // The pick before the loop took level 0 and the one after it takes the last, so the loop
        // plays what lies between. The remainder by 4 keeps the ball's index from 0 to 3.
        for (var level = 1; level < EventRules.HeatLevels - 1; level++)
        {
            Command(level % 5 == 0 ? "eventball Collection" : "eventball Chip1");
            heat.PickBall(level % 4);
            Finish(heat);
        }
        Assert.Equal(AlbumEventPanel.Won, PickAndLeave("Gold"));
        Press(heat.Panels.CollectKey);
        Finish(heat);
        Shown<HeatCollection>();
        // The two event cards were won on the way, and the finished run has made room for the
        // entry panel behind the collection.
        Assert.Equal((2, AlbumEventPanel.EntryPanel), (Album.EventItems.Sum(), heat.Panels.Shown));
        AssertBooksAgree();

        // Without a run to be had the cards come first, and leaving them leaves the event.
        Tell("eventpoints 0");
        CloseAll();
        heat = Reopen<EventAlbum>(PokerEventType.AlbumEvent);
        Shown<HeatCollection>().Dismiss();
        Watch(() => heat.IsGone);

        // Leaves before the show has ended and returns the panel the new page opens with, or null
        // if the run simply goes on. It also replaces the captured page, so later lines must use
        // the new one.
        AlbumEventPanel? PickAndLeave(string kind)
        {
            Command($"eventball {kind}");
            heat.PickBall(0);
            Leave();
            heat = Reopen<EventAlbum>(PokerEventType.AlbumEvent);
            return heat.Panels.Shown;
        }
    }

    [AvaloniaTheory]
    [InlineData(BoxStatus.Ready, true)]
    [InlineData(BoxStatus.Completed, false)]
    public void A_heat_wave_run_that_is_ready_waits_for_no_free_one(BoxStatus state, bool canEnter)
    {
        var panel = new HeatPanel();
        // The last play was just now and the wait is an hour, so a completed run shows the timer.
        // A ready one can be entered regardless of the wait.
        var run = new BoxUserEvent { State = state, LastPlayTime = Use.GetTime };
        panel.Show(AlbumEventPanel.EntryPanel, new() { Event = new() { Config = new() { RepeatTime = 3600 } }, UserEvent = new() { Data = run } });
        Assert.Equal((canEnter, !canEnter), (panel.EnterKey.IsEnabled, panel.EventTimerParent.IsVisible));
    }

    [AvaloniaFact]
    public void Points_from_hands_and_purchases_are_booked_and_the_next_event_follows_the_end_of_the_last()
    {
        Tell("event spin");
        Tell("eventpoint 30");
        Tell("eventpoint 40");
        // The two hands bring 6 points together; the purchase below adds 60 and makes it 66.
        Assert.Equal(6, Values.BonusState.Events[0].UserEvent.Point);
        new StoreBuyChipButton { product = Use.FindProduct("chip_3") }.OnClickLogic();
        Press(Shown<PurchaseSheet>().Pay);
        Watch(() => Values.BonusState.Events[0].UserEvent.Point == 66);
        AssertBooksAgree();

        // Kept in a variable, because the list will hold another event once the next has begun;
        // the changed schedule id tells them apart.
        var ended = Values.BonusState.Events[0];
        ended.TimeLeft = 2;
        VellEventHandler.SetPokerEvents();
        Server.Command("days 3");
        Watch(() => Values.BonusState.Events[0].ScheduleId != ended.ScheduleId);
    }

    [AvaloniaFact]
    public void A_seasons_result_that_is_told_along_with_renewed_events_is_shown_on_the_next_visit_to_the_lobby()
    {
        OnServer(account => account.State<LeagueMember>().Result = new());
        RunningEvents.Renew(Values.Scripts.Lobby!.InitLobby);
        Shown<LeagueResultScreen>();
    }

    T Start<T>(string game) where T : EventPage
    {
        Tell($"event {game}");
        // Points are given once the event runs, and its type is then looked up by its id to open
        // the right page.
        Tell("eventpoints 2000");
        return Reopen<T>(Values.BonusState.Events.Single(running => running.Event.Id == game).Event.Type);
    }

    T Reopen<T>(PokerEventType? type = null) where T : EventPage
    {
        RunningEvents.Open(type ?? Values.BonusState.Events[0].Event.Type);
        Clock.Step(0.5);
        // Fails if the page did not open, and also if it opened twice.
        return PopupView.Opened.OfType<T>().Single();
    }

    /// <summary>Before the reply has come.</summary>
    void Leave()
    {
        CloseAll();
        AssertBooksAgree();
    }

    /// <summary>Sits through a move's show, leaving all that comes up over the game.</summary>
    void Finish(EventPage game) => Watch(() => game.IsGone || !game.IsPlaying, () =>
    {
        // Done in each step of the wait, since a popup may come up at any moment of the show and
        // another may follow it.
        if (PopupView.Top is AlbumPrizePanel or SuperSpinPanel or OpenAlbumPackAnimation) PopupView.Top.Dismiss();
    });
}
