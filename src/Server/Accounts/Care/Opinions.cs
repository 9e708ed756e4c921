namespace Vell.Server;

/// <summary>What a player has told the house. It lies on the account, and so goes with it.</summary>
sealed class Opinions
{
    /// <summary>Of each kind; the oldest give way.</summary>
    public const int Kept = 50;

    public List<FeedbackInfo> Feedbacks { get; set; } = [];

    /// <summary>His reports of other players, the newest last.</summary>
    public List<ReportForm> Complaints { get; set; } = [];

    public long NextReviewRequest { get; set; }
}
