/*
 * Feeds messages to a standing connection and checks what reaches the store, the table and the
 * error reports. The constructor adds a "Probe" handler for table messages and connects, and the
 * numbers it gathers in _atTable show which of them were delivered and in what order.
 * OnlineFriends is the counterpart that needs no table. Raw frames go through Link.Write where
 * cutting or damage matters, while finished objects go straight to SocketMessageParser where only
 * their order does.
 */
using Avalonia.VisualTree;

namespace Vell.Client.Tests;

public class DispatcherTests : ScriptedTest
{
    readonly List<int> _atTable = [];

    public DispatcherTests()
    {
        PushTable.AtTable["Probe"] = (_, payload) => _atTable.Add(Use.Cast<int>(payload));
        Connect();
    }

    /// <summary>
    /// The number is the count of reports expected. What is merely unknown or superfluous passes
    /// without one, including a name in the wrong case and a text of 4 &lt;&lt; 20 = 4,194,304
    /// characters. A known message with content of the wrong kind, or a frame that cannot be read,
    /// costs exactly one.
    /// </summary>
    static (string What, string Frame, int Reports)[] Oddities =>
    [
        ("unknown name", ScriptedLink.Frame("NoSuchThing", "1"), 0),
        ("name in another case", ScriptedLink.Frame("onlinefriends", "9"), 0),
        ("too many arguments", ScriptedLink.Frame("RewardTicket", """0,"more",{}"""), 0),
        ("no arguments member", """{"type":1,"target":"RewardTicket"}""" + ScriptedLink.End, 0),
        ("huge", ScriptedLink.Frame("NoSuchThing", $"\"{new string('x', 4 << 20)}\""), 0),
        ("unknown kind of message", """{"type":99}""" + ScriptedLink.End, 0),
        ("text for a number", ScriptedLink.Frame("OnlineFriends", "\"many\""), 1),
        ("list for a record", ScriptedLink.Frame("CurrentUserInfo", "[1,2]"), 1),
        ("no record", ScriptedLink.Frame("CurrentUserInfo"), 1),
        ("null record", ScriptedLink.Frame("ChallengeInfo", "null"), 1),
        ("truncated", """{"type":1,"target":"CurrentUserInfo","arguments":[{"c":""" + ScriptedLink.End, 1),
        ("no JSON", "<html>" + ScriptedLink.End, 1),
        ("empty", ScriptedLink.End, 1),
        ("no name", """{"type":1,"arguments":[]}""" + ScriptedLink.End, 1),
        ("no object", "[1]" + ScriptedLink.End, 1),
        ("too deep", ScriptedLink.Frame("CurrentUserInfo", new string('[', 5000) + new string(']', 5000)), 1),
    ];

    [AvaloniaFact]
    public void No_odd_push_hurts_the_connection_or_the_store_and_damage_is_reported_once()
    {
        // The same two objects must be in place after each frame: a new socket would mean a
        // reconnect, a new player that damaged data got into the store.
        var (socket, player) = (Connection.Socket, Values.MyInfo);
        foreach (var (what, frame, reports) in Oddities)
        {
            Reports.Clear();
            Link.Write(frame);
            CatchUp();
            // The label stands on both sides only so that a failing comparison names its row.
            Assert.Equal((what, reports), (what, Reports.Count(report => report.condition == "SocketMessageParserError")));
            Assert.Equal((what, reports, socket, player, 0), (what, Reports.Count, Connection.Socket, Values.MyInfo, Values.OnlineFriendCount));
        }

        Reports.Clear();
        // The switch silences the report alone; the bad push must still do no harm.
        Values.Config.SocketMessageParserError = false;
        Push("OnlineFriends", "\"many\"");
        Assert.Empty(Reports);
    }

    [AvaloniaFact]
    public void A_message_without_end_costs_the_connection_and_not_the_memory()
    {
        Connection.IsHiddenAutoReconnect = true;
        var link = Link;
        // Writing this much may block until the other side reads, so it runs on another thread
        // while the test goes on. The link is held in a variable because Link may already mean the
        // new one.
        _ = Task.Run(() => link.Write(new string('x', 2 * Json.MaxLength)));
        Until(() => Server.Links.Count == 2 && Connection.Socket.IsConnected);
    }

    [AvaloniaFact]
    public void Pushes_keep_their_order_however_they_are_cut_into_packets()
    {
        var stream = string.Concat(Enumerable.Range(1, 2000).Select(n => ScriptedLink.Frame(n % 2 == 0 ? "OnlineFriends" : "Unknown", $"{n}")));
        // Packets of 997 characters cut the frames at ever different places, often in the middle
        // of a name or number.
        foreach (var packet in stream.Chunk(997)) Link.Write(new(packet));
        Until(() => Values.OnlineFriendCount == 2000);
        // Unknown messages leave a breadcrumb too, so the odd numbers appear as well and the list
        // must run from 1 to 2000 without a gap.
        Assert.Equal(Enumerable.Range(1, 2000), Breadcrumbs.Select(line => int.Parse(line.Split(' ')[1])));
    }

