namespace Vell.Client;

/// <summary>All badges on screen, and the one rule for each kind. Whoever changes what a kind depends on calls <see cref="Check"/>.</summary>
public static class CircleNotifications
{
    static readonly List<CircleNotification> Notifications = [];

    public static void Add(CircleNotification badge)
    {
        Remove(badge);
        Notifications.Add(badge);
        Check(badge.Type);
    }

    public static void Remove(CircleNotification badge) => Notifications.Remove(badge);

    internal static void Reset() => Notifications.Clear();

    public static void Check(CircleType type)
    {
        try
        {
            foreach (var badge in Notifications.FindAll(badge => badge.Type == type))
            {
                if (Number(type) is { } number) badge.Set(number);
                else if (Dot(type) is { } dot) badge.Set(dot);
            }
        }
        catch (Exception fault)
        {
            Logger.Log("CircleNotifications.Check", fault.StackTrace, $"type:{type} {fault.Message}");
        }
    }

    static BonusStateResponse Bonus => Values.BonusState;

    static int? Number(CircleType type) => type switch
    {
        CircleType.Achievements => Values.CollectableAchievement,
        CircleType.Inbox => Values.InboxCounts,
        CircleType.FriendsInvite => Values.InvitesCount,
        CircleType.OnlineFriends => Values.OnlineFriendCount,
        CircleType.ProfileAchievementButton => ProfileViewer.PProfile.IsCurrentUser() ? Values.CollectableAchievement : 0,
        CircleType.ProfileAchievementBronze => Medals(0),
        CircleType.ProfileAchievementSilver => Medals(1),
        CircleType.ProfileAchievementGold => Medals(2),
        CircleType.ChatPublicUnread => Values.ChatPublicUnread,
        CircleType.ChatPrivateUnread => Values.ChatPrivateUnread,
        CircleType.TrioWheelSpins => Bonus.TrioWheel?.IsSpinable == true ? 1 : 0,
        CircleType.LuckyVideoCount => (int)(Values.GameSettings?.Config.Limits.LuckyVideo - Bonus.LuckyVideoCount ?? 0),
        CircleType.RushPass => Values.GameSettings is { } settings ? Values.RushInfo.CollectableBonus(settings.Config.Rush) : 0,
        CircleType.Bingo => Bonus.GoldBingo + (Bonus is { IsReady: true, FreeBingo: 0 } ? 1 : 0),
        CircleType.Album => Values.AlbumUser?.News?.Count ?? 0,
        CircleType.AlbumPack => Values.AlbumUser?.Packs?.Count ?? 0,
        _ => null,
    };

    static bool? Dot(CircleType type) => type switch
    {
        CircleType.LuckyBonus => Bonus.IsReady && Bonus.IsLuckyNotification(),
        CircleType.Cashbank => Bonus.CashBank >= Values.GameSettings?.Config.Rewards.CashPay && Values.MyInfo.Gold > 0,
        CircleType.Referral => Bonus.RefAvailableChip > 0,
        CircleType.Prize => Values.GameSettings?.Config.Targets.TicketCase is [var price, ..] && Bonus.Ticket > price,
        CircleType.Daily => Bonus is { IsReady: true, Daily: 0 },
        CircleType.LevelUp => Values.MyInfo.LevelInfo?.LevelDiff > 0,
        CircleType.RewardCenter => Dot(CircleType.Daily) | Dot(CircleType.LevelUp),
        CircleType.ChipBox => Values.MyInfo.ChipBox?.Collectable > 0,
        CircleType.ChipBoxUpdate => Values.MyInfo.ChipBox is { } box && (box.Current == box.Target || box.Hands < 1 || ChipBoxPanel.HasLesson),
        _ => null,
    };

    static int Medals(int group) => AchievementPage.AchievementOwner?.CollectableForNotification(group) ?? 0;
}
