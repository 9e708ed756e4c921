namespace Vell.Rules;

/// <summary>The reply to opening a ticket case or exchanging special cards.</summary>
public sealed class RedeemRewardResult
{
    public bool Success { get; set; }

    /// <summary>0 bronze, 1 silver, 2 gold.</summary>
    public int Case { get; set; }

    public int Xp { get; set; }
    public long Chip { get; set; }
    public int Vip { get; set; }
    public int Gold { get; set; }

    /// <summary>The player's tickets afterwards.</summary>
    public int Ticket { get; set; }

    public int Count { get; set; }
    public XpEarnedInfo? XpEarned { get; set; }
}
