namespace Vell.Server;

public sealed record ServerOptions
{
    /// <summary>Where the world is kept. Without one it lives in memory and ends with the server.</summary>
    public string? DataFolder { get; init; }

    /// <summary>The port on loopback. With 0, or when it is taken, a free one serves.</summary>
    public int Port { get; init; }

    public TimeProvider Time { get; init; } = TimeProvider.System;

    public string ContentFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>Takes what the server has to tell its operator: faults, the client's error reports, and the mails that it cannot send.</summary>
    public Action<string> Log { get; init; } = _ => { };
}
