/*
 * Checks how the table list filters, orders, heads and reuses its rows, with scripted answers in
 * place of a server. The constructor sets the stakes on offer and connects. A test then builds
 * tables with Table and passes them to Open, which stores them as the answer, shows the list and
 * waits for it to load. Results are read as ids through Listed or as views through Row. The open
 * row is held in the static RoomListItem.currentSelected, which the rows share.
 */
using Avalonia.Headless;
using Avalonia.Input;
using static Vell.Rules.PokerMode;

namespace Vell.Client.Tests;

public class TableListTests : ScriptedTest
{
    public TableListTests()
    {
        // Has to be set before Connect, so that the login finds these stakes.
        Values.LoginOk = new() { LobbyItems = [Game(Holdem, 200, 500), Game(Omaha, 200)] };
        Connect();
    }

    static RoomListVAV List => Viewers.RoomList;
    /// <summary>
    /// Headers are items of the list too and appear here with the id 0.
    /// </summary>
    static int[] Listed => [.. List.Rows.Items.Cast<RoomItemInfo>().Select(table => table.RoomId)];

    /// <summary>
    /// Each buy-in becomes a stake whose GroupId is its position: 200 gives the Stake 20, 40, 200,
    /// 1000. Table computes its Stake in the same way, so the two match at equal buy-ins.
    /// </summary>
    internal static GameMode Game(PokerMode mode, params long[] buyIns) => new()
    {
        Mode = mode,
        IsEnable = true,
        Stakes = [.. buyIns.Select((buyIn, i) =>
            new StakeItem { GroupId = i, Stake = [buyIn / 10, buyIn / 5, buyIn, 5 * buyIn], MaxPlayers = [5, 9, 3], HyperJoinAllowed = true })],
    };

    [AvaloniaFact]
    public void The_slider_and_the_filters_choose_among_the_tables_without_asking_again()
    {
        // Of six seats, table 1 has none taken, table 2 all and table 3 five. Table 4 costs 500,
        // so it stays out of sight until the slider leaves the 200 stake.
        Open(Holdem, Table(1, taken: 0), Table(2, taken: 6), Table(3, taken: 5), Table(4, buyIn: 500));
        Assert.Equal([1, 2, 3], Listed);
        List.HideEmpty.IsChecked = true;
        Assert.Equal([2, 3], Listed);
        (List.HideEmpty.IsChecked, List.HideFull.IsChecked) = (false, true);
        Assert.Equal([1, 3], Listed);
        Window.Click(List.Stakes.Higher);
        Assert.Equal([4], Listed);
        Assert.False(List.Loading.Notice.IsVisible);
        // One call for the whole test proves that the filters and the slider work on the tables
        // already received.
        Assert.Single(Link.Calls, call => call.StartsWith("GetRoomList"));
    }

    [AvaloniaFact]
    public void A_row_whose_players_are_never_told_closes_again()
    {
        Open(Holdem, Table(1), Table(2));
        Row(0).SetSelected(true);
        Clock.Step(6);
        Assert.False(Row(0).IsSelected);

        Row(1).SetSelected(true);
        // An empty list of players is still an answer, so this row stays open through the six
        // seconds that closed the other one.
        Row(1).SetPlayers([]);
        Clock.Step(6);
        Assert.True(Row(1).IsSelected);
    }

    [AvaloniaFact]
    public void Elite_tables_stand_under_one_header_a_game_with_the_highest_blinds_first()
    {
        Open(Elite, Table(1, mode: KingOfTable), Table(2), Table(3, buyIn: 500), Table(4));
        // Each 0 is a header. Table 3 leads Holdem with its buy-in of 500, 2 and 4 keep the order
        // they were sent in, and KingOfTable comes last although table 1 was sent first.
        Assert.Equal([0, 3, 2, 4, 0, 1], Listed);
        Assert.Equal([null, "HOLDEM"], List.Rows.Rows.OfType<RoomListMarker>().Select(header => header.KingExtraText.Text));
        Assert.False(List.Stakes.IsVisible);
    }

