/*
 * Fills the chat, friends, inbox, banner and referral views with invented players and messages.
 * Shown sets the player's own id and gift limit at once, returns an empty panel, and opens the
 * real view from Viewers only after that panel is on display. Players is the common source:
 * Channel, Transfer and Referred each turn one of its players into the record another view takes.
 * FriendsPage and InboxPage add the choice of a tab, which must come before the tab's content is
 * cast and filled.
 */
namespace Vell.Client;

/// <summary>Chat, friends, inbox and referrals, with what a server would have told.</summary>
static class SocialSamples
{
    /// <summary>
    /// Shown makes this the player's own id, and History and Transfer write it as sender. All three
    /// must agree for a message or transfer to come from the player.
    /// </summary>
    const string Me = "me0123456789abcdef01";

    /// <summary>
    /// Players goes round this list by remainder, so a tenth player is named like the first but has
    /// another id and level. The banners take the first two entries directly.
    /// </summary>
    static readonly (string Name, string Flag)[] People =
    [
        ("Bartholomew van der Westhuizen", "nl"), ("محمد عبد الرحمن", "eg"), ("Gökçe Işık", "tr"), ("Yuki", "jp"), ("<size=90>Otto", "de"),
        ("Lola 🌹", "es"), ("Priya", "in"), ("Big Tom", "us"), ("Dmitri", "gr"),
    ];

    static readonly string[] Lines =
    [
        "Four aces on the river! 😱", "And I had folded a <b>full house</b> one card before. Never again, I promise you.", "😂🙈",
        "حظا سعيدا للجميع! من يجلس معي الليلة على طاولة مونت كارلو؟", "Nice hand",
    ];

    /// <summary>An hour apart, up to now; every seventh is spoken.</summary>
    public static List<Message> History(int count) => [.. Enumerable.Range(0, count).Select(i => new Message
    {
        UserId = i % 3 == 1 ? Me : "player0",
        Type = i % 7 == 6 ? MessageType.Audio : MessageType.Text,
        Data = i % 7 == 6 ? $"14:clip{i}" : Lines[i % Lines.Length],
        CreatedDate = Use.GetTime - (count - i) * 3600L,
    })];

    /// <summary>
    /// Opens a private chat with the first player, fills the channel list beside it, then hands
    /// over the history. The optional action comes last, so a caller can work on a box that already
    /// has its partner.
    /// </summary>
    public static Control Conversation(List<Message> history, Action<ChatBox>? then = null) => Shown(() =>
    {
        var (box, partner) = (Viewers.ChatBox, Players(1)[0]);
        box.ShowPrivateChat(partner.UserId, partner.Username, partner.PictureUrl, partner.PlayerOnline);
        box.ChannelVAV.SetFriends(new() { Data = Players(9).ConvertAll(Channel) });
        box.PrivateChatVAV.Loading.Show(() => box.PrivateChatVAV.SetMessages(history));
        then?.Invoke(box);
    });

    [Sample("social-chat")] static Control Chat() => Conversation(History(30));

    [Sample("social-chat-lobby")]
    static Control LobbyChat() => Shown(() =>
    {
        Viewers.ChatBox.ShowFriendsPage();
        Viewers.ChatBox.ChatFriendsVAV.SetFriends(Players(9));
    });

    /// <summary>
    /// The players are made when the sample is built, before the page opens, so their times count
    /// from that moment.
    /// </summary>
    [Sample("social-friends")] static Control Friends() => FriendsPage(tab: 0, Players(14));
    [Sample("social-friends-none")] static Control NoFriends() => FriendsPage(tab: 0, []);
    [Sample("social-friends-liked")] static Control Liked() => FriendsPage(tab: 3, Players(7));
    [Sample("social-friends-blocked")] static Control Blocked() => FriendsPage(tab: 4, Players(3));

    [Sample("social-banners")]
    static Control Banners() => Shown(() =>
    {
        Viewers.FriendInviteOrAccepted.Show(new() { Username = People[0].Name, Picture = "avatar_4" });
        // The second player is needed here: Players gives a room only where i % 3 is 1, so the
        // first has none and the null-forgiving mark would not hold for it.
        Viewers.GameInviteOrState.Show(new() { Username = People[1].Name, Picture = "avatar_9", Room = Players(2)[1].PlayerOnline.Room! });
        Viewers.ChipReceive.Show(new() { Type = PlayerRequestType.VellGift, SenderId = HouseDesk.Scratch, Chip = 45_123_000_000 });
    });

