/*
 * Assigning a counter is enough to refresh the interface: the setter stores the number in the
 * account's record and has the badges named beside it checked again. Most setters do both through
 * Count. The online friends also renew a text token, and Counts writes straight into the
 * registered texts instead of using badges.
 */
namespace Vell.Client;

// Counters that refresh what shows them, at every set.
public static partial class Values
{
    public static int ChatPublicUnread { get => Mine.ChatPublicUnread; set => Count(out Mine.ChatPublicUnread, value, CircleType.ChatPublicUnread); }
    public static int ChatPrivateUnread { get => Mine.ChatPrivateUnread; set => Count(out Mine.ChatPrivateUnread, value, CircleType.ChatPrivateUnread); }
    public static int InboxGiftsCount { get => Mine.InboxGiftsCount; set => Count(out Mine.InboxGiftsCount, value, CircleType.Inbox); }
    public static int InboxBonusCount { get => Mine.InboxBonusCount; set => Count(out Mine.InboxBonusCount, value, CircleType.Inbox); }
    public static int InvitesCount { get => Mine.InvitesCount; set => Count(out Mine.InvitesCount, value, CircleType.FriendsInvite); }
    /// <summary>
    /// Gifts count only while more may be collected: 3 gifts and 2 bonuses give 5 below the limit
    /// and 2 once it is reached.
    /// </summary>
    public static int InboxCounts => (BonusState.GiftCollected < BonusState.GiftLimit ? InboxGiftsCount : 0) + InboxBonusCount;

    public static int CollectableAchievement
    {
        get => Mine.CollectableAchievement;
        set => Count(out Mine.CollectableAchievement, value, CircleType.Achievements, CircleType.ProfileAchievementButton,
            CircleType.ProfileAchievementBronze, CircleType.ProfileAchievementSilver, CircleType.ProfileAchievementGold);
    }

    public static int OnlineFriendCount
    {
        get => Mine.OnlineFriendCount;
        set
        {
            Count(out Mine.OnlineFriendCount, value, CircleType.OnlineFriends);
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
            // Texts that are gone leave the list first, so the loop neither writes to them nor
            // keeps them alive.
            CounterItem.RemoveAll(item => item.Count.IsGone);
            foreach (var (text, screen) in CounterItem) text.Text = $"{value.ActiveScreen.GetValueOrDefault((int)screen)}";
        }
    } = new();

    /// <summary>
    /// For changes in BonusState, which InboxCounts reads but whose setter checks no badge.
    /// </summary>
    public static void SetInboxCounts() => CircleNotifications.Check(CircleType.Inbox);

    /// <summary>
    /// The counter is stored before the checks, so a check that reads it back gets the new value.
    /// An unchanged value is checked again too.
    /// </summary>
    static void Count(out int counter, int value, params ReadOnlySpan<CircleType> badges)
    {
        counter = value;
        foreach (var badge in badges) CircleNotifications.Check(badge);
    }
}
