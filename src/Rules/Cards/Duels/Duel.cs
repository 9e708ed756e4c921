namespace Vell.Rules;

/// <summary>Two hands that are dealt by fixed rules, and the bets on how that ends. Spots 0 and 1 back a side to win.</summary>
public abstract class Duel
{
    /// <summary>By side.</summary>
    public List<Card>[] Hands { get; } = [[], []];

    /// <summary>What each spot pays to one.</summary>
    public abstract decimal[] Odds { get; }

    /// <summary>The side that gets the next card; none once the duel is decided.</summary>
    public abstract int? NextSide { get; }

    /// <summary>None for a tie.</summary>
    public int? Winner => Value(0) == Value(1) ? null : Value(0) > Value(1) ? 0 : 1;

    public abstract int Value(int side);

    /// <summary>Once the duel is decided. Null for a bet that comes back.</summary>
    public abstract bool? Wins(int spot);

    public void Clear() => Array.ForEach(Hands, hand => hand.Clear());
}
