using System.Threading.Channels;

namespace Vell.Server;

/// <summary>One connection to the hub. Pushes wait in its outbox, so that the world never waits for the network.</summary>
/// <param name="server">The address of the hub that the player came in by.</param>
sealed class Session(Account account, string server)
{
    readonly Channel<Pushed> _outbox = Channel.CreateUnbounded<Pushed>(new() { SingleReader = true });

    public Account Account => account;
    public string Server => server;

    /// <summary>Ends when the session was closed and all was read.</summary>
    public ChannelReader<Pushed> Outbox => _outbox.Reader;

    /// <summary>Breaks the line without a word.</summary>
    public Action Cut { get; set; } = () => { };

    public HashSet<ClientActiveScreen> OpenScreens { get; } = [];

    /// <summary>The account changed in a way that the client has yet to hear of.</summary>
    public bool IsStale { get; set; }

    /// <summary>The player has said that the next connection is a move.</summary>
    public bool IsLeaving { get; set; }

    public void Push(string name) => _outbox.Writer.TryWrite(new(name, null));

    /// <summary>The argument is written down at once: what happens to it later does not travel.</summary>
    public void Push(string name, object? argument) => _outbox.Writer.TryWrite(new(name, Json.ToElement(argument)));

    /// <summary>Hangs up after what was pushed so far.</summary>
    public void Close() => _outbox.Writer.TryComplete();
}
