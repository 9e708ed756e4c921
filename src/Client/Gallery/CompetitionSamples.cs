/*
 * Builds the samples of challenges, rush pass, leaderboards and leagues from invented data. Most
 * go through InLobby, which fills the shared Values with a common state and runs the sample's own
 * action 0.2 seconds later, so that action may override a value before it opens its screen. The
 * helpers at the end derive challenges, leagues and players from an index, which gives the same
 * rows on each run.
 */
using static Vell.Rules.Leaders;

namespace Vell.Client;

static class CompetitionSamples
{
    const long M = 1_000_000;

    /// <summary>
    /// Includes a long name with an unclosed tag and a right-to-left one, to try the layout. Eight
    /// names against seven flags means that a pair of both comes back only after 56 rows.
    /// </summary>
    static readonly string[] Names = ["Dmitri", "Maximiliana <b>Featherstonehaugh the Third", "ليلى الخطيب", "Otto", "Yuki", "Big Tom", "Lola", "Priya"];
    static readonly string[] Flags = ["de", "jp", "sa", "us", "br", "tr", "in"];
    static readonly string[] Metals = ["Bronze", "Silver", "Gold", "Platinum", "Diamond", "Master"], Tiers = ["I", "II", "III", "IV", "V"];

    /// <summary>
    /// The first two numbers of the rows run on without a gap from 0 to 99, both ends included: [3,
    /// 9, 80 * M] spans seven places.
    /// </summary>
    static readonly List<long[]> Bands = [[0, 0, 900 * M], [1, 1, 500 * M], [2, 2, 250 * M], [3, 9, 80 * M], [10, 49, 40 * M], [50, 99, 20 * M]];

    [Sample("challenges")] static Control Challenges() => InLobby(() => Viewers.Challenges.Open());

    [Sample("challenges-winter")]
    static Control Winter() => InLobby(() =>
    {
        Values.Config.ConceptType = ConceptType.Noel;
        Values.RushInfo.Level = 50;
        Viewers.Challenges.Open();
    });

    [Sample("challenges-rules")] static Control Rules() => InLobby(() => Viewers.ChallengeSideInfo.Show());

    /// <summary>
    /// Toasts belong to a table, so this one runs over a replayed hand instead of the lobby.
    /// </summary>
    [Sample("challenges-toasts")] static Control Toasts() => ExtrasSamples.Over("all-in", room => room.ChallengesProgress.Show(Progress(), []));

    [Sample("rush-pass")] static Control Pass() => InLobby(() => Viewers.RushPass.Show());

    [Sample("rush-pass-jackpot")]
    static Control Jackpot() => InLobby(() =>
    {
        Values.Config.ConceptType = ConceptType.Noel;
        // Replaces the whole object, so what InLobby put into Current and End doesn't carry over.
        Values.RushInfo =
            new() { Level = 51, Free = 51, Premium = 49, IsActive = true, StartChip = 600 * M, ProductGold = 20, Jackpot = 145_123 * M, TimeLeft = 4000 };
        Viewers.RushPass.Show();
    });

    [Sample("rush-pass-collect")]
    static Control Collect() => InLobby(() =>
    {
        (Values.RushInfo.IsActive, Values.Config.ConceptType) = (true, ConceptType.Noel);
        // Comes after the ConceptType has been assigned and before the pass is shown.
        AManager.SetConceptItem();
        Viewers.RushPass.Show();
        var extras = new SideProductModel
        {
            AlbumPack = CardPacks.Large(AlbumPackWinType.RushPass),
            Boost = [.. Enum.GetValues<BoostType>().Select(type => new Booster { Type = type, Second = 10_800 })],
        };
        // Three claims of different kinds: a free level, a premium level with side products, and
        // the jackpot.
        Viewers.RushPass.Take(new()
        {
            Claimed =
            [
                new() { Level = 48, Chip = 96 * M, Gold = 5, IsPayed = true },
                new() { Level = 49, Chip = 4500 * M, Gold = 20, IsPayed = true, IsPremium = true, SideProducts = extras },
                new() { Level = 51, Jackpot = 145_123 * M, IsPayed = true, IsPremium = true },
            ],
        });
        // Waits two seconds after Take before it starts the animation, and does nothing if there
        // is no CollectView by then.
        Viewers.RushPass.After(2, () => Viewers.RushPass.CollectView?.CollectAnimation());
    });

