namespace Vell.Server;

/// <summary>What a player has had of the one-off bonuses.</summary>
sealed class GiftsTaken
{
    public HashSet<string> Codes { get; set; } = [];
    public bool HasTutorialChips { get; set; }
    public bool HasNotificationChips { get; set; }
    public long NotificationAskedAt { get; set; }
    public long HolidayDue { get; set; }

    /// <summary>How many anniversaries of the account have been kept.</summary>
    public int Anniversaries { get; set; }

    /// <summary>A present that the next sign-in brings.</summary>
    public long Present { get; set; }

    /// <summary>By <see cref="GiftClock.Now"/>.</summary>
    public long LastSeen { get; set; }
}