    [Sample("social-banners-table")]
    static Control BannersAtTable() => TablePanelSamples.AtTable(_ =>
    {
        Viewers.GameInviteOrState.Show(new() { Username = People[1].Name, Picture = "avatar_9", Room = Players(2)[1].PlayerOnline.Room! });
        Viewers.FriendInviteOrAccepted.Show(new() { Username = People[0].Name, Picture = "avatar_4" });
    });

    [Sample("social-chip-gift")]
    static Control ChipGift() =>
        Shown(() => Viewers.ChipSendGiftReceive.Show(new() { Username = People[0].Name, Picture = "avatar_4", Chip = 45_123_000_000 }));

    [Sample("social-inbox")]
    static Control Inbox() => Shown(() =>
    {
        // The bonus and boost values are set before the inbox opens, so they are there for its
        // first display.
        Values.BonusState.DailyVideo = 22_000_000;
        Values.MyInfo.Boost.Gift = 600;
        // GrantedReward is the sum of the other two: 30,000,000,000 + 15,123,000,000 =
        // 45,123,000,000. Change them together.
        var earnings = new Earnings { Reward = 30_000_000_000, VipBonus = 15_123_000_000, GrantedReward = 45_123_000_000 };
        var sender = new PlayerRequestUser { UserId = "player0", Username = People[0].Name, Picture = "avatar_4", Flag = "nl", Level = 62 };
        Viewers.Inbox.Show();
        var list = Viewers.Inbox.GiftsVAV;
        // Covers both states of a request: the accepted ones carry Earnings, the open ones only a
        // Chip amount.
        list.Loading.Show(() => list.SetRequests(
        [
            new() { Type = PlayerRequestType.LeagueUp, Chip = 7_000_000, Index = 7 },
            new() { Type = PlayerRequestType.PlayOffPrize, Index = 3, IsAccept = true, Earnings = earnings },
            new() { Type = PlayerRequestType.VellGift, Chip = 2_500_000, Index = HouseRules.WinningsIndex, User = new() { UserId = HouseDesk.Scratch } },
            new() { Type = PlayerRequestType.Gift, User = sender, IsAccept = true, Earnings = earnings },
            new() { Type = PlayerRequestType.Gift, User = sender, Chip = 1_500_000 },
        ]));
    });

    /// <summary>
    /// The empty action leaves this tab as the inbox itself shows it.
    /// </summary>
    [Sample("social-news")] static Control News() => InboxPage(tab: 1, () => { });

    [Sample("social-transfers")]
    static Control Transfers() => InboxPage(tab: 2, () =>
    {
        // InboxPage has selected tab 2 before this runs, and the cast depends on that.
        var list = (ChipTransfersVAV)Viewers.Inbox.Tabs.Current!;
        list.Loading.Show(() => list.ShowPage(new() { Page = 1, TotalPage = 3, Data = Players(9).ConvertAll(Transfer) }));
    });

    [Sample("social-table-earnings")]
    static Control TableEarnings() => InboxPage(tab: 2, () =>
    {
        var list = (ChipTransfersVAV)Viewers.Inbox.Tabs.Current!;
        list.TaxPayButton.IsChecked = true;
        // The shift binds after the product, so amounts grow by powers of two: SmallBlind goes
        // 5,000, then 160,000 (times 32), up to 167,772,160,000 in the sixth row, and Collected
        // grows 64-fold a row. That puts short and very long numbers in one list. The rows lie 25
        // hours apart.
        list.Loading.Show(() => list.Rows.Show(Enumerable.Range(0, 6).Select(i => new TaxPay
        {
            RoomId = 1001 + 17 * i,
            SmallBlind = 5000L << 5 * i,
            Mode = i % 2 == 0 ? PokerMode.Holdem : PokerMode.KingVellRoyal,
            Collected = 84_250L << 6 * i,
            DecrementGold = 2 + i,
            CreatedTime = Use.GetTime - 90_000L * i,
        })));
    });

    [Sample("social-referral-steps")] static Control Steps() => Shown(ReferralBanner.Show);

    [Sample("social-referrals")]
    static Control Referrals() => Shown(() =>
    {
        // The first of the four serves as the player's own referrer, the other three as those the
        // player referred.
        var referred = Players(4).ConvertAll(Referred);
        ReferralCode.Open();
        Viewers.ReferralPage.Loading.Show(() => Viewers.ReferralPage.referralsVAV.SetItems(referred[1..]));
        Viewers.ReferralPage.ShowReferrer(referred[0]);
    });