    [Sample("rush-pass-premium")] static Control Premium() => InLobby(() => Viewers.BuyRushPassReward.Show());

    [Sample("leaders")] static Control Chips() => InLobby(() => Board(LeadersType.WorldChip));

    [Sample("leaders-vip")] static Control Vip() => InLobby(() => Board(LeadersType.WorldVip));

    [Sample("league")] static Control League() => InLobby(() => Viewers.BigLeague.Show());

    [Sample("league-top")]
    static Control Top() => InLobby(() =>
    {
        // League 29 is the last of the thirty that InLobby makes, Master V, and the one to which
        // LeagueOf gives a Target of 0.
        Values.MyInfo.League = new() { Id = 29, MaxLeagueId = 29, CurrentChip = 45_123_000 * M, TimeLeft = 4000 };
        Viewers.BigLeague.Show();
    });

    [Sample("league-play-off")]
    static Control PlayOff() => InLobby(() =>
    {
        Viewers.BigLeague.Show(playOff: true);
        // Show has to come first, as this takes the first panel it leaves in Panels; the cast
        // throws if that is another kind of screen.
        var screen = (PlayOffScreen)Viewers.BigLeague.Panels.Children[0];
        screen.Loading.Show(() => screen.Show(new() { Data = Players(2), TimeLeft = 300, TimeLeftPlayOff = 187_000 }));
    });

    [Sample("league-benefits")]
    static Control Benefits() => InLobby(() =>
    {
        Viewers.BigLeague.Show();
        Viewers.BigLeague.ChangeTab(2);
    });

    [Sample("league-result-up")] static Control Up() => Result(LeagueTargetType.LeagueUp, 8);

    [Sample("league-result-down")] static Control Down() => Result(LeagueTargetType.LeagueDown, 6);

    [Sample("rings-banner")] static Control Banner() => InLobby(() => Viewers.SitNGoBanner.Show());

    [Sample("rings-video")]
    static Control Video()
    {
        var video = new VideoController { Width = 400, Height = 800, hasControlPanel = true };
        video.SetupVideo("2");
        return video;
    }

    /// <summary>A hundred rows, of which the player's is the fortieth.</summary>
    internal static Leaderboards Board(LeadersType type)
    {
        // The page and its tab are shown before the rows are handed over, which happens in the
        // callback given to Loading. Only WorldChip is drawn as a chip board.
        var page = Viewers.Leaderboards;
        page.Show(Leaderboards.TabOf(type));
        page.Loading.Show(() => page.ShowPlayers(LeaderLine.Of(Players(100), null, type), isChipBoard: type == LeadersType.WorldChip));
        return page;
    }

    /// <summary>
    /// The third task counts chips, as its target of 45 million is above M; the other two are small
    /// counts, one of them completed.
    /// </summary>
    internal static ChallengeUpdateResponse Progress() =>
        new() { Updates = [.. new[] { Task(1, 4, 4), Task(2, 3, 8), Task(3, 7 * M, 45 * M) }.Select(task => task.ToArry())] };

    internal static Lobby InLobby(Action open)
    {
        // Has to run before the assignments below, which write into GameSettings and would throw
        // if it were still null.
        var lobby = LobbySamples.Usual();
        // Players numbers its ids from zero, so this is the row with Index 40. A board shorter
        // than forty rows would not contain the player.
        Values.MyInfo.UserId = "player 39";
        Values.MyInfo.League = new() { Id = 7, MaxLeagueId = 8, CurrentChip = 420 * M, SeasonTotalChip = 2750 * M, TimeLeft = 100_000 };
        Values.BonusState.Ticket = 42;
        Values.BonusState.VideoRemaining = 7;
        Values.BonusState.VideoStreak = 3;
        // The Id must equal the ProductId of RushInfo below for the two to belong together.
        Values.Products = [new() { Id = "pass", LocalizedPrice = 9.99m, LocalizedPriceText = "$9.99", CurrencyCode = "USD", Enable = true }];
        Values.GameSettings!.Config.Rush.Free_Chip = 2 * M;
        Values.GameSettings.Config.Rewards.VideoBonus = 10 * M;
        Values.GameSettings.League = new() { Leagues = [.. Enumerable.Range(0, 30).Select(LeagueOf)], PlayOffReward = Bands };
        Values.RushInfo = new()
        {
            Level = 12, Current = 190, End = 390, Free = 8, StartChip = 6_300_000, ProductGold = 20,
            Jackpot = 1500 * M, ProductId = "pass", TimeLeft = 450_000
        };
        Values.ChallengeInfov2 = new() { TimeLeft = 20_000, Challenges = [.. Tasks().Select(task => task.ToArry())] };
        // The delay lets the caller receive the lobby before the action runs, and puts the action
        // after all the values above.
        lobby.After(0.2, open);
        return lobby;
    }

