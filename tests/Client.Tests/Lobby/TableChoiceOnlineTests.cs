/*
 * Drives the lobby's table list, the table creator and the access dialog by clicks and view calls,
 * and checks which table the client ends up at. The constructor signs in, so each test starts with
 * a player in the lobby, and Listed opens the list for a mode and hands back the first row that
 * suits. Answers arrive with a delay, so the tests wait with Until, RunUntil or GoOnUntil before
 * they assert.
 */
using static Vell.Rules.PokerMode;

namespace Vell.Client.Tests;

public class TableChoiceOnlineTests : OnlineTest
{
    public TableChoiceOnlineTests() => SignIn();

    static RoomListVAV List => Viewers.RoomList;
    /// <summary>
    /// Null both while RoomMessagesAdder is set and while there is no room, so a wait on Table ends
    /// only when the room is there and that flag is down.
    /// </summary>
    static RoomInfo? Table => Connection.RoomMessagesAdder ? null : Values.Scripts.Room?.Info;

    [AvaloniaFact]
    public void A_listed_table_shows_its_players_and_is_joined_from_the_lobby_and_from_a_table()
    {
        var row = Listed(Omaha, table => table.SitsFilled > 1);
        var first = row.RoomInfo;
        Window.Click(row.RoomName);
        Until(() => row.PlayersContainer.Children is [RoomListItemPlayer, ..]);
        Assert.Equal(first.SitsFilled, row.PlayersContainer.Children.Count);
        Window.Click(row.JoinButton);
        RunUntil(() => Table?.RoomId == first.RoomId);

        row = Listed(Holdem, _ => true);
        var second = row.RoomInfo;
        // BackToGame is set while the list lies over a table. Joining from there must clear it and
        // close the list at once, before the new room has arrived.
        Assert.NotNull(Values.Scripts.Room!.BackToGame);
        row.JoinRoom();
        Assert.Equal((false, null), (List.IsOpen, Values.Scripts.Room.BackToGame));
        RunUntil(() => Table?.RoomId == second.RoomId);
    }

    [AvaloniaFact]
    public void A_private_table_opens_only_to_its_password_which_reaches_no_log()
    {
        Command("hosttable Private sesame");
        var row = Listed(Holdem, table => table.AccessType == RoomAccessType.Private);
        var roomId = row.RoomInfo.RoomId;

        Try("");
        Assert.True(Viewers.PrivateRoomPassword.IsOpen);
        Try("barley");
        RunUntil(() => ShownError == ErrorMessageCode.IncorrectPassword);
        Assert.Null(Values.Scripts.Room);
        // The zero-width space in front is not part of the password the table was made with, yet
        // this attempt must get in, so it has to be dropped on the way.
        Try("\u200Bsesame");
        RunUntil(() => Table?.RoomId == roomId);
        Assert.DoesNotContain("sesame", string.Concat(Breadcrumbs));

        void Try(string password)
        {
            row.JoinRoom();
            Viewers.PrivateRoomPassword.TxtPassword.Text = password;
            Viewers.PrivateRoomPassword.Join();
        }
    }

