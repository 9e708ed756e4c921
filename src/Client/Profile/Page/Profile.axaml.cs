/*
 * Fills the profile page and carries out what its buttons ask. The viewer calls Show while a
 * profile loads and Set once it has arrived; Set reads the shared ProfileViewer.PProfile, so that
 * must be assigned first. The keys open panels through the viewer or send friend and like
 * requests. Such a request keeps the record it was made for, and its answer changes the page only
 * if Shows finds that record still on screen.
 */
namespace Vell.Client;

/// <summary>The page of the <see cref="Client.ProfileViewer"/>: the player's card, the overview of his play, and what their keys do.</summary>
public sealed partial class Profile : View
{
    const int LikedFlag = 2;
    readonly MedalKey[] _medals = [.. Enumerable.Range(0, ProfileRules.AchievementGroups).Select(group => new MedalKey(group))];

    public Profile()
    {
        InitializeComponent();
        Medals.Children.AddRange(_medals);
        foreach (var (group, key) in _medals.Index()) key.Click += (_, _) => ShowAchievementsPanel(group);
        ProfileUi.Presence.JoinAsked += JoinGame;

        (Button Key, Action Act)[] keys =
        [
            (StatisticsButton, () => ProfileViewer.Show_Statistics()),
            (WinsButton, () => ProfileViewer.Show_Winner()),
            (AchievementsButton, () => ShowAchievementsPanel(0)),
            (ProfileUi.EditButton, () => ProfileViewer.Show_Edit()),
            (ProfileUi.ChipSendButton, () => ProfileViewer.Show_ChipSend()),
            (ProfileUi.ReportButton, () => ProfileViewer.Show_Report(ReportSystem.ReportPage)),
            (ProfileUi.BlockButton, () => ProfileViewer.Show_Report(ReportSystem.BlockPage)),
            (ProfileUi.vipRedir, () => ProfileViewer.ShowVip()),
            (ProfileUi.leagRedir, () => ProfileViewer.ShowLeague()),
            (ProfileUi.BoostParent, () => ProfileViewer.ShowBoosts()),
            (ProfileUi.SendMessageButton, ShowSendMessage),
            (ProfileUi.FriendButton, AddFrined),
            (ProfileUi.KeepFriend, () => ToggleRemoveFriend(false)),
            (ProfileUi.ConfirmRemoval, RemoveFriend),
            (ProfileUi.LikeButton, ToggleLike),
        ];
        foreach (var (key, act) in keys) key.Click += (_, _) => act();
    }

    /// <summary>
    /// Null until the viewer's constructor assigns it, which is after the constructor here has run.
    /// The keys therefore use lambdas that read it at the press; a method group such as
    /// ProfileViewer.ShowVip would be bound at once and fail on the null.
    /// </summary>
    public ProfileViewer ProfileViewer { get; set; } = null!;

    static PlayerProfile Shown => ProfileViewer.PProfile;

    /// <summary>Empty, and waiting for a player.</summary>
    public void Show()
    {
        // Ended before hiding: the viewer's HidePanels may just have started a fade-in, which must
        // not run on while the overview is hidden.
        Overview.CompleteTweens();
        Overview.IsVisible = ProfileUi.IsVisible = false;
        Loader.IsVisible = NoProfile.IsVisible = true;
        ToggleRemoveFriend(false);
    }

    public void Set()
    {
        // Stored back into the record, so that later readers of Played find an object too.
        var played = Shown.Played ??= new();
        var totals = played.TimePlayedProfitBigPotBigJackRefBonus;
        ProfileUi.Set(Shown);
        TxtHandsPlayed.Text = $"{totals.At(Tally.Hands)}";
        TxtTimePlayed.Text = ProfileTexts.TimePlayed(totals);
        TxtFavoriteStake.Text = ProfileTexts.Glowing(ProfileTexts.PlayerType(played.FavoriteStake));
        TxtChipLevel.Text = played.ChipLevel.ToChipKMB("0.# ");
        PlayWinSitNGo.Text = ProfileTexts.SitNGo(played);
        TxtRegisterDate.Text = ProfileTexts.Date(Shown.Since);
        Days.Show(played.Profit);
        // The index in _medals is the achievement group. If the list is missing or too short, the
        // key gets null and shows none achieved.
        foreach (var (group, key) in _medals.Index()) key.Show(Shown.Achievements?.ElementAtOrDefault(group));
        CircleNotifications.Check(CircleType.ProfileAchievementButton);

        Loader.IsVisible = NoProfile.IsVisible = false;
        Overview.IsVisible = ProfileUi.IsVisible = true;
    }