    /// <summary>
    /// Works only for tabs whose content is a PlayerList, since the cast throws for another type.
    /// The page is shown and the tab selected first, because Current is read from that selection.
    /// </summary>
    static Control FriendsPage(int tab, List<PlayerFriend> players) => Shown(() =>
    {
        var page = Viewers.LobbyFriendsViewer;
        page.Show();
        page.Tabs.Select(tab);
        ((PlayerList)page.Tabs.Current!).SetFriends(players);
    });

    static Control InboxPage(int tab, Action fill) => Shown(() =>
    {
        Viewers.Inbox.Show();
        Viewers.Inbox.Tabs.Select(tab);
        fill();
    });

    /// <summary>
    /// The values are set before the stage exists, while the action waits until the stage is shown
    /// and then one more turn through After(0). What it opens belongs to Viewers, not to the
    /// returned panel.
    /// </summary>
    static Panel Shown(Action open)
    {
        Values.MyInfo.UserId = Me;
        Values.BonusState.GiftLimit = 10;
        var stage = new Panel();
        stage.WhenShown(() => stage.After(0, open));
        return stage;
    }

    /// <summary>In turn in the lobby, at a table with some kind of access, and away.</summary>
    static List<PlayerFriend> Players(int count) => [.. Enumerable.Range(0, count).Select(i => new PlayerFriend
    {
        UserId = $"player{i}",
        Username = People[i % People.Length].Name,
        Flag = People[i % People.Length].Flag,
        PictureUrl = $"avatar_{i * 5 % 60 + 4}",
        Level = 3 + 17 * i,
        ChipAmount = 4_250_000L << 2 * i,
        IsLiked = i != 1,
        IsGameInvitable = true,
        PlayerOnline = new()
        {
            IsOnline = i % 3 != 2,
            LastOnline = Use.GetTime - 900L * i * i,
            Room = i % 3 != 1 ? null : new()
            {
                Mode = i == 1 ? PokerMode.KingOfTable : PokerMode.Holdem,
                Stake = [2_500_000, 5_000_000, 100_000_000, 1_000_000_000],
                IsPrivate = true,
                AccessType = (RoomAccessType)(i % 4),
                IsSpectorOff = i == 1,
            },
        },
    })];

    /// <summary>
    /// Levels run 3, 20, 37, 54, 71 and on, so the first four partners get badges 6, 40, 74 and 108
    /// and the rest 0. This covers one, two and three digits as well as no badge. The time also
    /// follows the level: level 20 was updated 30,000 seconds ago.
    /// </summary>
    static ChannelListReponse Channel(PlayerFriend partner) => new()
    {
        UserId = partner.UserId,
        Username = partner.Username,
        Picture = partner.PictureUrl,
        Flag = partner.Flag,
        IsOnline = partner.PlayerOnline.IsOnline,
        UpdatedDate = Use.GetTime - partner.Level * 1500L,
        Message = Lines[partner.Level % Lines.Length],
        Badge = partner.Level < 60 ? partner.Level * 2 : 0,
    };

    /// <summary>
    /// The sender alternates, because levels go up by 17 and so are odd and even in turn: level 3
    /// sends to the player, level 20 receives. Both sides carry the other player's name and
    /// picture. Chip is a tenth of the balance, 425,000 for the first.
    /// </summary>
    static ChipTransfer Transfer(PlayerFriend other) => new()
    {
        FromUserId = other.Level % 2 == 0 ? Me : other.UserId,
        FromUserName = other.Username,
        FromPictureUrl = other.PictureUrl,
        FromFlag = other.Flag,
        FromLevel = other.Level,
        FromChip = other.ChipAmount,
        UserName = other.Username,
        PictureUrl = other.PictureUrl,
        Flag = other.Flag,
        Level = other.Level,
        ToChip = other.ChipAmount,
        Chip = other.ChipAmount / 10,
        CreatedDate = other.PlayerOnline.LastOnline,
    };

    /// <summary>
    /// The total is three times the available amount, so the two figures can be told apart:
    /// 4,250,000 and 12,750,000 for the first player.
    /// </summary>
    static ReferencesDto Referred(PlayerFriend player) => new()
    {
        UserId = player.UserId,
        Username = player.Username,
        PictureUrl = player.PictureUrl,
        Flag = player.Flag,
        Level = player.Level,
        PlayerOnline = player.PlayerOnline,
        ChipAmount = player.ChipAmount,
        AvailableAmount = player.ChipAmount,
        TotalAmount = 3 * player.ChipAmount,
    };
}
