namespace Vell.Client;

// Counters that refresh what shows them, at every set.
public static partial class Values
{
    public static int ChatPublicUnread { get; set => Count(out field, value, CircleType.ChatPublicUnread); }
    public static int ChatPrivateUnread { get; set => Count(out field, value, CircleType.ChatPrivateUnread); }
    public static int InboxGiftsCount { get; set => Count(out field, value, CircleType.Inbox); }
    public static int InboxBonusCount { get; set => Count(out field, value, CircleType.Inbox); }
    public static int InvitesCount { get; set => Count(out field, value, CircleType.FriendsInvite); }
    public static int InboxCounts => (BonusState.GiftCollected < BonusState.GiftLimit ? InboxGiftsCount : 0) + InboxBonusCount;

    public static int CollectableAchievement
    {
        get;
        set => Count(out field, value, CircleType.Achievements, CircleType.ProfileAchievementButton,
            CircleType.ProfileAchievementBronze, CircleType.ProfileAchievementSilver, CircleType.ProfileAchievementGold);
    }

    public static int OnlineFriendCount
    {
        get;
        set
        {
            Count(out field, value, CircleType.OnlineFriends);
            Localization.SetToken("onlineFriends", $"{value}", true);
        }
    }

    /// <summary>The texts that show how many players have a screen open.</summary>
    public static List<CounterItem> CounterItem { get; } = [];

    public static CountsInfo Counts
    {
        get;
        set
        {
            field = value;
            CounterItem.RemoveAll(item => item.Count.IsGone);
            foreach (var (text, screen) in CounterItem) text.Text = $"{value.ActiveScreen.GetValueOrDefault((int)screen)}";
        }
    } = new();

    public static void SetInboxCounts() => CircleNotifications.Check(CircleType.Inbox);

    static void Count(out int counter, int value, params ReadOnlySpan<CircleType> badges)
    {
        counter = value;
        foreach (var badge in badges) CircleNotifications.Check(badge);
    }
}
