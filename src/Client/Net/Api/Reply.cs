namespace Vell.Client;

/// <summary>How an operation reads its reply: <paramref name="Read"/> throws, or gives the call of the asker, or nothing for an empty reply.</summary>
/// <param name="IsSecret">The reply's text stays out of every log.</param>
sealed record Reply(Func<string, Action?> Read, bool IsSecret = false)
{
    /// <summary>Nobody waits for the reply, so it is not read.</summary>
    public static readonly Reply None = new(_ => () => { });

    /// <summary>A record, a list or a bare JSON value.</summary>
    public static Reply Of<T>(Action<T>? c) => c is null ? None : new(text => Json.Read<T>(text) is { } value ? () => c(value) : null);

    /// <summary>A record whose absence is an answer too.</summary>
    public static Reply OrNone<T>(Action<T?>? c) => From(Json.Read<T>, c);

    public static Reply SignIn(Action<TokenResponse>? c) => Of(c) with { IsSecret = true };

    /// <summary>"true" or "false" in any letter case.</summary>
    public static Reply Word(Action<bool>? c) => From(bool.Parse, c);

    public static Reply Text(Action<string>? c) => From(text => text, c);

    public static Reply Signal(Action? c) => c is null ? None : new(_ => c);

    static Reply From<T>(Func<string, T> read, Action<T>? c) => c is null ? None : new(text =>
    {
        var value = read(text);
        return () => c(value);
    });
}
