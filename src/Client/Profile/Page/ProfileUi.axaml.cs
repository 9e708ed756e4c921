/*
 * Draws the card of one player from his record and works out which buttons the viewer may see and
 * press. Set draws the whole of it, while ShowIdentity, ShowGender, ShowLikes and ShowFriendship
 * can also redraw their part after a change. Much turns on whether the profile is the viewer's
 * own: then the chips come from the purse, and experience and the edit key replace the keys meant
 * for other players.
 */
using Avalonia.Controls.Primitives;

namespace Vell.Client;

/// <summary>The card of a profile: who the player is and what he is to the viewer. What its keys do is the business of <see cref="Profile"/>.</summary>
public sealed partial class ProfileUi : View
{
    const int FriendsWithoutVip = 100, FriendsPerVipLevel = 25, FirstBoostIcon = 6;
    static readonly string[] Genders = ["InkRose", "InkSky"];

    public ProfileUi()
    {
        InitializeComponent();
        // The viewer's own balance follows the purse, also while chips from FlyChips are landing.
        // For another player the amount from his record stays.
        Purse.Follow(this, () =>
        {
            if (ProfileViewer.PProfile.IsCurrentUser()) TxtChipAmount.Amount = Purse.Chips;
        });
    }

    public void Set(PlayerProfile profile)
    {
        var isOwn = profile.IsCurrentUser();
        ShowIdentity(profile);
        ShowGender(profile.Gender, seconds: 0.3);
        ProfileFlag.FadeTo(1, 0.2).From(0);
        UserId.Show(profile.UserId);
        TxtChipAmount.Amount = isOwn ? Purse.Chips : profile.Chip;
        ShowStanding(profile, isOwn);
        ShowFriendship(profile);
        ShowLikes(profile, seconds: 0);
        ShowBoosts(profile.Boost);
        ShowKeys(profile, isOwn);

        Presence.IsVisible = !isOwn;
        Presence.Show(profile.OnlineState);
        ChatBanned.IsVisible = profile.IsChatBanned;
        Status.IsVisible = profile.Status is UserStatus.Banned or UserStatus.Suspended;
        TxtStatus.TranslationName = profile.Status == UserStatus.Banned ? "UserProfile/Banned" : "UserProfile/Suspended";
    }

    /// <summary>All that the player can edit, but for the gender.</summary>
    public void ShowIdentity(PlayerProfile profile)
    {
        var name = $"<color=#FFB928>{profile.Level}</color> {Markup.Isolated(profile.Username)}";
        TxtUsername.Text = Use.CheckBlueTick(name, profile.IsBlueTick);
        ProfileImage.Reference = profile.Picture;
        Use.ToFlag(ProfileFlag, profile.Flag);
        WornItem.IsVisible = profile.Item != 0;
        if (WornItem.IsVisible) Use.ToItemTypeImg(WornItem, profile.Item);
    }

    public void ShowGender(int gender, double seconds)
    {
        ProfileStroke.Stroke = Palette.Brush(Genders[gender == 1 ? 1 : 0]);
        // A fade still running from an earlier call would work against the new one.
        ProfileStroke.KillTweens();
        ProfileStroke.FadeTo(1, seconds).From(0);
    }

    public void ShowLikes(PlayerProfile profile, double seconds)
    {
        var isOwn = profile.IsCurrentUser();
        // This also ends the lock that Profile.ToggleLike puts on the button while it waits.
        // Nobody can like himself, yet the heart on his own card is drawn filled.
        LikeButton.IsEnabled = !isOwn;
        TxtLikeCounts.Text = $"{profile.Likes}";
        FillerLikeIcon.Show(profile.IsLiked || isOwn, seconds);
    }

