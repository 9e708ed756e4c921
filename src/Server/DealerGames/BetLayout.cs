namespace Vell.Server;

/// <summary>The bet spots of a seat, and what may be put on them in the betting window.</summary>
/// <param name="Spots">How many there are, those of later bets included.</param>
/// <param name="Open">The spots of the betting window.</param>
sealed record BetLayout(int Spots, int[] Open)
{
    /// <summary>How many spots, from spot 0 on, make the ante and always hold the same. The others take no bet before it. 0 without an ante.</summary>
    public int AnteSpots { get; init; } = 1;

    /// <summary>The antes that must be left at the seat for the smallest call.</summary>
    public int Reserve { get; init; }

    /// <summary>Where two hands meet: the spots that back the one or the other. All others are long shots.</summary>
    public int[] Sides { get; init; } = [];

    /// <summary>The open spots beside the ante or the two sides.</summary>
    public IEnumerable<int> SideBets => AnteSpots > 0 ? Open.Where(spot => spot >= AnteSpots) : Sides is [] ? [] : Open.Except(Sides);

    /// <summary>The smallest bets that a round can be played with.</summary>
    public int LeastBets => Math.Max(1, AnteSpots) + Reserve;

    /// <summary>Spots that are all open, none of which needs another.</summary>
    public static BetLayout Fields(int spots) => new(spots, [.. Enumerable.Range(0, spots)]) { AnteSpots = 0 };

    /// <summary>What a bot bets, in small blinds by spot: the ante, a side or any one field, and now and then a side bet.</summary>
    public long[] BotBets(Temper temper)
    {
        var counts = new long[Spots];
        var (mains, daring) = Sides is [] ? (AnteSpots > 0 ? [0] : Open, 2 * temper.Bluff) : (Sides, temper.Bluff);
        foreach (var spot in Open.Except(Sides).Where(_ => Random.Shared.NextDouble() < 0.1 + daring)) counts[spot] = 1;
        counts[mains[Random.Shared.Next(mains.Length)]] = Random.Shared.Next(1, 3 + (int)(6 * temper.Aggression));
        return counts;
    }

    /// <summary>The chips that a wish adds to each spot, cut to the table's limit; null if it adds nothing or cannot be granted.</summary>
    /// <param name="counts">Small blinds by spot, as they came from outside.</param>
    public long[]? Grant(long[] counts, long[] stakes, long chips, RoomInfo table)
    {
        var added = new long[Spots];
        foreach (var spot in Open)
        {
            var wish = spot < AnteSpots ? counts.Take(AnteSpots).DefaultIfEmpty().Max() : counts.ElementAtOrDefault(spot);
            added[spot] = Math.Clamp(wish, 0, (table.BigBlind - stakes[spot]) / table.SmallBlind) * table.SmallBlind;
        }
        var (ante, cost) = (stakes[0] + added[0], added.Sum());
        return cost > 0 && (ante > 0 || AnteSpots == 0) && cost + Reserve * ante <= chips ? added : null;
    }
}
