namespace Vell.Server;

/// <summary>The moments at which a player's boosters run out, and at which they were last prolonged.</summary>
sealed class BoosterEnds
{
    public Dictionary<BoostType, long> At { get; set; } = [];
    public Dictionary<BoostType, long> Since { get; set; } = [];
}