    [AvaloniaFact]
    public void All_tables_open_where_the_player_can_sit_down_and_the_heading_of_the_rows_in_sight_stays()
    {
        // With 300 chips the player can't afford tables 1 to 20 at 500, and table 21 is full, so
        // the list must open at table 22.
        Values.MyInfo.Chip = 300;
        var dear = Enumerable.Range(1, 20).Select(id => Table(id, buyIn: 500));
        var cheap = Enumerable.Range(22, 20).Select(id => Table(id));
        Open(Any, [.. dear, Table(21, taken: 6), .. cheap, .. Enumerable.Range(50, 20).Select(id => Table(id, mode: Omaha))]);
        // The heading covers the top of the list, so the first row in sight is the first one that
        // starts at its lower edge, with one unit of slack.
        var first = List.Rows.Rows.OfType<RoomListItem>().First(row => row.Bounds.Top >= List.Heading.Height - 1);
        Assert.Equal((22, "GameMode/Holdem"), (first.RoomInfo.RoomId, List.Heading.Game.TranslationName));

        List.Rows.ScrollTo(Listed.IndexOf(55));
        Clock.Step(0.5);
        Assert.Equal((true, "GameMode/Omaha"), (List.Heading.IsVisible, List.Heading.Game.TranslationName));
    }

    [AvaloniaFact]
    public void A_fresh_list_keeps_the_place_and_the_open_row_though_tables_came_before_them()
    {
        var tables = Enumerable.Range(1, 3000).Select(id => Table(id)).ToArray();
        Open(Holdem, tables);
        List.Rows.ScrollTo(1500);
        Clock.Step(0.5);
        var row = Row(1501);
        row.SetSelected(true);
        Clock.Step(0.5);
        var place = row.Bounds;

        // Two tables in front move table 1502 from index 1501 to 1503. The same row object must go
        // on showing it, at the same bounds and still open.
        Answer([Table(9001), Table(9002), .. tables]);
        Window.Click(List.Reload);
        Until(() => Listed.Length == 3002);
        Clock.Step(0.5);
        Assert.Equal((1502, place, true), (row.RoomInfo.RoomId, row.Bounds, row.IsSelected));
    }

    [AvaloniaFact]
    public void A_failed_question_can_be_asked_again()
    {
        // No answer has been set for GetRoomList yet, so this question fails and the notice offers
        // a retry.
        List.Show(Holdem);
        Until(() => List.Loading.Notice.Retry.IsShown);
        Clock.Step(1);
        Answer(Table(1));
        Window.Click(List.Loading.Notice.Retry);
        Until(() => Listed.Length == 1);
    }

    [AvaloniaTheory, InlineData(0.2, true), InlineData(0.3, false)]
    public void Two_quick_taps_join_and_two_slow_ones_open_and_close_the_row(double pause, bool joins)
    {
        Open(Holdem, Table(7));
        Window.Click(Row(0).RoomName);
        Assert.Same(Row(0), RoomListItem.currentSelected);
        Clock.Step(pause);
        Window.Click(Row(0).RoomName);
        Clock.Step(2);
        // Ready serves as a marker: once it is among the calls, a JoinRoom sent earlier would be
        // there too, so its absence can be relied on.
        Connection.Ready();
        Until(() => Link.Calls.Contains("Ready[]"));
        // An open row is 270 high and a closed one 114. Two quick taps join and leave the row
        // open, while the second slow tap closes it.
        Assert.Equal((joins, joins ? 270 : 114), (Link.Calls.Contains("JoinRoom[7,\"\"]"), Row(0).Bounds.Height));
    }

    [AvaloniaFact]
    public void Dragging_the_list_opens_no_row()
    {
        Open(Holdem, [.. Enumerable.Range(1, 50).Select(id => Table(id))]);
        Window.MouseDown(Window.OnCanvas(1050, 750), MouseButton.Left);
        // Moves 45 units up with the button held, which must scroll the list and not count as a
        // click on the row where the button is released.
        Window.MouseMove(Window.OnCanvas(1050, 705), RawInputModifiers.LeftMouseButton);
        Window.MouseUp(Window.OnCanvas(1050, 705), MouseButton.Left);
        Assert.Equal((true, null), (List.Rows.Offset > 0, RoomListItem.currentSelected));
    }

