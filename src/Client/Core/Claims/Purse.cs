using System.Runtime.CompilerServices;

namespace Vell.Client;

/// <summary>The balances as every counter shows them: what is booked, less what a show has yet to reveal.</summary>
public static class Purse
{
    static readonly ConditionalWeakTable<Control, object?> Watched = [];

    public static event Action? Changed;

    public static long Chips => Math.Max(0, Values.MyInfo.Chip - Holds.Sum(hold => hold.Chips));
    public static long Gold => Math.Max(0, Values.MyInfo.Gold - Holds.Sum(hold => hold.Gold));

    static List<Hold> Holds => AccountState.Of<List<Hold>>();

    /// <summary>Keeps a booked win out of the counters until the result is disposed or the screen is hidden.</summary>
    public static IDisposable HoldBack(Control screen, long chips, long gold = 0)
    {
        var hold = new Hold(screen, chips, gold);
        if (!screen.IsShown) return hold;
        if (Watched.TryAdd(screen, null)) screen.WhenHidden(() => Release(held => held.Screen == screen));
        Holds.Add(hold);
        Announce();
        return hold;
    }

    /// <summary>Call once, when the element is built: runs the action each time it is shown, and at each change while it is.</summary>
    public static void Follow(Control element, Action show)
    {
        element.WhileShown(() => Changed += show, () => Changed -= show);
        element.WhenShown(show);
    }

    internal static void Announce() => Changed?.Invoke();

    static void Release(Predicate<Hold> which)
    {
        if (Holds.RemoveAll(which) > 0) Announce();
    }

    sealed class Hold(Control screen, long chips, long gold) : IDisposable
    {
        public Control Screen => screen;
        public long Chips => chips;
        public long Gold => gold;

        public void Dispose() => Release(hold => hold == this);
    }
}