    /// <summary>The overview makes way for a panel.</summary>
    public void ShowOverview(bool isShown)
    {
        // The loader doubles as the sign that no profile is there yet; until Set hides it, the
        // overview stays hidden.
        if (Loader.IsVisible) return;
        if (isShown) Overview.FadeIn();
        else Overview.FadeOut(0.1);
    }

    /// <summary>Whether an answer about this record still concerns what is on the screen.</summary>
    public bool Shows(PlayerProfile profile) => profile == Shown && !this.IsGone && ProfileViewer.IsOpen && ProfileUi.IsVisible;

    public void ShowAchievementsPanel(int i) => ProfileViewer.Show_Achievements(Shown.UserId, i);

    public void AddFrined()
    {
        var profile = Shown;
        if (profile.IsFriend)
        {
            ToggleRemoveFriend(true);
            return;
        }
        // Shown as requested before the server answers. wasAsked touches the drawing and not the
        // record, so after a failure a plain redraw from the record takes it back.
        ProfileUi.ShowFriendship(profile, wasAsked: true);
        Celebrate(ProfileUi.FriendButton, "🤝", "accept");
        Api.Friends.SendInvite(profile.UserId, () => Fail(profile, () => ProfileUi.ShowFriendship(profile)));
    }

    public void ToggleRemoveFriend(bool isShow)
    {
        var (coming, going) = isShow ? ((Control)ProfileUi.RemoveFriendPanel, (Control)ProfileUi.Buttons) : (ProfileUi.Buttons, ProfileUi.RemoveFriendPanel);
        // RemoveFriend switches it off while its request runs; opening or closing the question
        // makes it ready again.
        ProfileUi.ConfirmRemoval.IsEnabled = true;
        coming.FadeIn(isShow ? 0.3 : 0.2);
        going.FadeOut();
    }

    public void RemoveFriend()
    {
        var profile = Shown;
        ProfileUi.ConfirmRemoval.IsEnabled = false;
        Api.Friends.Remove(profile.UserId, Removed, () => Fail(profile, () => ProfileUi.ConfirmRemoval.IsEnabled = true));

        void Removed(string userId, int friends)
        {
            FriendNews.Count(friends);
            if (Shows(profile)) ProfileViewer.Show(userId);
        }
    }

    public void ToggleLike()
    {
        var profile = Shown;
        ProfileUi.LikeButton.IsEnabled = false;
        Api.Friends.Like(profile.UserId, Liked, () => Fail(profile, () => ProfileUi.ShowLikes(profile, seconds: 0)));

        void Liked(bool isLiked)
        {
            // The server's answer decides, not the press. It is compared before the flags are
            // replaced, so the count moves only on a real change: 12 likes become 13 if the answer
            // is true and the record said not liked, and stay 12 if it said liked already.
            if (isLiked != profile.IsLiked) profile.Likes += isLiked ? 1 : -1;
            // Copied and padded with false to five places, so the write at index 2 fits a shorter
            // array too: [true, false] becomes [true, false, true, false, false] on a like.
            bool[] flags = [.. profile.IsFriendInviteLikedChipSendInvitable.Concat(new bool[5]).Take(5)];
            flags[LikedFlag] = isLiked;
            profile.IsFriendInviteLikedChipSendInvitable = flags;
            if (!Shows(profile)) return;
            ProfileUi.ShowLikes(profile, seconds: 0.5);
            if (isLiked) Celebrate(ProfileUi.LikeButton, "❤️ 🩷", "sparkle");
        }
    }

    public void ShowSendMessage()
    {
        var profile = Shown;
        ProfileViewer.Leave(() =>
        {
            if (profile.IsCurrentUser()) Viewers.ChatBox.ToGlobalChat();
            else Viewers.ChatBox.ShowPrivateChat(profile.UserId, profile.Username, profile.Picture, profile.OnlineState);
        });
    }

    void JoinGame(PlayerOnline player) => ProfileViewer.Leave(() => PresenceView.Join(player));

    /// <summary>
    /// The toast comes in any case; undo runs only while the same profile is shown, or it would
    /// redraw another player's card.
    /// </summary>
    void Fail(PlayerProfile profile, Action undo)
    {
        ProfileTexts.TellFailure();
        if (Shows(profile)) undo();
    }

    void Celebrate(Control key, string pictures, string sound)
    {
        Audio.PlayOneShot(Audio.Clip(sound));
        var burst = ParticlePresets.Flash();
        burst.Pictures = pictures;
        burst.Tints = [];
        burst.Count = 10;
        ProfileViewer.Burst(burst, key);
    }
}
