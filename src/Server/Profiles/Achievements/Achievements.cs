/*
 * Keeps thirty achievements as three groups of ten over the same ten counters: id 14 is counter 4
 * in the second group. The book holds counts and claims but no states; Of works these out from the
 * book and the configured targets whenever it is asked. Finished hands, tournaments and the
 * achieve command go through Change, which compares the states before and after and tells the
 * player what differs. Claim and ClaimCase ask Of first, then mark, then pay. Configure must have
 * set the targets before any of this runs.
 */
using static Vell.Rules.ProfileRules;
using static Vell.Server.Operation;

namespace Vell.Server;

/// <summary>The thirty achievements and their three cases: counts the deeds, tells when one is achieved, and pays each once.</summary>
sealed class Achievements(World world) : Feature
{
    /// <summary>
    /// BigWinInBlinds is measured in small blinds: where that is 100, a win of 5000 is big.
    /// </summary>
    const int Refused = -1, StreakLength = 3, BigWinInBlinds = 50;
    const long M = 1_000_000;

    public override IEnumerable<Operation> Operations =>
    [
        Query("GET /achievement/Items/*", call => Owner(world.Get<Profiles>().Find(call[0]))),
        Refusable("GET /achievement/Claim/*", call => Claim(call.Account, call.Value<int>(0)), _ => Refused),
        Refusable("GET /achievement/ClaimCase/*", call => ClaimCase(call.Account, call.Value<int>(0)), _ => Refused),
    ];

    int[] Targets => world.Settings.Config.Targets.Achievement;

    public override void Configure(GameSettings settings, Catalogues catalogues)
    {
        // One weight per counter, multiplied by each metal in turn, so id 14 pays the silver
        // amount times 4.
        long[] weights = [1, 1, 2, 2, 4, 1, 2, 1, 3, 3];
        // Each row is a group and each column a Deed by its number, so id 12 asks for 30 of deed
        // 2. Moving a column would give its targets to another deed.
        settings.Config.Targets.Achievement =
        [
            20, 10, 3, 1, 1, 5, 3, 10, 1, 1,
            500, 150, 30, 10, 10, 75, 50, 150, 15, 15,
            5000, 1500, 300, 100, 50, 750, 500, 1500, 150, 150,
        ];
        long[] metals = [Income.BronzeAchievement, Income.SilverAchievement, Income.GoldAchievement];
        settings.Config.Rewards.Achievement = [.. metals.SelectMany(metal => weights.Select(weight => metal * weight))];
        settings.Config.Rewards.AchievementCase = [100 * M, 750 * M, 5000 * M];
    }

    public override void AddCommands(Commands commands)
    {
        commands.Add("achieve", "ID [LAST]", "completes an achievement (0 to 29), or all up to another", line =>
        {
            var (first, last) = (line.Number(0), line.Number(1, line.Number(0)));
            if (first < 0 || last >= ProfileRules.Achievements) throw new CommandException("The achievements go from 0 to 29.");
            Change(line.Account, book =>
            {
                // The groups share their counters, so completing id 20 lifts counter 0 to 5000 and
                // completes 0 and 10 as well. Max keeps a higher count from falling. A LAST below
                // ID changes nothing.
                for (var id = first; id <= last; id++)
                    book.Deeds[id % AchievementsPerGroup] = Math.Max(book.Deeds[id % AchievementsPerGroup], Targets[id]);
            });
        });
    }

    public override void AddToState(Account account, BonusStateResponse state) =>
        state.CollectableAchievement = Of(account).State.Count(each => each == AchievementState.Collectable);

    public override void AddToProfile(Account account, Account viewer, PlayerProfile profile)
    {
        var owner = new AchievementOwner { Achievement = Of(account) };
        profile.Achievements = [.. Enumerable.Range(0, AchievementGroups).Select(group => new[] { AchievementsPerGroup, owner.Complete(group) })];
    }

    public override void HandFinished(FinishedHand hand) => Change(hand.Account, book =>
    {
        // Updated before IsDone reads it; a hand not won from the town ends the streak.
        book.WinsInARow = hand.IsWonFromTown ? book.WinsInARow + 1 : 0;
        foreach (var deed in Enum.GetValues<Deed>().Where(deed => IsDone(deed, hand, book.WinsInARow))) book.Deeds[(int)deed]++;
    });

    public override void TournamentFinished(FinishedTournament result)
    {
        if (result.IsWonFromTown) Change(result.Account, book => book.Deeds[(int)Deed.SitAndGoWin]++);
    }

