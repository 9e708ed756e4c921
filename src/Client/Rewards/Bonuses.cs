namespace Vell.Client;

/// <summary>What all bonuses of the client share: how their replies are booked, and the news that they have changed.</summary>
public static class Bonuses
{
    /// <summary>The server has sent the whole state anew.</summary>
    public static event Action? Renewed;

    /// <summary>Books all that a granted claim has paid.</summary>
    public static Reward Book(BonusResponse reply) => Book(Reward.Of(reply));

    /// <summary>The same for a reply of <see cref="Reward.OfEarnings"/>.</summary>
    public static Reward BookEarnings(BonusResponse reply) => Book(Reward.OfEarnings(reply));

    public static void TellRefused() => Toast.Tell("🤷", "Request/Refused");

    public static void CheckBadges()
    {
        CircleType[] kinds = [CircleType.Daily, CircleType.LevelUp, CircleType.RewardCenter, CircleType.Prize, CircleType.Cashbank];
        Array.ForEach(kinds, CircleNotifications.Check);
    }

    /// <summary>Call once, when the element is built: runs the action each time it is shown, and with each new state while it is.</summary>
    public static void Follow(Control element, Action show)
    {
        WhenRenewed(element, show);
        element.WhenShown(show);
    }

    /// <summary>Call once, when the element is built: runs the action with each new state while it is shown.</summary>
    public static void WhenRenewed(Control element, Action show) => element.WhileShown(() => Renewed += show, () => Renewed -= show);

    /// <summary>The server pays it with its answer, so it is booked now; the popup only shows it.</summary>
    internal static void BookComeBack(BonusStateResponse state)
    {
        if (state.ComeBackBonus is { Success: 1 } comeBack) BookEarnings(comeBack);
    }

    internal static void Announce() => Renewed?.Invoke();

    static Reward Book(Reward? won)
    {
        Books.Grant(won ??= new());
        return won;
    }
}