    [AvaloniaFact]
    public void Seats_land_on_the_open_row_and_never_on_a_row_that_shows_another_table_by_then()
    {
        Open(Holdem, [.. Enumerable.Range(1, 100).Select(id => Table(id, taken: 4))]);
        var (first, second) = (Row(0), Row(1));
        first.Click();
        second.Click();
        // The push names no table, so it goes to the row that is open. Its two players turn the
        // second row's count from 4 to 2, while the first row, closed by the second click, keeps
        // its 4.
        Push("RoomInfo", """[{"n":"<b>Ann","c":2500},{"n":"Bo"}]""");
        Assert.Equal((false, "4 / 6", "2 / 6"), (first.IsSelected, first.Players.Text, second.Players.Text));
        var ann = (RoomListItemPlayer)second.PlayersContainer.Children[0];
        Assert.Equal(("<b>Ann", "2.5K"), (Markup.Plain(ann.PlayerName.Text), ann.Chip.Text));

        // Scrolls until the row object is reused for another table. The limit of 50 steps keeps a
        // row that is never reused from looping forever, and the assertion after the loop reports
        // that case.
        for (var steps = 0; steps < 50 && second.RoomInfo.RoomId == 2; steps++)
        {
            List.Rows.Offset += 60;
            Clock.Step();
        }
        Assert.NotEqual(2, second.RoomInfo.RoomId);
        Push("RoomInfo", "[]");
        Assert.Equal(("4 / 6", 114, null), (second.Players.Text, second.Height, RoomListItem.currentSelected));
    }

    /// <summary>
    /// A city replaces the first word only at SitNGo and only for a known name: Ruby changes there,
    /// Friday does not. Tags within a name must come out as visible characters.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(SitNGo, "Ruby 12", "Macau 12")]
    [InlineData(Holdem, "Ruby 12", "Ruby 12")]
    [InlineData(SitNGo, "Friday", "Friday")]
    [InlineData(Holdem, "ELITE-Expert 3", "ELITE Expert  3")]
    [InlineData(Holdem, "<size=200>Mine<sprite=0>", "<size=200>Mine<sprite=0>")]
    public void A_name_shows_its_city_or_rank_and_none_of_its_own_markup(PokerMode mode, string name, string shown) =>
        Assert.Equal(shown, Markup.Plain(TableNames.Of(name, mode)));

    [AvaloniaTheory, InlineData("me", true), InlineData("other", false)]
    public void Only_its_owner_can_press_join_at_an_invitation_table(string owner, bool canJoin)
    {
        var row = new RoomListItem();
        // Written without a window, since the button and the texts are set by Write alone. A ratio
        // of 0.07 must read 7%.
        row.Write(new() { AccessType = RoomAccessType.Invite, OwnerInfo = new() { UserId = owner }, JackpotRatio = 0.07, JackpotAmount = 12_500 });
        Assert.Equal((canJoin, "7%", "$ 12,500"), (row.JoinButton.IsEnabled, row.JackpotRatio.Text, row.JackpotAmount.Text));
    }

    static RoomItemInfo Table(int id, int taken = 3, long buyIn = 200, PokerMode mode = Holdem) =>
        new() { RoomId = id, Name = $"Table {id}", Mode = mode, Stake = [buyIn / 10, buyIn / 5, buyIn, 5 * buyIn], Players = [taken, 6, taken] };

    static RoomListItem Row(int index) => (RoomListItem)List.Rows.RowOf(index)!;

    /// <summary>
    /// Replaces the answer for later questions. A list that is already open keeps its tables until
    /// it asks again.
    /// </summary>
    void Answer(params RoomItemInfo[] tables) => Server.Results["GetRoomList"] = Json.ToElement(tables).GetRawText();

    void Open(PokerMode mode, params RoomItemInfo[] tables)
    {
        Answer(tables);
        List.Show(mode);
        Until(() => !List.Loading.IsWaiting);
        Clock.Step(0.5);
    }
}
