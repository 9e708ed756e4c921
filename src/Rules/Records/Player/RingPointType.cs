namespace Vell.Rules;

/// <summary>The ring groups, one for each stake group of the sit-and-go tables.</summary>
public enum RingPointType { Emerald, Ruby, Sapphire, Onyx, Amethyst, ElitePro, EliteExpert, EliteChampion, EliteMaster, EliteLegend }
