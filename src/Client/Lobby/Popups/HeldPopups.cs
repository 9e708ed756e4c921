namespace Vell.Client;

/// <summary>The start-up popups that found no room in their row, and wait for the next visit to the lobby.</summary>
public sealed class HeldPopups
{
    public const string ComeBack = "ComeBack", LeagueResult = "LeagueResult";

    string? _lastSeason;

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
        if (IsNews(state.LeagueResult) && state.BonusesDealt) Screens.Add(LeagueResult);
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
        if (!IsNews(passing.LeagueResult)) return;
        Values.BonusState.LeagueResult = passing.LeagueResult;
        Screens.Add(LeagueResult);
    }

    /// <summary>Not every server tells a result only once.</summary>
    bool IsNews(LeagueResult? result)
    {
        if (result is null || result.SeasonId == _lastSeason) return false;
        _lastSeason = result.SeasonId;
        return true;
    }
}
