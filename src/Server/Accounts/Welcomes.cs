namespace Vell.Server;

/// <summary>
/// How many new players the house still has gifts for: so many at once, and then one a week. Chips can be lost to anybody at a table,
/// so this is what bounds the income from further accounts. A deleted account makes no room.
/// </summary>
sealed class Welcomes
{
    /// <summary>When all of <see cref="Income.Newcomers"/> may come at once again, by <see cref="GiftClock.Now"/>.</summary>
    public long FullAt { get; set; }

    /// <summary>False when there is none left now.</summary>
    public bool Take(long now)
    {
        var fullAt = Math.Max(FullAt, now) + Income.NewcomerPause;
        if (fullAt > now + Income.Newcomers * Income.NewcomerPause) return false;
        FullAt = fullAt;
        return true;
    }
}
