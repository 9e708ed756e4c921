/*
 * Describes one season by id, name and date, with its players; year and month are text, not
 * numbers.
 */
namespace Vell.Rules;

public static partial class Leaders
{
    public sealed class AllSeasons
    {
        public string SeasonId { get; set; } = "";
        public string SeasonName { get; set; } = "";
        public string DateYear { get; set; } = "";
        public string DateMonth { get; set; } = "";
        public List<LeaderPlayer> Players { get; set; } = [];
    }
}