    [AvaloniaFact]
    public void The_player_creates_a_table_locks_it_and_creates_another_from_there()
    {
        // Nothing below names a mode: the creator must take Omaha from the list that is open here.
        Listed(Omaha, _ => true);
        List.CreateRoom();
        (Viewers.HyperCreator.PlayerSelector.Value, Viewers.HyperCreator.Creator_AutoTopOff.IsChecked) = (5, true);
        Viewers.HyperCreator.CreateRoom();
        RunUntil(() => Table is not null);
        var own = Table!;
        Assert.Equal((Omaha, 5, true, Values.MyInfo.UserId), (own.Mode, own.MaxPlayers, own.IsAutoTopOff, own.OwnerUserId));

        // Saving an unchanged access type must send nothing, so the later switch to Private has to
        // be the one entry in Pushed.
        Viewers.ChangeAccessType.Show();
        Viewers.ChangeAccessType.Save();
        Viewers.ChangeAccessType.Show();
        Viewers.ChangeAccessType.OnAccessTypeValueChange(RoomAccessType.Private);
        var prompt = Assert.IsType<NewPassword>(PopupView.Top);
        prompt.TxtPassword.Text = "sesame";
        Clock.Step(1);
        Window.Click(prompt.Confirm);
        Viewers.ChangeAccessType.Save();
        RunUntil(() => Table?.AccessType == RoomAccessType.Private);
        Assert.Equal(["1"], Pushed("ChangeAccessType"));

        Viewers.HyperCreator.Show(Any, isHyperCreator: true);
        Viewers.HyperCreator.CreateRoom();
        // The id has to differ from the first table's, or the wait would end at once on the table
        // the player is already at.
        RunUntil(() => Table is { } table && table.RoomId != own.RoomId && !Master.Loader.IsVisible);
        Assert.Equal((Omaha, null), (Table!.Mode, ShownError));
    }

    [AvaloniaFact]
    public void Back_to_the_game_takes_the_selector_and_its_menu_off_the_table()
    {
        Viewers.HyperCreator.Show(Turbo, isHyperCreator: false);
        Viewers.HyperCreator.PlayNow();
        RunUntil(() => Table?.Mode == Turbo && Values.Scripts.Room!.CurrentUserIsSit && !Master.Loader.IsVisible);

        Viewers.HyperCreator.Show(Any, isHyperCreator: false);
        Clock.Step(0.5);
        Window.Click(Viewers.HyperCreator.Poster.Change);
        var menu = Assert.IsType<ModeMenu>(PopupView.Top);
        // Called while the mode menu still lies on top, so this one call has to close the menu and
        // the selector and clear itself.
        Values.Scripts.Room!.BackToGame!();
        Assert.Equal((false, false, null), (menu.IsOpen, Viewers.HyperCreator.IsOpen, Values.Scripts.Room.BackToGame));
    }

    [AvaloniaFact]
    public void A_list_opened_in_the_players_turn_calls_back_with_the_time_that_is_left()
    {
        Viewers.HyperCreator.Show(Holdem, isHyperCreator: false);
        Viewers.HyperCreator.PlayNow();
        GoOnUntil(() => Pushed("RaiseOption").Any() || Pushed("CallOption").Any());
        Clock.Step(3);
        var banner = Viewers.YouTurnBackToGame;
        Assert.False(banner.IsVisible);

        List.Show(Elite);
        Clock.Step(0.5);
        Assert.True(banner.IsVisible);
        // TurnTimeOut is in milliseconds, and three seconds of the turn are already gone: with
        // 15000 the banner may read 1 to 12.
        Assert.InRange(int.Parse(banner.TimerValue.Text!), 1, Values.TableState!.TurnTimeOut / 1000 - 3);
        List.Hide();
        Clock.Step(0.5);
        Assert.False(banner.IsVisible);
    }

    [AvaloniaFact]
    public void The_answer_for_a_game_that_was_left_is_dropped()
    {
        List.Show(Holdem);
        // The game changes before the answer for Holdem is in. Rows that stay empty after CatchUp
        // show that the late tables were not taken over.
        List.Begin(Omaha);
        CatchUp();
        Assert.Empty(List.Rows.Items);
    }

    /// <summary>Opens the list at the lowest stakes, and brings the first such table into sight.</summary>
    RoomListItem Listed(PokerMode mode, Func<RoomItemInfo, bool> wanted)
    {
        List.Show(mode);
        Until(() => !List.Loading.IsWaiting);
        List.Stakes.ChipValueSlider.Step(-10);
        // FindIndex gives -1 when nothing suits and no row can be found for that, so the predicate
        // must hold for at least one table at the lowest stakes.
        var index = List.Rows.Items.Cast<RoomItemInfo>().ToList().FindIndex(table => wanted(table));
        List.Rows.ScrollTo(index);
        Clock.Step(1);
        return (RoomListItem)List.Rows.RowOf(index)!;
    }
}
