/*
 * Makes samples of the table list and its popups from invented rooms. Opened fills the static
 * Values with a player, lobby levels and a challenge, then builds the popup and shows it through
 * the popup's own timer, so that constructor and show both find that data. Tables works rooms out
 * from index, mode and group without chance, so a picture comes out alike each time. Level
 * supplies the stakes of both the rooms and the lobby, which keeps the two in step.
 */
namespace Vell.Client;

/// <summary>The table list, the selector and the popups around them.</summary>
static class TableListSamples
{
    static readonly PokerMode[] Modes =
    [
        PokerMode.Holdem, PokerMode.SitNGo, PokerMode.Omaha, PokerMode.Turbo, PokerMode.Vell, PokerMode.Royal, PokerMode.Joker, PokerMode.KingOfTable,
        PokerMode.VellRoyal, PokerMode.KingVell, PokerMode.KingRoyal, PokerMode.KingVellRoyal,
    ];

    static readonly (string Name, string Flag)[] People =
    [
        ("Bartholomew van der Westhuizen", "nl"), ("محمد عبد الرحمن", "eg"), ("Gökçe Işık", "tr"), ("Yuki", "jp"), ("<size=90>Otto", "de"), ("Lola 🌹", "es"),
        ("Priya", "in"), ("Big Tom", "us"), ("Dmitri", "gr"),
    ];

    /// <summary>Every third has an owner, and those have all kinds of access in turn.</summary>
    public static List<RoomItemInfo> Tables(int count, PokerMode mode = PokerMode.Holdem, int group = 0) => [.. Enumerable.Range(0, count).Select(i =>
    {
        // In each twelve tables, those at 1, 2, 4 and 5 have an owner.
        var (seats, isOwned) = (new[] { 9, 5, 7, 3 }[i % 4], i % 3 != 0 && i % 12 < 7);
        var (name, flag) = People[i % People.Length];
        // For i = 1 there are 5 seats and (5 + 5) % 6 = 4 players; the remainder can never exceed
        // the seats. The owned tables 1, 2, 4 and 5 get the access values 1, 2, 3 and 0, and the
        // next twelve repeat that.
        return new RoomItemInfo
        {
            RoomId = 1001 + i + 100 * group + 1000 * (int)mode,
            Name = i == 4 ? "Friday night with the whole Featherstonehaugh family" : i == 5 ? "طاولة الأصدقاء" : $"{Values.GroupNames[group]} {1001 + i}",
            Mode = mode,
            Stake = Level(group).Stake,
            Players = [(seats + i * 5) % (seats + 1), seats, 0],
            AccessType = isOwned ? (RoomAccessType)((i * 2 / 3 + 1) % 4) : RoomAccessType.Public,
            OwnerInfo = isOwned ? new() { UserId = $"owner{i}", Username = name, Flag = flag, Picture = $"avatar_{i % 60 + 1}" } : null,
            IsTrue = [isOwned && i % 2 == 0, true, isOwned && i % 4 < 2, isOwned],
            JackpotRatio = i % 4 == 2 ? 0 : i == 4 ? 0.07 : 0.01,
            JackpotAmount = i == 4 ? 987_654_321_098_765 : 18_640_250L * (i % 17 + 1),
        };
    })];

    public static RoomListVAV List(PokerMode mode, List<RoomItemInfo> tables) => Opened<RoomListVAV>(list =>
    {
        list.Begin(mode);
        list.SetItems(tables);
    });

    [Sample("tables-list")] static Control Holdem() => List(PokerMode.Holdem, Tables(3000));

