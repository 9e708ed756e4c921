namespace Vell.Server;

/// <summary>Makes up tasks for one player. Later tasks of a series take longer and pay more, and ask for the stakes that the player can afford.</summary>
sealed class TaskDealer(World world, Account account)
{
    public const int SeriesLength = 15, DailyLanes = 3;

    const int FirstWithStakes = 7, BuyInsToAfford = 10;

    static readonly int[] DailyHands = [4, 8, 14, 22, 32];

    /// <summary>The tasks of a new day. A game's special task is kept, unless its stakes are out of reach by now.</summary>
    public List<Challenge> DealDay(List<Challenge> before)
    {
        var games = world.Tables.LobbyItems.Where(game => game.IsEnable).Select(game => game.Mode).ToList();
        var tasks = new List<Challenge>();
        foreach (var mode in games)
        {
            var special = before.Find(task => task.Mode == mode && task.ChallengeSort == ChallengeSort.ModeSpecial);
            var isKept = special is not null && special.GroupId <= Affordable(mode).GroupId;
            tasks.Add(isKept ? special! : Deal(ChallengeSort.ModeSpecial, mode, special?.Index ?? 1, special?.Level ?? 0));
            for (var index = 1; index <= DailyLanes; index++) tasks.Add(Deal(ChallengeSort.Daily, mode, index, beside: tasks));
        }
        return [.. tasks, Deal(ChallengeSort.RushPass, PokerMode.Any, 1), Deal(ChallengeSort.RushPass, games[world.Today % games.Count], 1)];
    }

    /// <summary>What follows a task that is done; none at the end of the day's series.</summary>
    public Challenge? After(Challenge done, List<Challenge> tasks)
    {
        var index = done.Index + (done.ChallengeSort == ChallengeSort.Daily ? DailyLanes : 1);
        if (index <= SeriesLength) return Deal(done.ChallengeSort, done.Mode, index, done.Level, tasks);
        return done.ChallengeSort == ChallengeSort.ModeSpecial ? Deal(done.ChallengeSort, done.Mode, 1, done.Level + 1, tasks) : null;
    }

    /// <param name="beside">It is of another kind than these are in its game, as far as the game has kinds.</param>
    public Challenge Deal(ChallengeSort sort, PokerMode mode, long index, long level = 0, List<Challenge>? beside = null)
    {
        var step = (index - 1) / DailyLanes + 1;
        var hands = sort == ChallengeSort.Daily ? DailyHands[step - 1] : 15 + 4 * index + 5 * Math.Min(level, 10);
        var stakes = index >= FirstWithStakes && mode != PokerMode.Any ? Affordable(mode) : Levels(mode)[0];
        var smallBlind = stakes.Stake[0];

        var (type, perHand) = TaskRates.Of(mode).Where(rate => rate.PerHand * hands >= 0.8).Shuffle()
            .OrderByDescending(rate => sort == ChallengeSort.Daily && index == 1 && !IsTaken(rate.Type) && rate.Type == ChallengeTargetType.PlayHands)
            .ThenBy(rate => IsTaken(rate.Type)).First();
        var count = Math.Max(1, (long)Math.Round(perHand * hands));
        return new()
        {
            Index = index,
            Level = level,
            Mode = mode,
            ChallengeSort = sort,
            Status = ChallengeStatus.InProgress,
            Type = type,
            GroupId = stakes.GroupId,
            Target = type == ChallengeTargetType.WinChips ? Use.Round(count, 5) * smallBlind : count,
            Skippable = sort == ChallengeSort.Daily ? 1 : 0,
            Reward_Chip = step * Income.Task,
            Reward_Gold = sort != ChallengeSort.Daily && index % 5 == 0 ? index / 5 : 0,
            Reward_Ticket = sort == ChallengeSort.Daily ? step : 2 * step,
            Reward_RushPoint = sort switch
            {
                ChallengeSort.Daily => 30 * step,
                ChallengeSort.ModeSpecial => 60 + 10 * index,
                _ => 180 + 20 * index,
            },
        };

        bool IsTaken(ChallengeTargetType kind) =>
            beside?.Exists(task => task.Mode == mode && task.ChallengeSort == sort && task.Type == kind) == true;
    }

    List<StakeItem> Levels(PokerMode mode) => (world.Tables.LobbyItems.Find(game => game.Mode == mode) ?? world.Tables.LobbyItems[0]).Stakes;

    StakeItem Affordable(PokerMode mode) => Levels(mode).LastOrDefault(level => level.MinBuy * BuyInsToAfford <= account.Info.Chip) ?? Levels(mode)[0];
}
