namespace Vell.Rules;

public static partial class Leaders
{
    /// <summary>Both the query for a leaderboard and its reply.</summary>
    public sealed class LeadersData<T>
    {
        public LeadersType Type { get; set; }
        public long TimeLeft { get; set; }
        public long TimeLeftPlayOff { get; set; }
        public string? Flag { get; set; }
        public string? Season { get; set; }

        /// <summary>The next season; empty when there is none.</summary>
        public string? NextId { get; set; }

        public string? PrevId { get; set; }
        public T? Data { get; set; }
        public LeaderPlayer? CurrentUser { get; set; }
        public RingPointType GroupId { get; set; }
    }
}
