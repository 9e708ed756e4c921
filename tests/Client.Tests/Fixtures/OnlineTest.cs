using System.Collections.Concurrent;
using Vell.Server;

namespace Vell.Client.Tests;

/// <summary>A fresh client and a real local server of its own, on loopback and on one stepped clock. A fault on either side fails the test.</summary>
public abstract class OnlineTest : ClientTest
{
    /// <summary>More friends than anybody has, so that no word of the server's own is taken for a mark.</summary>
    int _mark = 1000;

    protected OnlineTest()
    {
        Server = Task.Run(() => LocalServer.StartAsync(new() { Time = new SteppedTime(), Log = ServerLog.Enqueue })).Result;
        Server.World.Switches.AreTasksPaused = Server.World.Switches.IsTutorialOff = true;
        Master.Settings = Server.Settings;
    }

    /// <summary>Its <c>Command("help")</c> lists what it can be made to do.</summary>
    protected LocalServer Server { get; }

    protected ConcurrentQueue<string> ServerLog { get; } = [];

    /// <summary>The player's chips in the server's books.</summary>
    protected long ChipsOnServer => OnServer(account => account.Info.Chip);

    /// <summary>Reads from the player's account as the server has it.</summary>
    private protected T OnServer<T>(Func<Account, T> read) => Server.World.Run(() => read(Server.World.Accounts.Find(Values.MyInfo.UserId)!));

    /// <summary>From the configuration to the lobby, as a guest who has played on this device before.</summary>
    protected void SignIn()
    {
        LocalSettings.Set("entryChoice", (int)SN.GuestAndroid);
        RemoteConfig.Init();
        RunUntil(() => Connection.Lobby is not null && Values.BonusState.IsReady);
    }

    /// <summary>Runs a line of the server's console, which must accept it.</summary>
    protected void Command(string line) => Assert.Equal("Done.", Server.Command(line));

    /// <summary>Time goes on only when each side has heard the other, so that no turn runs out on a slow machine.</summary>
    protected void GoOnUntil(Func<bool> isDone, Action? meanwhile = null)
    {
        CatchUp();
        for (var end = Clock.Now + 900; !isDone(); CatchUp())
        {
            if (Clock.Now >= end) Assert.Fail($"The game does not go on. {LastHeard()}");
            if (Connection.Room is not null) meanwhile?.Invoke();
            Clock.Step(0.4);
        }
    }

    /// <summary>Cuts the line, and waits until the table has been set up again.</summary>
    protected void Rejoin()
    {
        var table = Values.TableState;
        Command("cut");
        Until(() => IsReconnectPanelUp);
        if (Timer.Timers.ContainsKey("Reconnect")) Viewers.AutoReconnecting.SetReconnect(0);
        Until(() => Values.TableState != table);
        CatchUp();
    }

    /// <summary>Waits until the server has handled all calls so far, and then the client all pushes. Replies and pushes may overtake each other.</summary>
    protected void CatchUp()
    {
        Ask<List<RoomItemInfo>>((reply, failed) => Connection.GetRoomList(PokerMode.SpinPoker, null, reply, failed)); // it has no tables to list
        var (mark, heard) = ($"OnlineFriends {++_mark}", Breadcrumbs.Count);
        Command($"push {mark}");
        Until(() => Breadcrumbs.IndexOf(mark, heard) >= 0);
    }

    public override void Dispose()
    {
        Connection.Socket.Close();
        Task.Run(() => Server.DisposeAsync().AsTask()).Wait();
        base.Dispose();
        Assert.DoesNotContain(ServerLog, line => line.StartsWith("Fault", StringComparison.Ordinal));
    }
}
