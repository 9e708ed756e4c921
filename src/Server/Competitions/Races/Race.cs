namespace Vell.Server;

/// <summary>The running race for one jackpot.</summary>
sealed class Race
{
    /// <summary>The moment up to which the townsfolk have played.</summary>
    public long PlayedUntil { get; set; }

    /// <summary>The way to the target, which all go together.</summary>
    public long Current { get; set; }

    /// <summary>0 until the target is reached.</summary>
    public long EndDate { get; set; }

    /// <summary>The best first; of equals, whoever got there first.</summary>
    public List<Racer> Racers { get; set; } = [];
}
