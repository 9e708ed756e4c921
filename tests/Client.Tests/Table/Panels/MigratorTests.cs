/*
 * Checks the offers that lead a player who is left alone to another table, and back up to higher
 * stakes later. The constructor puts a queue in place of the room list request, so a question
 * waits there until Search answers it with tables of the test's choice. StayAlone brings about the
 * lonely state, Search lets time pass and answers, and the tests then read the offer's view and
 * the messages sent.
 */
namespace Vell.Client.Tests;

public class MigratorTests : PanelTest
{
    /// <summary>
    /// Holds the callbacks of requests not yet answered, which lets a test change the table between
    /// question and answer.
    /// </summary>
    readonly Queue<Action<List<RoomItemInfo>>> _questions = [];

    public MigratorTests() => Migrator.GetRoomList = _questions.Enqueue;

    RoomPlayerMigrator Migrator => Room.RoomPlayerMigrator;
    TableOffer View => Migrator.View;
    bool IsClosed => Room.Canvas_Room_HUD.Children.OfType<ClosedModeNotice>().Any();

    [AvaloniaFact]
    public void The_offer_is_the_first_open_table_with_players_at_the_highest_stakes_within_reach()
    {
        var locked = Table(6, 50);
        locked.AccessType = RoomAccessType.Private;
        // Each of these fails for one reason beside the current table 1 with its blind of 50: it
        // is the same table, has higher stakes, is empty, is full or is private.
        RoomItemInfo[] unfit = [Table(1, 50), Table(2, 100), Table(3, 50, filled: 0), Table(4, 50, filled: 5), locked];
        Join();
        Assert.Null(RoomPlayerMigrator.LowerTable(unfit, Room.Info!));
        // Tables 8 and 9 share the highest stakes left, 25 against 10, and the earlier in the list
        // wins.
        Assert.Equal(8, RoomPlayerMigrator.LowerTable([.. unfit, Table(7, 10), Table(8, 25), Table(9, 25)], Room.Info!)?.RoomId);
    }

    [AvaloniaFact]
    public void A_lonely_player_is_led_down_and_shown_the_way_back_five_times()
    {
        StayAlone();
        Assert.True(Search(8));
        Assert.False(View.mainPanel.IsVisible);
        Search(8, Table(2, 25));
        Assert.Equal("Room/WouldJoinLowerRoom", View.infoText.TranslationName);
        Click(View.Join);
        Assert.Equal("JoinRoom[2,\"\"]", Sent());

        Migrator.Arrive(new() { RoomId = 2 });
        // The new table has a blind of 25, so the table of 50 offered next counts as the way back
        // up.
        Join(state => (state.RoomInfo.RoomId, state.RoomInfo.Stake) = (2, Table(2, 25).Stake));
        Search(3, Table(3, 50));
        Assert.Equal((true, "Room/WouldJoinHigherRoom"), (View.mainPanel.IsVisible, View.infoText.TranslationName));
        Clock.Step(5.4);
        // The first question about the way back was answered above, so these are five further
        // ones. After them the folded sign goes, the waiting ends and no question comes in nine
        // seconds.
        for (var find = 0; find < 5; find++)
        {
            Assert.True(View.Folded.IsVisible);
            Assert.True(Search(3, Table(3, 50)));
        }
        Assert.Equal((false, false, false), (View.Folded.IsVisible, Migrator.isWaitingForHigh, Search(9)));
    }

    [AvaloniaFact]
    public void A_table_of_the_same_stakes_has_no_way_back()
    {
        StayAlone();
        Search(8, Table(2, 50));
        Assert.Equal("Room/WouldJoinSimilarRoom", View.infoText.TranslationName);
        Clock.Step(10.4);
        Click(View.migratorIcon);
        Click(View.Join);
        Assert.Equal(("JoinRoom[2,\"\"]", false), (Sent(), Migrator.isWaitingForHigh));
    }

    [AvaloniaFact]
    public void An_answer_that_comes_after_company_has_come_offers_nothing()
    {
        StayAlone();
        // The question is asked here, while the player is alone, and stays in the queue until ann
        // has sat down.
        Clock.Step(8.1);
        Room.SitJoined(new() { SitNo = 1, SitsFilled = 2, PlayerInfo = new() { Id = "ann" } });
        Assert.Equal((true, false), (Search(0, Table(2, 50)), View.mainPanel.IsVisible));
    }

    [AvaloniaFact]
    public void A_closed_game_silences_the_offers_at_this_table_only()
    {
        Join();
        Push("GameModesClosed");
        Migrator.SitOut(isEmpty: true);
        Assert.Equal((true, false), (IsClosed, Search(8)));
        LobbyPushes.GameModesChanged([new() { Mode = Room.Info!.Mode, IsEnable = true }]);
        Assert.False(IsClosed);
        Push("GameModesClosed");
        // Arriving at another table takes the notice away and lets the search start again.
        Migrator.Arrive(new() { RoomId = 2 });
        Migrator.SitOut(isEmpty: true);
        Assert.Equal((false, true), (IsClosed, Search(8)));
    }

    /// <summary>
    /// With a blind of 50 the stakes are 50, 100, 1000 and 10,000, the same as those of the table
    /// that Join sets up.
    /// </summary>
    static RoomItemInfo Table(int id, long blind, int filled = 2) =>
        new() { RoomId = id, Stake = [blind, 2 * blind, 20 * blind, 200 * blind], Players = [filled, 5, filled] };

    void StayAlone()
    {
        Join();
        Room.SitOut(new() { SitNo = 1, SitsFilled = 2 });
        Room.SitOut(new() { SitNo = 2, SitsFilled = 1 });
    }

    /// <summary>Lets the time pass, answers with these tables, and tells whether there was a question.</summary>
    bool Search(double seconds, params List<RoomItemInfo> tables)
    {
        // The extra tenth carries the clock past a question that falls due exactly at the given
        // second. One question at most is answered per call.
        Clock.Step(seconds + 0.1);
        if (!_questions.TryDequeue(out var answer)) return false;
        answer(tables);
        return true;
    }
}
