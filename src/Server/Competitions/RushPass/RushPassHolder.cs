namespace Vell.Server;

/// <summary>A player's way along the rush pass in one season.</summary>
sealed class RushPassHolder
{
    public long SeasonEnds { get; set; }
    public int Level { get; set; }
    public long Points { get; set; }

    /// <summary>The highest level claimed on each track.</summary>
    public int Free { get; set; }
    public int Premium { get; set; }

    public bool IsActive { get; set; }

    /// <summary>The season that was played before this one, which may be a later one if the clock was ahead.</summary>
    public RushPassHolder? Other { get; set; }

    public void Claim()
    {
        Free = Level;
        if (IsActive) Premium = Level;
    }
}
