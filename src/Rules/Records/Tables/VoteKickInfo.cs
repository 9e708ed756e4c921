namespace Vell.Rules;

/// <summary>A running vote to remove a player.</summary>
public sealed class VoteKickInfo
{
    /// <summary>Milliseconds.</summary>
    public long TimeLeft { get; set; }

    public string UserId { get; set; } = "";
    public string Username { get; set; } = "";
    public string Picture { get; set; } = "";
    public List<KickingVote> Vote { get; set; } = [];
}