    public void ShowFriendship(PlayerProfile profile, bool wasAsked = false)
    {
        var me = Values.MyInfo;
        var isOwn = profile.IsCurrentUser();
        var isPending = profile.IsInvite || wasAsked;
        // A full list on either side stops a new friendship. A friend is exempt, so he can still
        // be removed at the limit.
        var isAtLimit = !isOwn && !profile.IsFriend && (IsFull(profile.Friends, profile.VipInfo) || IsFull(me.FriendsCount, me.VipInfo));
        var (icon, tip) = isOwn ? ("users-three", "UserProfile/Friends")
            : profile.IsFriend ? ("user-minus", "UserProfile/Remove")
            : isPending ? ("hourglass", "UserProfile/Requested")
            : ("user-plus", "UserProfile/AddFriend");

        TxtFriendsCount.Text = $"{profile.Friends}";
        FriendButtonIcon.Of = icon;
        ToolTip.SetTip(FriendButton, Localization.Text(tip));
        // && binds before ||: a friend's key works, to remove him; a stranger's works only if he
        // can be invited and no request is pending. The lines below read this value, so it must be
        // set first.
        FriendButton.IsEnabled = !isOwn && !isAtLimit && (profile.IsFriend || profile.IsFriendInvitable && !isPending);
        FriendButton.Classes.Set("go", !profile.IsFriend && FriendButton.IsEnabled);
        FriendButtonLimitIcon.IsVisible = isAtLimit;
        // What remains once the own profile, the limit and a pending request are ruled out: a
        // stranger who cannot be invited.
        FriendButtonCanInviteIcon.IsVisible = !isOwn && !isAtLimit && !isPending && !FriendButton.IsEnabled;

        // Without VIP the limit is 100; VIP level 2 gives 100 + 25 * 2 = 150, and a count of
        // exactly 150 is already full.
        static bool IsFull(long friends, VipInfo? vip) => friends >= FriendsWithoutVip + FriendsPerVipLevel * (vip?.VipLevel ?? 0);
    }

    void ShowStanding(PlayerProfile profile, bool isOwn)
    {
        var settings = Values.SettingsOrDefaults;
        var vip = profile.VipInfo ?? new();
        Use.ToLeagueObj(LeagueIcon, profile.LeagueId);
        Fill(LeagueFiller, profile.LeagueChip, settings.League.Leagues.ElementAtOrDefault(profile.LeagueId)?.Target ?? 0);
        Use.ToVipCard(VipCard, vip.VipLevel);
        VipCard.IsVisible = vip.VipLevel > 0;
        NoVip.IsVisible = !VipCard.IsVisible;
        Fill(VipFiller, vip.CurrentPoint, settings.NextVipTarget(vip.VipLevel));
        leagRedir.IsEnabled = vipRedir.IsEnabled = Experience.IsVisible = isOwn;

        // The viewer's own level, whoever is shown; Experience is hidden on other players' cards.
        var level = Values.MyInfo.LevelInfo;
        NextLevel.With(("level", level.Level + 1));
        TxtXp.Text = $"{level.Xp.ToGrouped()} / {level.EndXp.ToGrouped()}";
        Fill(XpFiller, level.Xp, level.EndXp);

        static void Fill(RangeBase bar, long current, long target) => bar.Value = Use.ToShare(current, target);
    }

    void ShowBoosts(Boost? boost)
    {
        BoosterImages.DestroyChildren();
        // A null boost gives no icons, which hides BoostParent below. The icon number is the enum
        // value plus 6, so a value of 2 takes icon 8.
        foreach (var kind in Enum.GetValues<BoostType>().Where(kind => boost?.IsActive(kind) == true))
            Use.ToSideProductIcon(BoosterImages.Add(new SpriteView { Width = 52, Height = 52 }), FirstBoostIcon + (int)kind);
        BoostParent.IsVisible = BoosterImages.Children.Count > 0;
    }

    void ShowKeys(PlayerProfile profile, bool isOwn)
    {
        EditButton.IsVisible = isOwn;
        ReportAndBlock.IsVisible = !isOwn;
        // Hidden while the viewer is in a room. On his own profile it may show, since there it
        // leads to the global chat.
        SendMessageButton.IsVisible = Values.Scripts.Room is null && (isOwn || profile.IsFriend);
        ChipSendButton.IsVisible = !isOwn && Values.SettingsOrDefaults.Config.ProfileChipTransfer;
        ChipSendButton.IsEnabled = profile.IsChipSendAllow;
        SendChipCanSendIcon.IsVisible = ChipSendButton.IsVisible && !profile.IsChipSendAllow;
    }
}
