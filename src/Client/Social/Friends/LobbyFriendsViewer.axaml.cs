/*
 * Gathers the five lists of people under tabs, and opens a profile by the id typed in. Show
 * selects the friends tab before opening the page. The lists load their own contents; this page
 * only creates them and handles its own keys.
 */
using Avalonia.Input;

namespace Vell.Client;

/// <summary>The lobby's page of people: friends, their requests, those met at the tables, the liked and the blocked.</summary>
public sealed partial class LobbyFriendsViewer : PageView
{
    public LobbyFriendsViewer()
    {
        InitializeComponent();
        Tabs.Add("FriendsTab", "Lobby/Friends", () => new FriendsVAV(), icon: "🤝");
        // This tab carries the badge type whose number FriendsFeature reads from
        // Values.InvitesCount.
        Tabs.Add("RequestsTab", "Friends/Tab/Requests", () => new FriendInvitesVAV(), CircleType.FriendsInvite, icon: "💌");
        Tabs.Add("RecentTab", "Friends/Tab/Recent", () => new Last100VAV(), icon: "⏳");
        Tabs.Add("LikedTab", "Friends/Tab/Liked", () => new LikedFriendsVAV(), icon: "💖");
        Tabs.Add("BlockedTab", "Friends/Tab/Blocked", () => new BlacklistVAV(), icon: "🔒");
        ReferralKey.Click += (_, _) => ReferralCode.Open();
        FindKey.Click += (_, _) => ShowProfile();
        PlayerId.KeyDown += (_, press) =>
        {
            if (press.Key == Key.Enter) ShowProfile();
        };
    }

    public void Show()
    {
        Tabs.Select(0);
        Open();
    }

    protected override void OnDismissed()
    {
        Audio.PlayOneShot(Audio._audio.panelClose);
        Close();
    }

    void ShowProfile()
    {
        // The id is looked up in lower case without surrounding spaces; if nothing is left of the
        // text, the field gets the focus instead.
        if (Use.ClearChar8203(PlayerId.Text)?.Trim() is { Length: > 0 } id) Viewers.Profile.Show(id.ToLowerInvariant());
        else PlayerId.Focus();
    }
}
