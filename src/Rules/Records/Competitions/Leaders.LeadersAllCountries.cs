/*
 * Holds one country's row on the board, its totals beside the list of its players.
 */
namespace Vell.Rules;

public static partial class Leaders
{
    public sealed class LeadersAllCountries
    {
        public int Index { get; set; }
        public long PlayerCount { get; set; }
        public long ChipAmount { get; set; }
        public string Flag { get; set; } = "";
        public List<LeaderPlayer> Players { get; set; } = [];
    }
}