    /// <summary>The townsfolk have collected all that they achieved.</summary>
    public Achievement Of(Account account)
    {
        var book = account.IsBot ? new() { Deeds = new TownsfolkPast(account).Deeds() } : account.Peek<AchievementBook>() ?? new();
        // Capped at the target, so that equality below means reached: a counter of 37 gives 20 of
        // 20 for id 0 and 37 of 500 for id 10.
        int[] points = [.. Targets.Select((target, id) => (int)Math.Min(target, book.Deeds[id % AchievementsPerGroup]))];
        AchievementState[] states = [.. Targets.Select((target, id) => State(points[id] == target, book.Claimed.Contains(id)))];
        // A case needs its ten achievements reached, not claimed.
        AchievementState[] cases = [.. states.Chunk(AchievementsPerGroup).Select((ten, group) =>
            State(!ten.Contains(AchievementState.UnCollectable), book.OpenedCases.Contains(group)))];
        return new() { Point = points, State = states, Bronze = cases[0], Silver = cases[1], Gold = cases[2] };

        AchievementState State(bool isReached, bool isPaid) =>
            !isReached ? AchievementState.UnCollectable : isPaid || account.IsBot ? AchievementState.Collected : AchievementState.Collectable;
    }

    /// <summary>
    /// The order of the arms matters. Hand and SideBetWin can count in a lost hand too; the guard
    /// after them turns away all but wins from the town, so the arms below need not ask. Streak
    /// therefore never sees zero wins, which would pass as a multiple of 3, and counts at 3, 6, 9.
    /// </summary>
    static bool IsDone(Deed deed, FinishedHand hand, int winsInARow)
    {
        var isPoker = !hand.Mode.IsDealerTable();
        return deed switch
        {
            Deed.Hand => true,
            Deed.SideBetWin => SideSpots(hand.Mode).Any(spot => hand.Results.At(spot) > 0),
            _ when !hand.IsWonFromTown => false,
            Deed.Win => true,
            Deed.BigWin => !hand.IsTournament && hand.TownProfit + hand.Jackpot >= BigWinInBlinds * hand.Table.Info.SmallBlind,
            Deed.Streak => winsInARow % StreakLength == 0,
            Deed.ShowdownWin => isPoker && hand.IsShown,
            Deed.HouseWin => !isPoker,
            Deed.StrongWin => hand.Mode is not (PokerMode.Trio or PokerMode.HighCardFlush) && hand.Rank.Id >= HandIds.FullHouse,
            Deed.AllInWin => isPoker && hand.IsAllIn,
            _ => false,
        };
    }

    /// <summary>
    /// The places in a hand's results that SideBetWin looks at. A mode without any gives an empty
    /// list, so that deed is not counted there.
    /// </summary>
    static int[] SideSpots(PokerMode mode) => mode switch
    {
        PokerMode.Trio or PokerMode.HighCardFlush => [1, 2],
        PokerMode.CasinoHoldem or PokerMode.CaribbeanStud => [1],
        PokerMode.Ultimate or PokerMode.WildCardStud => [2],
        PokerMode.HoldemBonus => [4],
        PokerMode.Ridem => [3, 4],
        PokerMode.BlackJack => [BlackJackSpot.Hot3, BlackJackSpot.First3, BlackJackSpot.Pair, BlackJackSpot.BustIt],
        PokerMode.DragonTiger or PokerMode.Baccarat => [2, 3, 4],
        _ => [],
    };

    AchievementOwner Owner(Account account) =>
        new()
        {
            UserId = account.Id,
            Achievement = Of(account),
            Rings = world.Get<Trophies>().RingsOf(account),
            Items = world.Get<Trophies>().ItemsOf(account),
        };

    void Change(Account account, Action<AchievementBook> change)
    {
        // Taken before the change, since Of reads the same book that the change alters. Cases are
        // not compared, so a case that opens up is not announced here.
        var before = Of(account).State;
        change(account.State<AchievementBook>());
        var after = Of(account).State;
        int[] achieved = [.. Enumerable.Range(0, after.Length).Where(id => after[id] != before[id])];
        if (achieved is not []) account.Push("Achieved", achieved);
    }

    int Claim(Account account, int id)
    {
        // An id out of range yields the enum's default value instead of an exception, so that
        // default must not be Collectable.
        if (Of(account).State.ElementAtOrDefault(id) != AchievementState.Collectable) return Refused;
        // Marked before the payment, so a second claim finds Collected and is refused.
        account.State<AchievementBook>().Claimed.Add(id);
        Pay(account, world.Settings.Config.Rewards.Achievement[id]);
        return id;
    }

    long ClaimCase(Account account, int group)
    {
        if (Of(account).Cases().ElementAtOrDefault(group) != AchievementState.Collectable) return Refused;
        account.State<AchievementBook>().OpenedCases.Add(group);
        // The reply is the chips paid, where Claim replies with the id.
        return Pay(account, world.Settings.Config.Rewards.AchievementCase[group]);
    }

    long Pay(Account account, long chips)
    {
        world.Cashier.Pay(account, chips);
        account.Session?.IsStale = true; // should the reply be lost, the lobby puts it right
        return chips;
    }
}
