namespace Vell.Server;

/// <summary>An operation of the web service. What <paramref name="Answer"/> returns is the reply, as JSON.</summary>
/// <param name="Route">Method and path, with "*" for each value: "GET /user/Profile/*".</param>
sealed record Operation(string Route, Func<WebCall, object?> Answer)
{
    /// <summary>Needs no token.</summary>
    public bool IsPublic { get; init; }

    /// <summary>Doing it twice is the same as doing it once.</summary>
    public bool IsRepeatable { get; init; }

    /// <summary>An operation that takes note of something and has nothing to tell.</summary>
    public static Operation Noting(string route, Action<WebCall> note) => new(route, call =>
    {
        note(call);
        return true;
    })
    { IsRepeatable = true };
}
