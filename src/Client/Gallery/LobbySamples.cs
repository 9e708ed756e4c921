/*
 * Opens the lobby on invented account, settings and bonus data, without a server. Open writes a
 * full set of defaults into the static Values, lets a sample change them through before, and only
 * then constructs the Lobby. What needs a living lobby, such as opening a menu or receiving a
 * message, goes into then, which runs half a second later. Game and Level make up the modes and
 * their stakes.
 */
using Avalonia.Layout;

namespace Vell.Client;

static class LobbySamples
{
    const long M = 1_000_000;

    /// <summary>
    /// The place in this list becomes both the index in LobbyItems and the OrderIndex. Counted from
    /// zero, 3 is Holdem, 4 is SitNGo, 9 is KingVell and 11 is KingVellRoyal; moving an entry
    /// shifts what the samples point at.
    /// </summary>
    static readonly PokerMode[] Games =
    [
        PokerMode.Joker, PokerMode.Royal, PokerMode.Omaha, PokerMode.Holdem, PokerMode.SitNGo, PokerMode.Vell, PokerMode.Turbo, PokerMode.VellRoyal,
        PokerMode.KingOfTable, PokerMode.KingVell, PokerMode.KingRoyal, PokerMode.KingVellRoyal, PokerMode.BlackJack,
    ];

    [Sample("lobby")] internal static Lobby Usual() => Open();

    [Sample("lobby-sit-and-go")] static Control SitAndGo() => Open(first: 4, then: lobby => lobby.Games.Stakes.Step(2));

    [Sample("lobby-kings")] static Control Kings() => Open(first: 9, then: lobby => lobby.Bar.MiniGames.ToggleMenu());

    [Sample("lobby-welcome")] static Control Welcome() => Open(before: () => Values.TokenResponse = new() { FirstLogin = 500 * M });

    /// <summary>
    /// Open assigns a new Config just before this runs, so the setting does not carry over into the
    /// next lobby.
    /// </summary>
    [Sample("lobby-winter")] static Control Winter() => Open(before: () => Values.Config.NoelConcept = true);

    /// <summary>
    /// Strains the layout with a long name that contains an unclosed bold tag, a 15-digit chip
    /// count and a four-digit level.
    /// </summary>
    [Sample("lobby-rich")]
    static Control Rich() => Open(first: 11, before: () =>
    {
        (Values.MyInfo.Username, Values.MyInfo.IsBlueTick) = ("Maximiliana <b>Wolfeschlegelstein the Third", true);
        (Values.MyInfo.Chip, Values.MyInfo.Gold, Values.MyInfo.LevelInfo.Level) = (987_654_321_098_765, 12_345_678, 1250);
        (Values.MyInfo.VipInfo, Values.MyInfo.ChipBox.IsSuperBox) = (new() { VipLevel = 7, CurrentPoint = 90_000 }, true);
    });

    [Sample("lobby-offers")]
    static Control Offers() => Open(first: 4, before: () =>
    {
        var shown = new DynamicOfferBonusResponse { Id = "weekend", ShowArea = [OfferShowArea.Lobby, OfferShowArea.ChipStore] };
        Values.MyInfo.Username = "ليلى عبد الرحمن";
        (Values.PlayerSettings.ChatBubble, Values.PlayerSettings.LobbyChat) = (true, true);
        // Swaps the Omaha entry at index 2 for one with 5400 seconds, or an hour and a half, left.
        // The order 2 keeps it in its place.
        Values.LoginOk!.LobbyItems[2] = Game(PokerMode.Omaha, 2, timeLeft: 5400);
        Values.BonusState.Events =
            [new() { TimeLeft = 300_000, OrderIndex = 3, Event = { Name = "Treasure Hunt", LobbyButtonIcon = "null" }, UserEvent = { Point = 1250 } }];
        Values.BonusState.Offers =
            [new() { Type = ProductType.Offer1, TimeLeft = 7200, OrderIndex = 3, O = shown }, new() { Type = ProductType.Lottery, TimeLeft = 900, O = shown }];
    }, then: lobby => lobby.PubMsgPrivate(new() { UserName = "Deniz", FromId = "deniz", Picture = "avatar_7", Data = "Come to my table, it's on fire 🔥" }));

