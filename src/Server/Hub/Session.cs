using System.Threading.Channels;

namespace Vell.Server;

/// <summary>One connection to the hub. Pushes wait until their step is saved, and then in its outbox, so that the world never waits for the network.</summary>
/// <param name="server">The address of the hub that the player came in by.</param>
sealed class Session(World world, Account account, string server)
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

    /// <summary>The house has told the player to go to another server: when it did, and until when there is time.</summary>
    public (DateTimeOffset Told, DateTimeOffset Due)? Notice { get; set; }

    /// <summary>The player has said that the next connection is a move.</summary>
    public bool IsLeaving { get; set; }

    public void Push(string name) => Push(new Pushed(name, null));

    /// <summary>The argument is written down at once: what happens to it later does not travel.</summary>
    public void Push(string name, object? argument) => Push(new Pushed(name, Json.ToElement(argument), world.NextInOrder()));

    /// <param name="time">None means that the player is to go when it suits him.</param>
    public void SendAway(string name, Deployment notice, TimeSpan? time = null)
    {
        var now = world.Time.GetUtcNow();
        Notice = (now, time is { } left ? now + left : DateTimeOffset.MaxValue);
        Push(name, notice);
    }

    /// <summary>Hangs up after what was pushed so far.</summary>
    public void Close()
    {
        if (world.Step is { } step) step.HangUps.Add(this);
        else HangUp();
    }

    /// <summary>At once, whatever becomes of the step.</summary>
    public void Send(Pushed push) => _outbox.Writer.TryWrite(push);

    public void HangUp() => _outbox.Writer.TryComplete();

    /// <summary>Keeps its place in the order: what it pays may be in a balance that was told since.</summary>
    public void Push(Pushed push)
    {
        if (world.Step is { } step) step.Pushes.Add((this, push));
        else Send(push);
    }
}
