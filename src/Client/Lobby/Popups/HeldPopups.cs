namespace Vell.Client;

/// <summary>The start-up popups that found no room in their row, and wait for the next visit to the lobby.</summary>
public sealed class HeldPopups
{
    public const string ComeBack = "ComeBack", LeagueResult = "LeagueResult";

    public HashSet<string> Screens { get; } = [];

    /// <summary>
    /// A new state tells again of all that is due, except for what the server tells only once. If it was only asked for again, what has been
    /// shown does not come again.
    /// </summary>
    public void CarryOver(BonusStateResponse former, BonusStateResponse state)
    {
        if (Screens.Contains(ComeBack) && state.ComeBackBonus is not { Success: 1 }) state.ComeBackBonus = former.ComeBackBonus;
        if (Screens.Contains(LeagueResult)) state.LeagueResult ??= former.LeagueResult;
        state.BonusesDealt = former.BonusesDealt;
        if (!state.BonusesDealt) Screens.IntersectWith([ComeBack, LeagueResult]);
        if (state.BonusesDealt && state.LeagueResult is not null && former.LeagueResult is null) Screens.Add(LeagueResult);
    }

    /// <summary>Keeps what the server tells only once, of a state that does not become the player's.</summary>
    public void Rescue(BonusStateResponse passing)
    {
        // Granted with the sign-in, it is news only before the first state.
        if (!Values.BonusState.IsReady && passing.ComeBackBonus is { Success: 1 })
        {
            Bonuses.BookComeBack(passing);
            Values.BonusState.ComeBackBonus = passing.ComeBackBonus;
            Screens.Add(ComeBack);
        }
        if (passing.LeagueResult is null) return;
        Values.BonusState.LeagueResult = passing.LeagueResult;
        Screens.Add(LeagueResult);
    }
}
