using Microsoft.Extensions.Time.Testing;

namespace Vell.Server.Tests;

/// <summary>A server of its own for each test, on a clock that the test steps. No test may leave a fault in its log.</summary>
public abstract class ServerTest : IAsyncLifetime
{
    readonly List<TestClient> _clients = [];
    readonly Lazy<DirectoryInfo> _folder = new(() => Directory.CreateTempSubdirectory("vell-world-"));

    protected FakeTimeProvider Time { get; } = new(new(2026, 3, 10, 12, 0, 0, TimeSpan.Zero));
    protected List<string> Log { get; } = [];
    protected LocalServer Server { get; private set; } = null!;
    protected virtual ServerOptions Options => new() { Time = Time, Log = Log.Add, DataFolder = IsSaved ? Folder : null };

    /// <summary>The world lies in <see cref="Folder"/> instead of in memory, and outlasts a restart.</summary>
    protected virtual bool IsSaved => false;

    protected string Folder => _folder.Value.FullName;

    private protected World World => Server.World;

    public async ValueTask InitializeAsync()
    {
        Server = await LocalServer.StartAsync(Options);
        World.Switches.AreTasksPaused = true;
    }

    public virtual async ValueTask DisposeAsync()
    {
        foreach (var client in _clients) await client.DisposeAsync();
        await Server.DisposeAsync();
        if (_folder.IsValueCreated) _folder.Value.Delete(recursive: true);
        Assert.DoesNotContain(Log, line => line.StartsWith("Fault", StringComparison.Ordinal));
    }

    protected async Task Restart()
    {
        await Server.DisposeAsync();
        await InitializeAsync();
    }

    /// <summary>The server ends without a word to anybody, and starts again.</summary>
    protected Task Crash()
    {
        World.Dispose();
        return Restart();
    }

    private protected TestClient NewClient()
    {
        _clients.Add(new(Server.Url));
        return _clients[^1];
    }

    /// <summary>A guest who is signed in and stands in the lobby.</summary>
    private protected async Task<TestClient> Player(string device = "device")
    {
        var client = NewClient();
        await client.SignIn(new() { Sn = SN.GuestAndroid, Key = device });
        await client.Connect();
        await client.Expect("JoinLobby");
        return client;
    }

    /// <summary>The guest comes back after some days, with a new token.</summary>
    private protected Task<TestClient> DaysLater(int days)
    {
        Server.Command($"days {days}");
        return Player();
    }
}