    [AvaloniaFact]
    public void Table_messages_are_dropped_without_a_table_and_held_while_one_is_set_up()
    {
        // Probe 1 comes before any table and is dropped. 2 and 3 arrive while table 5 is being set
        // up, so they are held and delivered afterwards in order.
        Link.Write(Probe(1) + Joined(roomId: 5) + Probe(2) + ScriptedLink.Frame("OnlineFriends", "4") + Probe(3));
        RunUntil(() => _atTable.Count == 2);
        Push("Probe", "4");
        Assert.Equal([2, 3, 4], _atTable);

        Link.Write(Joined(roomId: 5) + Probe(5));
        RunUntil(() => _atTable.Count == 4);

        Link.Write(Joined(roomId: 6) + Probe(6) + ScriptedLink.Frame("OnlineFriends", "9"));
        CatchUp();
        // During the change to table 6 the friends count already stands at 9 although it was sent
        // after Probe 6, which is still held: only table messages wait.
        Assert.Equal((4, 9, false), (_atTable.Count, Values.OnlineFriendCount, Connection.canHyperJoin));
        RunUntil(() => Connection.canHyperJoin);
        Assert.Equal([2, 3, 4, 5, 6], _atTable);
        Assert.Equal((6, false), (Connection.Room?.Info?.RoomId, Connection.RoomMessagesAdder));
    }

    /// <summary>Each text lists what the server says within one frame: 0 is the lobby, another digit a table.</summary>
    [AvaloniaTheory]
    [InlineData("0", "50", null)]
    [InlineData("5", "06", 6)]
    [InlineData("0", "56", 6)]
    [InlineData("5", "060", null)]
    public void The_last_word_decides_where_the_player_ends(string before, string burst, int? table)
    {
        foreach (var words in new[] { before, burst })
        {
            // The digits of one text are handled without a step of the clock in between. For "5"
            // then "060" the client is told lobby, table 6 and lobby again before it can build
            // anything, and must end in the lobby with no messages held.
            foreach (var id in words.Select(digit => digit - '0')) Connection.SocketMessageParser(id == 0 ? "JoinLobby" : "JoinOk", Table(id));
            Clock.Step(1);
        }

        Assert.Equal((table, table is null, false), (Connection.Room?.Info?.RoomId, Connection.Lobby is not null, Connection.RoomMessagesAdder));
    }

    [AvaloniaFact]
    public void A_turn_goes_on_while_the_screen_of_its_table_is_made()
    {
        Connection.SocketMessageParser("JoinOk", Table(5));
        Clock.Step(1);
        var next = Table(6);
        (next.Turn, next.TurnTimeOut, next.TurnFillAmount) = (1, 10_000, 2);
        Connection.SocketMessageParser("JoinOk", next);
        Clock.Step(1);
        // The figures fit 2 of 10 seconds gone on arrival and one more during the step, which
        // leaves 0.7. If the time spent on making the screen were lost, the ring would show 0.8.
        Assert.InRange(Connection.Room!.GetVisualDescendants().OfType<TurnRing>().Single().Value, 0.68, 0.72);
    }

    [AvaloniaFact]
    public void Credentials_stay_out_of_the_breadcrumbs()
    {
        Push("LoginOk", """{"t":"hunter2-token","c":3}""");
        Push("GameInvite", """{"n":"Ann","pw":"hunter2"}""");
        Assert.Equal(("hunter2-token", 3), (Values.TokenResponse?.Token, Values.ChatPrivateUnread));
        // The token is used but must not be logged, so of the two members only "c" is left in the
        // breadcrumb.
        Assert.Equal(["""{"c":3}"""], Pushed("LoginOk"));
        Assert.DoesNotContain(Breadcrumbs, line => line.Contains("hunter2"));
    }

    static TableState Table(int roomId) => new() { RoomInfo = new() { RoomId = roomId, MaxPlayers = 5, Stake = [1, 2, 40, 400] } };

    static string Joined(int roomId) => ScriptedLink.Frame("JoinOk", Json.WriteWhole(Table(roomId)));

    static string Probe(int number) => ScriptedLink.Frame("Probe", $"{number}");

    public override void Dispose()
    {
        // PushTable is shared between tests, so a handler left behind would go on writing into the
        // list of a finished one.
        PushTable.AtTable.Remove("Probe");
        base.Dispose();
    }
}
