/*
 * Shows the profile viewer and its panels on made-up records. Most samples go through Viewer,
 * which signs in a made-up user by filling the static Values, then hands the record to the viewer
 * and runs a callback that opens the wanted panel. Player builds the records, Own gives the
 * signed-in user's, and EditTab and Rewards open one tab of their panels. Samples that bypass
 * Viewer call SignIn themselves where they set it up.
 */
namespace Vell.Client;

/// <summary>The profile with its panels, and the banners that belong to it.</summary>
static class ProfileSamples
{
    const long M = 1_000_000;

    /// <summary>
    /// Makes a filled record whose large amounts grow with scale, while counts of hands and levels
    /// do not.
    /// </summary>
    public static PlayerProfile Player(string id = "lola", string name = "Lola", long scale = 1)
    {
        // The seed is the length of the name, so a name gets the same figures on each run, and
        // names of equal length share them. The draws come in a fixed order, starting with Week
        // just below; adding one in between changes the figures after it.
        var random = new Random(name.Length);
        var played = new Played { ChipLevel = 52_300 * M * scale, PlayArena = 212, WinArena = 61, Profit = Week() };
        played.TimePlayedProfitBigPotBigJackRefBonus = [790_000, 18_204, 0, 864 * M * scale, 0, 0];
        played.FavoriteStake[scale > 1 ? 7 : 2] = 9000;
        // Writes into the objects that played.Of returns. Hands lie between 400 and 3999, and the
        // other counts are shares of them: 1000 hands give 270, 220, 500 and 166 in
        // WinLoseFoldRaised.
        foreach (var game in Tally.Games.Select(played.Of))
        {
            long hands = random.Next(400, 4000);
            game.TimePlayedProfitBigPotBigJackRefBonus = [hands * 41, hands, 0, random.Next(90, 864) * M * scale, random.Next(900) * M * scale, 0];
            game.WinLoseFoldRaised = [hands * 27 / 100, hands * 22 / 100, hands / 2, hands / 6];
            game.FoldRatio = [hands * 3 / 10, hands / 8, hands / 19, hands / 40, hands / 2];
            // Selecting over the existing list keeps its length and replaces only the values.
            game.BetPlay = [.. game.BetPlay.Select(_ => hands)];
            // The upper bound is exclusive, so each value stays below half the hands.
            game.WinBet = [.. game.WinBet.Select(_ => random.NextInt64(hands / 2))];
            game.FavoriteStake = played.FavoriteStake;
            game.Level = random.Next(8, 30);
            game.Cards = ["Th,Jh,Qh,Kh,Ah", "-", "-"];
            game.Profit = Week();
        }
        // Has to follow the loop, which gives the games it visits one and the same set of cards.
        played.Trio.Cards = ["7s,8s,9s", "Qs,Qh,Qc,Qd,4s"];
        return new()
        {
            UserId = id,
            Username = name,
            Picture = $"avatar_{name.Length + 7}",
            Flag = "es",
            Chip = 45_104_250_000 * scale,
            Since = 1_690_000_000,
            Likes = 128,
            Friends = 42,
            Level = 62,
            LeagueId = 12,
            LeagueChip = 600 * M,
            VipInfo = new() { VipLevel = 3, CurrentPoint = 9000 },
            Played = played,
            Achievements = [[10, 10], [10, 6], [10, 1]],
            Blocks = [(int)BlockType.Emoji],
            Item = 1,
            Boost = new() { Xp = 600, League = 600 },
            IsFriendInviteLikedChipSendInvitable = [false, false, true, true, true],
            OnlineState = new() { IsOnline = true, Room = new() { RoomId = 7, Mode = PokerMode.Omaha, Stake = [500_000, M, 20 * M, 200 * M] } },
        };

        // Gives seven days, the 20th to the 26th. The factor runs from -3 to 7, as the upper bound
        // is exclusive, so at scale 1 a day lies between -111 and 259 million. The list is filled
        // at once, which keeps the order of random draws fixed.
        List<Profit> Week() => [.. Enumerable.Range(20, 7).Select(day => new Profit { Date = $"{day}-12-2026", Amount = random.Next(-3, 8) * 37 * M * scale })];
    }

