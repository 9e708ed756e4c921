/*
 * Holds one player's row on a leaderboard, used in the season and country lists and as the current
 * user's own row in LeadersData.
 */
namespace Vell.Rules;

public static partial class Leaders
{
    public sealed class LeaderPlayer
    {
        /// <summary>The rank, counted from 1.</summary>
        public int Index { get; set; }

        public string UserId { get; set; } = "";
        public string Username { get; set; } = "";
        public string Picture { get; set; } = "";
        public string Flag { get; set; } = "";
        public long ChipAmount { get; set; }
        public int Level { get; set; }
        public long ChipAmountPlayOff { get; set; }
        public long ChipAmountSeason { get; set; }
        public VipInfo? Vip { get; set; }
        public LevelInfo? LevelInfo { get; set; }
        public bool isAddedCurrentUser { get; set; }
        /// <summary>
        /// Alone in this class in having a short JSON name, which must match on both ends.
        /// </summary>
        [JsonPropertyName("iv")] public bool IsBlueTick { get; set; }
    }
}
