namespace Vell.Client;

/// <summary>The keys that act at once, then the boxes that choose a move ahead of the turn.</summary>
public enum PlayerActionType
{
    Any = -1,
    Check, Call, Raise, Raise1, Raise2, Allin, Fold, FoldJump,
    CheckerCheck, CheckerCheckFold, CheckerCall, CheckerCallAny, CheckerFold, CheckerRaise1, CheckerRaise2, CheckerAllin,
}
