namespace Vell.Server;

/// <summary>An operation of the web service. What <paramref name="Answer"/> returns is the reply, as JSON.</summary>
/// <param name="Route">Method and path, with "*" for each value: "GET /user/Profile/*".</param>
sealed record Operation(string Route, Func<WebCall, object?> Answer)
{
    /// <summary>Needs no token.</summary>
    public bool IsPublic { get; init; }

    /// <summary>The same signed request may come twice in a row.</summary>
    public bool IsRepeatable { get; init; }

    /// <summary>The normal reply that says no, for the console's "refuse". It changes nothing.</summary>
    public Func<WebCall, object?>? Refusal { get; init; }

    /// <summary>An operation that only tells something.</summary>
    public static Operation Query(string route, Func<WebCall, object?> answer) => new(route, answer) { IsRepeatable = true };

    /// <summary>
    /// A claim, a bet, a move: whatever may be refused. It judges every request by the account, so an equal one within the same second is heard too.
    /// </summary>
    public static Operation Refusable(string route, Func<WebCall, object?> answer, Func<WebCall, object?> refusal) =>
        new(route, answer) { Refusal = refusal, IsRepeatable = true };

    /// <summary>An operation that takes note of something and has nothing to tell.</summary>
    public static Operation Noting(string route, Action<WebCall> note) => new(route, call =>
    {
        note(call);
        return true;
    })
    { IsRepeatable = true };
}