    /// <summary>The viewer on a record, without a server.</summary>
    public static ProfileViewer Viewer(PlayerProfile player, Action<ProfileViewer>? then = null)
    {
        // Fills Values before the viewer is constructed, so that neither its constructor nor its
        // later steps meet missing user data.
        SignIn();
        var viewer = new ProfileViewer();
        // Puts off the work until the viewer has been returned to the caller. The order matters:
        // the record is set before the callback opens a panel on it.
        viewer.After(0, () =>
        {
            viewer.Begin();
            viewer.Set(player);
            then?.Invoke(viewer);
        });
        return viewer;
    }

    /// <summary>
    /// Opens the statistics, turns them to comparing and only then passes the second record. It
    /// expects a viewer that already has its first record, as in a callback of Viewer.
    /// </summary>
    public static void Compare(ProfileViewer viewer)
    {
        viewer.Show_Statistics();
        viewer.Statistics.Turn(isComparing: true);
        viewer.Statistics.Compare(Own());
    }

    [Sample("profile")] static Control Other() => Viewer(Player());
    [Sample("profile-own")] static Control Mine() => Viewer(Own());
    /// <summary>
    /// Sets only a handful of fields, so the rest of the page shows what PlayerProfile holds by
    /// default.
    /// </summary>
    [Sample("profile-new")]
    static Control Newcomer() =>
        Viewer(new() { UserId = "me", Username = "Guest4711", Picture = "avatar_3", Level = 1, LeagueId = -1 });

    [Sample("profile-extreme")]
    static Control Extreme()
    {
        // The scale takes the chips to 902,085,000,000,000, which together with the long name
        // tests the width of the labels.
        var player = Player("bart", "Bartholomew van der Westhuizen", scale: 20_000);
        player.Status = UserStatus.Suspended;
        player.IsChatBanned = true;
        // Holds one flag, where Player gives five.
        player.IsFriendInviteLikedChipSendInvitable = [true];
        player.OnlineState = new() { LastOnline = Use.GetTime - 9000 };
        return Viewer(player, viewer => viewer.Page.AddFrined());
    }

    [Sample("profile-statistics")] static Control Figures() => Viewer(Player(), viewer => viewer.Show_Statistics());

    [Sample("profile-statistics-trio")]
    static Control TrioFigures() => Viewer(Player(), viewer =>
    {
        viewer.Show_Statistics();
        viewer.Statistics.ModeList.Pick(PokerMode.Trio);
    });

    [Sample("profile-compare")] static Control Comparison() => Viewer(Player(), Compare);
    [Sample("profile-achievements")] static Control Achievements() => Rewards(tab: 0, page: 0);
    [Sample("profile-achievements-silver")] static Control SilverAchievements() => Rewards(tab: 0, page: 1);
    /// <summary>
    /// Achievement 13 has 39 points here against a target of 1000, and a reward of 70 million.
    /// </summary>
    [Sample("profile-achievement")] static Control Explained() => Rewards(tab: 0, page: 1, panel => panel.AchPage.BringExplanationPanel(13));
    [Sample("profile-cases")] static Control Cases() => Rewards(tab: 0, page: 3);
    [Sample("profile-trophies")] static Control Cups() => Rewards(tab: 1, page: 0);
    [Sample("profile-rings")] static Control Rings() => Rewards(tab: 2, page: 0);
    [Sample("profile-edit")] static Control Edit() => Viewer(Own(), viewer => viewer.Show_Edit());
    [Sample("profile-avatars")] static Control Avatars() => EditTab(1);
    [Sample("profile-flags")] static Control Flags() => EditTab(2);
    [Sample("profile-report")] static Control Report() => Viewer(Player(), viewer => viewer.Show_Report(ReportSystem.ReportPage));
    [Sample("profile-block")] static Control Block() => Viewer(Player(), viewer => viewer.Show_Report(ReportSystem.BlockPage));
    [Sample("profile-send-chips")] static Control SendChips() => Viewer(Player(), viewer => viewer.Show_ChipSend());

