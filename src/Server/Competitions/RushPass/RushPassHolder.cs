namespace Vell.Server;

/// <summary>A player's way along the rush pass in one season.</summary>
sealed class RushPassHolder
{
    /// <summary>The season's <see cref="Period.End"/>.</summary>
    public long Ends { get; set; }

    /// <summary>What an earlier version of the game noted instead: about that, by <see cref="GiftClock.Now"/>.</summary>
    public long SeasonEnds { get; set; }

    public int Level { get; set; }
    public long Points { get; set; }

    /// <summary>The highest level claimed on each track.</summary>
    public int Free { get; set; }
    public int Premium { get; set; }

    public bool IsActive { get; set; }

    /// <summary>The seasons that were played before this one. They may be later ones if the clock was ahead.</summary>
    public List<RushPassHolder> Others { get; set; } = [];

    public void Claim()
    {
        Free = Level;
        if (IsActive) Premium = Level;
    }
}
