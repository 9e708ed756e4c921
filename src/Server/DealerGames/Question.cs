namespace Vell.Server;

/// <summary>What the dealer asks of one or more seats at once.</summary>
/// <param name="Apply">Carries out an answer and tells the table; false if it is not allowed.</param>
/// <param name="Advise">What a bot answers.</param>
/// <param name="Default">The answer of those who give none. It must be allowed always, and never cost a chip.</param>
sealed record Question(Func<Punter, int, bool> Apply, Func<Punter, int> Advise, int Default)
{
    /// <summary>The hub method that answers it.</summary>
    public string Call { get; init; } = "Choice";

    /// <summary>The step of the "BetStart" that opened it; -1 if another message did.</summary>
    public int Step { get; init; } = -1;

    /// <summary>Offers the buttons again after a refused answer, where a "BetStart" would not.</summary>
    public Action<Punter>? Repeat { get; init; }
}
