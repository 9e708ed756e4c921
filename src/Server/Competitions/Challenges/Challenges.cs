/*
 * Finished hands, finished tournaments and watched videos all reach Advance, each with a function
 * that says how much a given task gains. The tasks live in ChallengeBook as rows of numbers:
 * TasksOf turns them into fresh objects, dealing new ones when the day has changed, and Keep
 * writes them back. A change to a task is therefore lost unless Keep follows, and Keep must come
 * before InfoOf or Tell, which read the book again.
 */
namespace Vell.Server;

/// <summary>Deals each player the day's tasks, counts the hands towards them, and pays those that are done.</summary>
sealed class Challenges(World world) : Feature
{
    public override IEnumerable<Operation> Operations =>
        [Operation.Refusable("GET /challenge/Skip/*/*/*", call => Skip(call.Account, call[0], call[1], call.Value<long>(2)), _ => Array.Empty<long>())];

    public override void Greet(Session session) => Tell(session.Account);

    public override void HandFinished(FinishedHand hand)
    {
        if (!hand.HasLeft) Advance(hand.Account, task => CountsAt(task, hand.Table) ? TaskCounter.Count(task.Type, hand) : 0);
    }

    public override void TournamentFinished(FinishedTournament result) =>
        Advance(result.Account, task => CountsAt(task, result.Table) ? TaskCounter.Count(task.Type, result) : 0);

    /// <summary>
    /// This does not ask CountsAt, so videos count even while tasks are paused.
    /// </summary>
    public override void VideoWatched(Account account) => Advance(account, task => task.Type == ChallengeTargetType.Video ? 1 : 0);

    public override void AddCommands(Commands commands)
    {
        commands.Begin("Competitions");
        commands.Add("tasks", "on|off", "whether hands count for tasks", line => world.Switches.AreTasksPaused = line.Word(0) == "off");
        commands.Add("task", "MODE KIND TARGET", "makes a game's first daily task one of this kind", line =>
        {
            var (mode, tasks) = (line.Choice<PokerMode>(0), TasksOf(line.Account));
            var task = tasks.Find(task => task.Mode == mode && task.ChallengeSort == ChallengeSort.Daily) ?? throw new CommandException("It has no tasks.");
            task.Type = line.Choice<ChallengeTargetType>(1);
            // A target of at least 1 keeps the task from being reached before anything is counted.
            task.Target = Math.Max(1, line.Number(2));
            task.Current = 0;
            task.Status = ChallengeStatus.InProgress;
            Keep(line.Account, tasks);
            Tell(line.Account);
        });
        commands.Add("taskdone", "MODE", "completes the running tasks of a game", line =>
        {
            var mode = line.Choice<PokerMode>(0);
            // A gain as large as the target completes the task from any point, and the cap in
            // Advance removes the excess.
            Advance(line.Account, task => task.Mode == mode ? task.Target : 0);
        });
    }

    public void Tell(Account account) => account.Push("ChallengeInfo", InfoOf(account));

    /// <summary>Today's tasks. Those of the rush pass are locked while the player has no premium pass.</summary>
    public List<Challenge> TasksOf(Account account)
    {
        var book = account.State<ChallengeBook>();
        var tasks = book.Tasks.ConvertAll(row => new Challenge(row));
        // The old tasks are passed on because DealDay may keep a game's special task, progress
        // included.
        if (book.Day < world.Gifts.Today)
        {
            book.Day = world.Gifts.Today;
            Keep(account, tasks = new TaskDealer(world, account).DealDay(tasks));
        }

        // The lock is worked out anew on each read, so a change of pass shows at once whatever
        // status was stored. Completed tasks are left alone.
        var status = world.Get<RushTrack>().InfoOf(account).IsActive ? ChallengeStatus.InProgress : ChallengeStatus.Locked;
        foreach (var task in tasks.Where(task => task is { ChallengeSort: ChallengeSort.RushPass, Status: < ChallengeStatus.Completed }))
            task.Status = status;
        return tasks;
    }

    bool CountsAt(Challenge task, GameTable table) => !world.Switches.AreTasksPaused && task.CountsAt(table.Info.Mode, table.Level.GroupId);

    static void Keep(Account account, List<Challenge> tasks) => account.State<ChallengeBook>().Tasks = tasks.ConvertAll(task => task.ToArry());

    ChallengeInfo InfoOf(Account account) => new()
    {
        Challenges = TasksOf(account).ConvertAll(task => task.ToArry()),
        Rush = world.Get<RushTrack>().InfoOf(account),
        TimeLeft = world.SecondsToEndOfDay,
        Expire = world.Now + world.SecondsToEndOfDay,
    };

    /// <summary>The client adds the rewards of the tasks that it is told are done.</summary>
    void Advance(Account account, Func<Challenge, long> gain)
    {
        var tasks = TasksOf(account);
        var moved = new List<Challenge>();
        // The loop runs over a copy because it replaces entries of tasks. A task dealt here is
        // thus not credited with the hand that finished the one before it.
        foreach (var (place, task) in tasks.Index().ToList())
        {
            if (task.Status != ChallengeStatus.InProgress || gain(task) is not (> 0 and var gained)) continue;
            // Progress stops at the target: at 8 of 10, a gain of 5 gives 10, and the other 3 do
            // not carry over to the next task.
            task.Current = Math.Min(task.Target, task.Current + gained);
            moved.Add(task);
            if (task.Current < task.Target) continue;

            task.Status = ChallengeStatus.Completed;
            world.Cashier.Grant(account, task.Reward());
            world.Get<RushTrack>().AddPoints(account, task.Reward_RushPoint);
            // The done task is still in the list, so its successor is of another kind where the
            // game has one. At the end of a series After gives null and the done task keeps its
            // place. Either way moved still holds the done task, so the client hears of it.
            tasks[place] = new TaskDealer(world, account).After(task, tasks) ?? task;
        }
        if (moved is []) return;

        // InfoOf reads the stored rows, so without this step the client would get the old
        // progress.
        Keep(account, tasks);
        var info = InfoOf(account);
        account.Push("ChallengeUpdate", new ChallengeUpdateResponse
        {
            ChallengeInfo = info,
            Rush = moved.Exists(task => task.Status == ChallengeStatus.Completed) ? info.Rush : null,
            Updates = [.. moved.OrderByDescending(task => task.IsDone).Select(task => task.ToArry())], // a table shows the first three
        });
    }

    /// <summary>Answers the task that takes its place, or no numbers when there is none to skip.</summary>
    long[] Skip(Account account, string sort, string mode, long index)
    {
        var tasks = TasksOf(account);
        var place = tasks.FindIndex(task => $"{task.ChallengeSort}" == sort && $"{task.Mode}" == mode && task.Index == index);
        if (place < 0 || tasks[place] is not { Skippable: > 0, Status: ChallengeStatus.InProgress } skipped) return [];

        // The new task keeps the index and level, and so the place in the series. The skipped one
        // is among the tasks to differ from.
        tasks[place] = new TaskDealer(world, account).Deal(skipped.ChallengeSort, skipped.Mode, index, skipped.Level, tasks);
        // Deal gives a daily task one skip of its own. Carrying over what is left, here 1 - 1 = 0,
        // stops a player from skipping until a task suits.
        tasks[place].Skippable = skipped.Skippable - 1;
        Keep(account, tasks);
        Tell(account);
        return tasks[place].ToArry();
    }
}
