/*
 * Covers friends, friend requests, table invitations and referrals, comparing what the lists and
 * banners show with the server's accounts. List tests fill a PlayerList by SetFriends with players
 * built by Friend and read the order back through Names. The others let Command or the server
 * cause an event, wait for it to arrive and then press the keys a player would. Settle stands
 * before such presses, so that the layout and running animations have come to rest.
 */
using Avalonia.VisualTree;
using Vell.Server;

namespace Vell.Client.Tests;

public class FriendsTests : SocialTest
{
    static IEnumerable<string> Names(PlayerList list) => list.Rows.Items.Cast<PlayerFriend>().Select(player => player.Username);

    [AvaloniaFact]
    public void The_chat_orders_friends_by_where_they_are_and_a_search_loses_none()
    {
        // The order is online without a table, then at a table, then offline. Chips rank the first
        // group, 9 before 5, and the table's minimum buy-in the second, 200 before 40, although
        // "high" owns fewer chips than "low". The 999 chips of "away" do not lift an offline
        // friend.
        Box().SetFriends([Friend("away", 999), Friend("poor", 5, true), Friend("low", 7, true, 40), Friend("rich", 9, true), Friend("high", 1, true, 200)]);
        Assert.Equal(["rich", "poor", "high", "low", "away"], Names(Box()));

        var search = Box().GetVisualDescendants().OfType<SearchField>().Single();
        // The Turkish dotted capital must match a plain "i", which only "rich" and "high" contain.
        search.Text = "İ";
        Until(() => Names(Box()).SequenceEqual(["rich", "high"]));
        // Arrives while the search hides "away". The change must reach the full list, so that
        // clearing the search puts this friend first with 999 chips.
        SocialPushes.FriendState(new() { UserId = "away", State = new() { IsOnline = true } });
        search.Text = "";
        Until(() => Names(Box()).SequenceEqual(["away", "rich", "poor", "high", "low"]));

        static ChatFriendsVAV Box()
        {
            // Opens the page only when the chat is closed, so repeated calls leave the search
            // untouched.
            if (!Viewers.ChatBox.IsOpen) Viewers.ChatBox.ShowFriendsPage();
            return Viewers.ChatBox.ChatFriendsVAV;
        }
    }

    [AvaloniaFact]
    public void The_list_sorts_both_ways_and_hears_of_friends_after_the_chat_over_it_has_closed()
    {
        Lobby.OpenFriends();
        var list = (FriendsVAV)Viewers.LobbyFriendsViewer.Tabs.Current!;
        list.SetFriends([Friend("b", 3), Friend("a", 1, true), Friend("c", 2, true, 40)]);
        Assert.Equal(["c", "a", "b"], Names(list));
        // The first click sorts by chips downwards, 3, 2, 1, and the second upwards.
        list.sorter.OnClick(SortSettings.Chips);
        Assert.Equal(["b", "c", "a"], Names(list));
        list.sorter.OnClick(SortSettings.Chips);
        Assert.Equal(["a", "c", "b"], Names(list));

        Viewers.ChatBox.ToGlobalChat();
        Viewers.ChatBox.Hide();
        Settle();
        // The chat that listened to the same pushes has closed, and that must not silence this
        // list. After the upward sort "b" is the third item, which is why index 2 is checked.
        SocialPushes.FriendState(new() { UserId = "b", State = new() { IsOnline = true } });
        Assert.True(((PlayerFriend)list.Rows.Items[2]).PlayerOnline.IsOnline);
        Viewers.LobbyFriendsViewer.Dismiss();
        Settle();
        Assert.Null(Values.FriendsStateAction);
    }

