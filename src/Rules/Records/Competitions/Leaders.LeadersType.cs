/*
 * Selects the board in LeadersData, for the query and the reply alike; an unset type reads as
 * WorldChip.
 */
namespace Vell.Rules;

public static partial class Leaders
{
    public enum LeadersType
    {
        WorldChip,
        WorldLevel,
        WorldVip,
        AllCountries,
        AllSeasons,
        CountryChip,
        PlayOff,
        Season,
        Rings,
        RingsMain,
        MonthlyChip,
    }
}