    /// <summary>
    /// The old league is fixed at 7, so the caller must pass a league that agrees with the zone: 8
    /// for up, 6 for down.
    /// </summary>
    static Control Result(LeagueTargetType zone, int league) =>
        InLobby(() => new LeagueResultScreen().Set(new() { OldId = 7, CurrentId = league, Zone = zone, Index = 11 }));

    /// <summary>
    /// Mixes the states a list can show: barely begun, finished at 32 of 32, amounts in chips, and
    /// five modes with no progress yet.
    /// </summary>
    static IEnumerable<Challenge> Tasks() =>
    [
        Task(9, 2, 14, ChallengeSort.ModeSpecial), Task(2, 1, 6, ChallengeSort.RushPass, PokerMode.Any),
        Task(13, 32, 32), Task(8, 3, 8), Task(3, 45_123 * M, 125_000 * M),
        .. new[] { PokerMode.SitNGo, PokerMode.Baccarat, PokerMode.Omaha, PokerMode.KingVellRoyal,
            PokerMode.BlackJack }.Select(mode => Task(1, 0, 4, mode: mode)),
    ];

    /// <summary>
    /// Everything but the progress follows from the index. Task(9, 2, 14) gets group 2, Skippable
    /// 1, target type 10, 112,500,000 chips, 1 gold by integer division, 9 tickets and 270 points.
    /// A target above M makes it a WinChips challenge whatever the index is.
    /// </summary>
    static Challenge Task(long index, long current, long target, ChallengeSort sort = ChallengeSort.Daily, PokerMode mode = PokerMode.Holdem) => new()
    {
        Index = index, Mode = mode, ChallengeSort = sort, Current = current, Target = target, GroupId = index > 6 ? 2 : 0, Skippable = index % 2,
        Type = target > M ? ChallengeTargetType.WinChips : (ChallengeTargetType)(1 + index),
        Status = current < target ? ChallengeStatus.InProgress : ChallengeStatus.Completed,
        Reward_Chip = index * 12_500_000, Reward_Gold = index / 5, Reward_Ticket = index, Reward_RushPoint = 30 * index,
    };

    /// <summary>
    /// Five tiers make one metal. Id 7 gives 7 / 5 = 1, Silver, and 7 % 5 = 2, tier III, with MinId
    /// 5, a Target of 1,200 million and a SafeZone of 180 million. Ids must stay within 0 to 29,
    /// since 30 would index past the end of Metals.
    /// </summary>
    static LeagueInfo LeagueOf(int id) => new()
    {
        Id = id, Name = Metals[id / 5], Tier = Tiers[id % 5], MinId = id - id % 5, Target = id < 29 ? (id + 1) * 150 * M : 0, SafeZone = id % 5 * 90 * M,
        Reward = id * 8 * M, GiftLimit = 10 + id, GiftBonus = id * M, Purchase = id / 100.0, Daily = id * 7 / 100.0,
    };

    /// <summary>
    /// Amounts fall as the place rises, so the list is already in ranking order: place 1 has half
    /// the chips of place 0, and place 2 a fifth. The VIP level drops by one every five places and
    /// stays at 0 from place 35. Pictures start again at avatar_1 from place 60.
    /// </summary>
    static List<LeaderPlayer> Players(int count) => [.. Enumerable.Range(0, count).Select(place => new LeaderPlayer
    {
        Index = place + 1, UserId = $"player {place}", Username = Names[place % Names.Length], Flag = Flags[place % Flags.Length], Level = 250 - place,
        Picture = $"avatar_{place % 60 + 1}", ChipAmount = 987_654_321 * M / (1 + place * place), ChipAmountPlayOff = 45_123 * M / (1 + place),
        Vip = new() { VipLevel = Math.Max(0, 7 - place / 5), CurrentPoint = 7000 - 70 * place }, IsBlueTick = place == 4,
    })];
}
