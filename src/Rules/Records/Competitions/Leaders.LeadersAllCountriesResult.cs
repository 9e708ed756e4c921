/*
 * Gathers the country rows under a player count and a chip amount of their own.
 */
namespace Vell.Rules;

public static partial class Leaders
{
    public sealed class LeadersAllCountriesResult
    {
        public long PlayerCount { get; set; }
        public long ChipAmount { get; set; }
        public List<LeadersAllCountries> Countries { get; set; } = [];
    }
}
