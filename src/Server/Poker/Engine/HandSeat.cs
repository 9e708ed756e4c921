namespace Vell.Server;

/// <summary>One player's part in one hand.</summary>
public sealed class HandSeat(int sitNo, long stack)
{
    public int SitNo => sitNo;
    public long StartStack { get; } = stack;

    /// <summary>The chips behind: not yet bet.</summary>
    public long Stack { get; set; } = stack;

    /// <summary>The chips bet on this street.</summary>
    public long Bet { get; internal set; }

    /// <summary>The chips of earlier streets, now in the pots.</summary>
    public long Paid { get; internal set; }

    public List<Card> Cards { get; } = [];
    public bool IsFolded { get; internal set; }
    public bool IsAllIn => !IsFolded && Stack == 0;

    /// <summary>By street: the last action, and the bet it left.</summary>
    public (ActionType Action, long Bet)[] Streets { get; } = new (ActionType, long)[4];

    /// <summary>The street's highest bet when this seat last acted; null before it has.</summary>
    internal long? ActedAt { get; set; }
}