    [AvaloniaFact]
    public void A_double_click_unblocks_only_the_player_whose_key_it_hit()
    {
        Lobby.OpenFriends();
        Viewers.LobbyFriendsViewer.Tabs.Select(4);
        Settle();
        var list = (BlacklistVAV)Viewers.LobbyFriendsViewer.Tabs.Current!;
        list.SetFriends([Friend("a", 1), Friend("b", 1), Friend("c", 1)]);
        Settle();
        // Measured once, before the first click. When "a" leaves, the row of "b" moves up under
        // this point, and the second click must not unblock it.
        var place = Window.MiddleOf(list.Rows.RowOf(0)!.GetVisualDescendants().OfType<Button>().Single(key => key.Name == "unblockButton"));
        Window.Click(place);
        Window.UpdateLayout();
        Window.Click(place);
        Assert.Equal(["b", "c"], Names(list));
    }

    [AvaloniaFact]
    public void Requests_take_turns_and_count_until_they_are_answered()
    {
        var waiting = Values.InvitesCount;
        Command("friendrequest");
        Command("friendrequest");
        CatchUp();
        var banner = Viewers.FriendInviteOrAccepted;
        Assert.Equal(waiting + 1, Values.InvitesCount);

        Settle();
        // Makes the first acceptance fail, so that request stays counted while the second takes
        // its turn. Two have come and one is then accepted, which leaves one waiting although the
        // banner is gone.
        Command("refuse");
        Press(banner.AcceptButton);
        Settle();
        Assert.Equal((waiting + 2, 0), (Values.InvitesCount, Values.MyInfo.FriendsCount));

        Press(banner.AcceptButton);
        Until(() => Values.MyInfo.FriendsCount == 1);
        Settle();
        Assert.Equal((waiting + 1, false), (Values.InvitesCount, banner.IsVisible));
    }

    [AvaloniaFact]
    public void Asking_somebody_who_has_asked_as_well_answers_his_request()
    {
        Command("friendrequest");
        Settle();
        var banner = Viewers.FriendInviteOrAccepted;
        Assert.True(banner.Invite.IsShown);
        Lobby.OpenFriends();
        var tabs = Viewers.LobbyFriendsViewer.Tabs;
        tabs.Select(1);
        var list = (FriendInvitesVAV)tabs.Current!;
        Until(() => list.Rows.Items.Count > 0);
        var requests = list.Rows.Items.Count;

        // Inviting a player whose own request is waiting accepts that request: the list and the
        // count drop by one and a friend is gained.
        Api.Friends.SendInvite(((PlayerRequest)list.Rows.Items[0]).User!.UserId);
        Until(() => list.Rows.Items.Count == requests - 1);
        Assert.Equal((requests - 1, 1), (Values.InvitesCount, Values.MyInfo.FriendsCount));
        Settle();
        // The banner stays up but no longer shows the invitation that has just been answered.
        Assert.Equal((true, false), (banner.IsShown, banner.Invite.IsShown));
    }

    [AvaloniaFact]
    public void An_invitation_leads_to_the_friends_table_where_the_two_count_as_met()
    {
        Command("tableinvite");
        CatchUp();
        Settle();
        Press(Viewers.GameInviteOrState.JoinKey);
        GoOnUntil(() => Connection.Room?.Info is not null && !Connection.RoomMessagesAdder);
        var friendId = OnServer(account => Circle.Of(account).Friends.Single());
        Assert.NotNull(Room.SitOf(friendId));

        SitDown();
        // Being friends at the same table is not enough: the two are entered in Met only after the
        // player has sat down and the game has gone on.
        GoOnUntil(() => OnServer(account => Circle.Of(account).Met.Count > 0));
        Assert.NotEmpty(Ask<List<PlayerFriend>>((reply, failed) => Api.User.GetLast100(reply, failed)));
    }