    /// <summary>
    /// Does not go through Open, so the widgets read Values as they stand.
    /// </summary>
    [Sample("lobby-widgets")]
    static Control Widgets() => new StackPanel
    {
        Classes = { "row" },
        HorizontalAlignment = HorizontalAlignment.Center,
        Children =
        {
            new ModInfoBox(),
            new Pane { Width = 72, Height = 168, Child = new SpinnerCounterVAV() },
            new ButtonPanelProvider { type = ViewerType.ChipStore, Content = Localization.Text("Lobby/Store") },
        },
    };

    /// <summary>
    /// Use before for data the Lobby should find when it is constructed, and then for calls on the
    /// finished lobby.
    /// </summary>
    static Lobby Open(int first = 3, Action? before = null, Action<Lobby>? then = null)
    {
        Values.MyInfo = new()
        {
            Username = "Isabella", PictureUrl = "avatar_3", Chip = 1_864_025_000, Gold = 1280, LevelInfo = { Level = 47, Xp = 68, EndXp = 100 },
            VipInfo = { VipLevel = 4, CurrentPoint = 3200 }, League = { Id = 7, CurrentChip = 40 },
            ChipBox = { Hands = 24, Current = 35 * M, Target = 120 * M },
        };
        // Vip targets rise by 1000 a level, from 0 to 7000, and cover the player's level 4. The 30
        // leagues have ids 0 to 29, so the player's league 7 is among them, with 40 of 100 chips
        // reached.
        Values.GameSettings = new()
        {
            Config = { FirstModeIndex = first },
            Vip = [.. Enumerable.Range(0, 8).Select(level => new VipConfig { Id = level, Target = 1000 * level })],
            League = { Leagues = [.. Enumerable.Range(0, 30).Select(id => new LeagueInfo { Id = id, Target = 100 })] },
        };
        // Gives ids 501 to 507 with the names Vip1 to Vip7.
        Values.Items = [.. Enumerable.Range(1, 7).Select(level => new ItemModel { Id = 500 + level, Name = $"Vip{level}" })];
        Values.LoginOk = new() { LobbyItems = [.. Games.Select((mode, order) => Game(mode, order))] };
        Values.BonusState = new() { IsReady = true, Daily = 3600, LeagueResult = null, GiftLimit = 10 };
        Values.ChallengeInfov2.Challenges = [new Challenge { Mode = PokerMode.Holdem, Status = ChallengeStatus.InProgress, GroupId = 4 }.ToArry()];
        (Values.InboxBonusCount, Values.OnlineFriendCount, Values.Config) = (3, 12, new());
        // Must follow the defaults, which would overwrite its changes, and precede the
        // constructor.
        before?.Invoke();

        var lobby = new Lobby();
        lobby.After(0.5, () =>
        {
            // 187,000 seconds are 2 days, 3 hours, 56 minutes and 40 seconds; take limits how much
            // of that is written.
            lobby.LeagueKey.Note = Use.ToReadableTime(187_000, isShort: true, take: 3);
            then?.Invoke(lobby);
        });
        return lobby;
    }

    /// <summary>
    /// Blinds grow fivefold per group, from 100,000 to 195,312,500,000 at group 9, hence the long.
    /// Players fall off on both sides of order 3: 2400 there, 1200 at orders 2 and 4, 800 at order
    /// 5. Any time left above zero marks the mode as dynamic.
    /// </summary>
    static GameMode Game(PokerMode mode, int order, long timeLeft = 0) => new()
    {
        Mode = mode, IsEnable = true, OrderIndex = order, IsDynamic = timeLeft > 0, TimeLeft = timeLeft,
        Stakes = [.. Enumerable.Range(0, mode == PokerMode.SitNGo ? 5 : 10)
            .Select(group => Level(group, 100_000 * (long)Math.Pow(5, group), 2400 / (1 + Math.Abs(order - 3))))],
    };

    /// <summary>
    /// The four stakes follow from the blind: 100,000 gives 200,000, then 4,000,000 and 40,000,000.
    /// Adding the group makes the player counts within one mode differ.
    /// </summary>
    static StakeItem Level(int group, long blind, int players) => new()
    {
        Enable = true, HyperJoinAllowed = true, GroupId = group, MaxPlayers = [5], Players = players + group,
        Stake = [blind, 2 * blind, 40 * blind, 400 * blind],
    };
}
