namespace Vell.Server;

/// <summary>Who brought a player, and whom the player brought.</summary>
sealed class ReferralBook
{
    public string? ReferrerId { get; set; }

    /// <summary>A second code, after the first referrer was removed, brings neither side a welcome.</summary>
    public bool HasRedeemed { get; set; }

    /// <summary>The referrer's welcome waits for this player's level.</summary>
    public bool OwesWelcome { get; set; }

    public Dictionary<string, Share> Referred { get; set; } = [];

    /// <summary>What one referred player has earned for the referrer. It outlasts the removal.</summary>
    public sealed class Share
    {
        public long Total { get; set; }
        public long Available { get; set; }
        public bool IsRemoved { get; set; }
    }
}
