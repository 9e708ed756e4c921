using static Vell.Client.PlayerActionType;

namespace Vell.Client;

/// <summary>The moves that are open to the viewer, and what each of them tells the server.</summary>
/// <param name="IsVellRules">The table plays all-in or fold on the flop.</param>
/// <param name="HasActed">On this street.</param>
/// <param name="Owed">What the viewer's bet lacks to the highest one.</param>
public sealed record Moves(bool IsVellRules, int RoundStep, bool HasActed, long Owed, QuickRaises Quick)
{
    public bool IsAllInOrFold => IsVellRules && RoundStep == 1;

    /// <param name="raise">None when the viewer may only call.</param>
    public PlayerActionType[] AtTurn(long call, RaiseRange? raise)
    {
        if (IsAllInOrFold) return [Fold, Allin];
        var stay = call < 1 ? Check : Call;
        if (IsVellRules || raise is not { } range) return [Fold, stay];
        return range.Steps > 0 ? [Fold, stay, Raise, .. Offered(Raise1, Raise2)] : [Fold, stay, Allin];
    }

    public PlayerActionType[] AheadOfTurn()
    {
        if (IsVellRules) return [CheckerFold, RoundStep != 0 ? CheckerAllin : Owed > 0 ? CheckerCall : CheckerCheck];
        if (Owed > 0) return [CheckerFold, CheckerCall, CheckerCallAny, .. Offered(CheckerRaise1, CheckerRaise2)];
        return HasActed ? [CheckerFold, CheckerCallAny] : [CheckerCheckFold, CheckerCheck, CheckerCallAny, .. Offered(CheckerRaise1, CheckerRaise2)];
    }

    /// <summary>Checking is a call of nothing, and going all in a raise beyond all bounds.</summary>
    public (ActionType Action, long Chip)? Message(PlayerActionType move, long call, long selectedRaise) => move switch
    {
        Raise => (ActionType.Raise, selectedRaise),
        Raise1 or CheckerRaise1 => (ActionType.Raise, Quick.Smaller),
        Raise2 or CheckerRaise2 => (ActionType.Raise, Quick.Larger),
        Allin or CheckerAllin => (ActionType.Raise, long.MaxValue),
        Fold or CheckerFold => (ActionType.Fold, 0),
        CheckerCheck or CheckerCheckFold => (call != 0 ? ActionType.Fold : ActionType.Call, 0),
        Check or Call or CheckerCall or CheckerCallAny => (ActionType.Call, 0),
        _ => null,
    };

    /// <summary>What a press on it agrees to. Any call is dearer than a certain one, and all chips are dearer still.</summary>
    public long Price(PlayerActionType move, long call) => move switch
    {
        Call or CheckerCall => call,
        Raise1 or CheckerRaise1 => Quick.Smaller,
        Raise2 or CheckerRaise2 => Quick.Larger,
        CheckerCallAny => long.MaxValue - 1,
        Allin or CheckerAllin => long.MaxValue,
        _ => 0,
    };

    IEnumerable<PlayerActionType> Offered(PlayerActionType smaller, PlayerActionType larger)
    {
        if (Quick.Smaller > 0) yield return smaller;
        if (Quick.Larger > 0) yield return larger;
    }
}