    [AvaloniaFact]
    public void A_friends_locked_table_is_joined_from_the_list_by_its_password()
    {
        Command("friends 60");
        Command("hosttable Private sesame");
        var locked = OnServer(_ => Server.World.Tables.All.Single(table => table.Record.Password is not null).Info.RoomId);
        Lobby.OpenFriends();
        var list = (FriendsVAV)Viewers.LobbyFriendsViewer.Tabs.Current!;
        Until(() => list.Rows.Items.Count > 0);
        Settle();
        // The host is recognised by the room in his presence, which must be the one table that has
        // a password.
        var host = list.Rows.Items.Cast<PlayerFriend>().First(friend => friend.PlayerOnline.Room?.RoomId == locked);

        PresenceView.Join(host.PlayerOnline);
        Viewers.PrivateRoomPassword.TxtPassword.Text = "sesame";
        Viewers.PrivateRoomPassword.Join();
        GoOnUntil(() => Connection.Room?.Info?.RoomId == locked && !Connection.RoomMessagesAdder);
    }

    [AvaloniaFact]
    public void A_link_redeems_its_code_and_the_referrer_goes_only_when_the_server_agrees()
    {
        var gold = Values.MyInfo.Gold;
        ReferralCode.Open(ReferralRules.CodeOf(Server.World.Accounts.Bots[0].Id));
        var page = Viewers.ReferralPage;
        Until(() => page.redeemComplete.IsVisible);
        // Two checks in one: the server's chips must be the starting 50,000,000,000 plus the
        // welcome gift, and the client must show the same amount.
        Assert.Equal((50_000_000_000 + ReferralRules.Welcome, ChipsOnServer), (ChipsOnServer, Values.MyInfo.Chip));

        Settle();
        Press(page.redeemReferrer.Card.Key);
        // Refuses one request only: the first Remove changes nothing, the second succeeds and
        // costs 10 gold.
        Command("refuse");
        Remove();
        Assert.Equal((true, gold), (page.redeemComplete.IsVisible, Values.MyInfo.Gold));
        Remove();
        Assert.Equal((true, gold - 10, gold - 10), (page.redeemIncomplete.IsVisible, Values.MyInfo.Gold, OnServer(account => account.Info.Gold)));

        void Remove()
        {
            Press(page.redeemReferrer.ConfirmKey);
            // The key unlocks after a refusal as well as after a success, so this wait suits both
            // calls.
            Until(() => !page.redeemReferrer.ConfirmKey.IsLocked);
        }
    }

    [AvaloniaFact]
    public void The_open_page_of_referrals_shows_at_once_who_has_come_and_what_a_friend_has_earned()
    {
        ReferralCode.Open();
        var earned = Viewers.ReferralPage.referralsVAV;
        // The first load must be over, so that the row awaited below can only come from the event
        // on the server.
        Until(() => !Viewers.ReferralPage.Loading.IsWaiting);
        Server.World.Run(() =>
        {
            var newcomer = Server.World.Accounts.Bots[0];
            newcomer.Info.LevelInfo.Level = 1;
            Server.World.Get<Referrals>().Redeem(newcomer, ReferralRules.CodeOf(Values.MyInfo.UserId));
        });
        // Placeholder rows fill the list too and are left out of the count. A newcomer alone earns
        // nothing yet, so the amount to claim is still 0.
        Until(() => earned.Rows.Items.Cast<ReferencesDto>().Count(row => !row.isFakeItem) == 1);
        Assert.Equal(0, earned.ChipToClaim.Amount);

        Command("referral");
        Until(() => earned.ChipToClaim.Amount == ReferralRules.Welcome);
        Assert.True(earned.ClaimButton.IsEnabled);
    }

    /// <summary>
    /// The name doubles as user id, so pushes can address the player by it. A minBuy of 0 means no
    /// table; otherwise it becomes the third stake entry, so 200 gives [1, 2, 200, 500].
    /// </summary>
    static PlayerFriend Friend(string name, long chips, bool isOnline = false, long minBuy = 0) => new()
    {
        UserId = name,
        Username = name,
        ChipAmount = chips,
        PlayerOnline = new() { IsOnline = isOnline, Room = minBuy == 0 ? null : new() { RoomId = 1, Stake = [1, 2, minBuy, 500] } },
    };
}