    [Sample("tables-list-open")]
    static Control Open()
    {
        var list = List(PokerMode.Omaha, Tables(12, PokerMode.Omaha));
        // The delay lets Opened fill the list first, because row 1 must exist by the time it is
        // fetched.
        list.After(0.5, () =>
        {
            var row = (RoomListItem)list.Rows.RowOf(1)!;
            // Table 1 has 5 seats but nine people are to sit down, so the room grows before the
            // row is selected and given its players. Their chips rise eightfold from one to the
            // next, since 3 * i is worked out before the shift.
            row.RoomInfo.Players[1] = People.Length;
            row.SetSelected(true);
            row.SetPlayers([.. People.Select((one, i) =>
                new RoomInfoSits { Name = one.Name, Flag = one.Flag, Picture = $"avatar_{i * 5 + 3}", Chip = 4_250_000L << 3 * i })]);
        });
        return list;
    }

    /// <summary>
    /// Groups 5 to 7 are Holdem, 8 and 9 KingVellRoyal. Each call makes only table 0, so mode and
    /// group alone keep the ids apart.
    /// </summary>
    [Sample("tables-list-elite")]
    static Control Elite() =>
        List(PokerMode.Elite, [.. Enumerable.Range(5, 5).SelectMany(group => Tables(1, group < 8 ? PokerMode.Holdem : PokerMode.KingVellRoyal, group))]);

    [Sample("tables-list-empty")] static Control Empty() => List(PokerMode.SitNGo, []);

    [Sample("tables-games")] static Control Games() => new ModeMenu([.. Modes, PokerMode.Any, PokerMode.Elite], PokerMode.Omaha, _ => { });

    [Sample("tables-quick")] static Control Quick() => Opened<HyperSelector>(selector => selector.Show(PokerMode.Turbo, isHyperCreator: false));

    [Sample("tables-create")] static Control Create() => Opened<HyperSelector>(selector => selector.Show(PokerMode.Holdem, isHyperCreator: true));

    [Sample("tables-create-vip")]
    static Control CreateVip() => Opened<HyperSelector>(selector =>
    {
        selector.Show(PokerMode.KingVellRoyal, isHyperCreator: true);
        selector.Stakes.ChipValueSlider.Step(9);
        selector.OnAccessTypeValueChange(RoomAccessType.Vip);
    });

    /// <summary>
    /// Table 4 is one of those with an owner, and its access value is 3.
    /// </summary>
    [Sample("tables-password")] static Control Password() => Opened<PrivateRoomPasswrod>(prompt => prompt.Show(Tables(5)[4]));

    [Sample("tables-access")] static Control Access() => Opened<ChangeAccessType>(dialog => dialog.Show());

    [Sample("tables-rebate")]
    static Control Rebate()
    {
        // RebateInfo is built directly, not through Opened, so the ratio goes into Values before
        // its constructor runs.
        Values.GameSettings = new() { Config = { Ratios = { TaxPayRatio = 0.25 } } };
        return new RebateInfo();
    }

    static T Opened<T>(Action<T> show) where T : PopupView, new()
    {
        Values.MyInfo = new() { UserId = "me", Chip = 18_640_250_000 };
        List<StakeItem> levels = [.. Enumerable.Range(0, 10).Select(Level)];
        // The modes share one list of levels, so a change to it through one mode would show in the
        // others.
        Values.LoginOk = new() { LobbyItems = [.. Modes.Select(mode => new GameMode { Mode = mode, IsEnable = true, Stakes = levels })] };
        Values.ChallengeInfov2 = new() { Challenges = [new Challenge { Mode = PokerMode.Any, Status = ChallengeStatus.InProgress, GroupId = 2 }.ToArry()] };
        var popup = new T();
        popup.After(0, () => show(popup));
        return popup;
    }

    static StakeItem Level(int group)
    {
        // The blind grows fivefold with each group. Group 0 has the stakes 100,000, 200,000,
        // 4,000,000 and 40,000,000; group 9 begins at 195,312,500,000.
        var blind = 100_000 * (long)Math.Pow(5, group);
        return new()
        {
            GroupId = group,
            Stake = [blind, 2 * blind, 40 * blind, 400 * blind],
            MaxPlayers = [3, 5, 7, 9],
            JackpotRatio = 0.01,
            HyperJoinAllowed = group < 8,
        };
    }
}
