namespace Vell.Server;

/// <summary>The moments at which a player's boosters run out.</summary>
sealed class BoosterEnds
{
    public Dictionary<BoostType, long> At { get; set; } = [];
}