    /// <summary>
    /// Uses a rendered backdrop as the picture to crop and ignores the result.
    /// </summary>
    [Sample("profile-crop")]
    static Control Crop()
    {
        SignIn();
        return new ImageCrop(new StageBackdrop().ToBitmap(1600, 900), _ => { });
    }

    [Sample("profile-big-wins")]
    static Control BigWins() => Viewer(Player(), viewer =>
    {
        viewer.Show_Winner();
        // The rows are filled in the callback given to Loading.Show, in place of an answer from a
        // server.
        viewer.Wins.Loading.Show(() => viewer.Wins.VAV.Show(Wins()));
    });

    [Sample("profile-table-winners")]
    static Control TableWinners()
    {
        var panel = new SpecialWinnersVAV();
        panel.HandSelector.Show(PokerMode.Trio, WinnerFilter.Any);
        panel.Loading.Show(() => panel.Rows.Show(Wins()));
        return panel;
    }

    /// <summary>
    /// Lays three banners over one backdrop. Each is added to the layer before Show is called on
    /// it, and later ones are drawn above earlier ones.
    /// </summary>
    [Sample("profile-banners")]
    static Control Banners()
    {
        SignIn();
        var layer = new Panel { Children = { new StageBackdrop() } };
        layer.Add(new UnLockAchievement()).Show(13);
        layer.Add(new SpecialWinnerNotif()).Show(new()
        {
            Stake = [500_000, M],
            Reward = 1_250 * M,
            Level = 62,
            Username = "محمد عبد الرحمن",
            Picture = "avatar_9",
            Flag = "eg",
            Cards = ["As", "Ks", "Qs", "Js", "Ts"],
        });
        layer.Add(new TaxPayNotification()).Show(new()
        {
            Request = { RoomId = 1042, SmallBlind = 500_000 },
            Response = { Collected = 84 * M, DecrementGold = 2, GoldAmount = 48 },
        });
        return layer;
    }

    /// <summary>
    /// Matches SignIn: the id is "me", and the eight letters of the name give avatar_15, the
    /// signed-in user's picture. Keep the two in step when changing either.
    /// </summary>
    static PlayerProfile Own() => Player("me", "Isabella");

    /// <summary>
    /// Replaces the static user, items, products and settings, so whatever an earlier sample left
    /// in them is gone.
    /// </summary>
    static void SignIn()
    {
        Values.MyInfo = new()
        {
            UserId = "me",
            Username = "Isabella",
            PictureUrl = "avatar_15",
            UploadPicture = "avatar_22",
            Chip = 18_640_250_000,
            Gold = 48,
            Item = 1,
            LevelInfo = { Level = 62, Xp = 3100, EndXp = 5124 },
        };
        string[] items = ["GoldCup", "SilverCup", "GoldMedal", "Crown", "Shark", "Clover", "Vip1"];
        // Ids start at 1, so GoldCup is 1 and Vip1 is 7; Item and the owned Items refer to these.
        Values.Items = [.. items.Select((name, index) => new ItemModel { Id = index + 1, Name = name })];
        Values.Products =
        [
            .. new[] { 2.99, 4.99, 9.99 }.Select(price => new Product { Type = ProductType.GiftChip, Price = price, LocalizedPriceText = $"${price}" }),
        ];
        // Braces without new, as after League, Config and Limits, set properties on an object that
        // the constructor must already have made; a null there would throw. The achievement lists
        // have 30 entries, as many as the State and Point lists in Rewards. Entry 13 has the
        // target 50 * (1 + 169 % 30) = 1000.
        Values.GameSettings = new()
        {
            Vip = [.. Enumerable.Range(0, 8).Select(level => new VipConfig { Id = level, Target = level * level * 900 })],
            League = { Leagues = [.. Enumerable.Range(0, 30).Select(id => new LeagueInfo { Id = id, Target = 1000 * M })] },
            Config =
            {
                ProfileChipTransfer = true,
                Limits = { NameUpdateGoldAmount = 10, PictureUploadGoldAmount = 5 },
                Targets = { Achievement = [.. Enumerable.Range(0, 30).Select(id => 50 * (1 + id * id % 30))] },
                Rewards = { Achievement = [.. Enumerable.Range(1, 30).Select(id => id * 5 * M)], AchievementCase = [100 * M, 750 * M, 5000 * M] },
            },
        };
    }

    /// <summary>
    /// Show_Edit comes first, since the tab is chosen on the panel it opens.
    /// </summary>
    static ProfileViewer EditTab(int tab) => Viewer(Own(), viewer =>
    {
        viewer.Show_Edit();
        viewer.Edit.Show(tab);
    });

    /// <summary>
    /// Opens the achievements of the signed-in user on a tab and page, fills them with a made-up
    /// owner and then runs the callback on the filled panel.
    /// </summary>
    static ProfileViewer Rewards(int tab, int page, Action<ProfileAchRewards>? then = null) => Viewer(Own(), viewer =>
    {
        // The states cover the cases: ids 0 to 9 are collected, 10 to 23 cycle through the values
        // 1, 2, 0, and from 24 on the value is 0.
        var owner = new AchievementOwner
        {
            Items = [1, 3, 1, 2, 4, 5, 6, 7, 1, 102],
            Rings = [new() { Ring = 3, CurrentPoint = 1200 }, new() { GroupId = RingPointType.Ruby, Ring = 1, CurrentPoint = 4100 }],
            Achievement =
            {
                Bronze = AchievementState.Collected,
                Silver = AchievementState.Collectable,
                State = [.. Enumerable.Range(0, 30).Select(id => id < 10 ? AchievementState.Collected : (AchievementState)(id < 24 ? id % 3 : 0))],
                Point = [.. Enumerable.Range(0, 30).Select(id => id * 3)],
            },
        };
        var panel = viewer.AchRewards;
        viewer.Show_Achievements("me", page);
        panel.TopButtons.SelectedIndex = tab;
        panel.Loading.Show(() => panel.Set(owner, "me"));
        then?.Invoke(panel);
    });

    /// <summary>
    /// Covers different modes, hand sizes and scripts. Each with expression changes a copy, so a
    /// flag set on one win does not reach another.
    /// </summary>
    static SpecialWinner[] Wins() =>
    [
        Win(PokerMode.Holdem, HandIds.RoyalFlush, "Ts Js Qs Ks As", "Bartholomew van der Westhuizen") with { IsJackpot = true, WinAmount = 987_654_321 * M },
        Win(PokerMode.Trio, HandIds.MiniStraightFlush, "7h 8h 9h", "ليلى الخطيب") with { IsTrioMini = true },
        Win(PokerMode.BlackJack, 8, "2s 2h 3c 2d 3s Ah 3d 9c", "Gökçe Işık"),
        Win(PokerMode.HighCardFlush, 6, "4d 5d 6d 7d 8d 9d", "Yuki") with { IsStraightFlush = true },
        Win(PokerMode.KingOfTable, 0, "n n", "Otto") with { IsJackpot = true },
        Win(PokerMode.HoldemBonus, 7, "As Ah", "Priya"),
        Win(PokerMode.BlackJack, 4, "7c 7c 7c", "Big Tom"),
    ];

    /// <summary>
    /// Derives amount, time and picture from the length of the name, so that rows differ yet stay
    /// repeatable: "Otto" wins 73,000,000, at a time 28,000 before now. Cards are parted by spaces
    /// here, but by commas in Player.
    /// </summary>
    static SpecialWinner Win(PokerMode mode, int handId, string cards, string name) => new()
    {
        GameId = "1042-1798300000",
        UserId = name,
        Mode = mode,
        MinBuy = 20 * M,
        HandId = handId,
        Cards = cards,
        WinAmount = name.Length * 18_250_000L,
        Time = Use.GetTime - name.Length * 7000,
        UserName = name,
        Flag = "tr",
        PictureUrl = $"avatar_{name.Length}",
        Level = 62,
    };
}
