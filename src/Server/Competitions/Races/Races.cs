/*
 * Runs one race per jackpot type and level, with no timer of its own. Rules are built from the
 * settings on demand, while the Race and the RaceWinners are kept in the world's state. Whoever
 * needs a race takes it from CaughtUp, which first plays the townsfolk's missed games and closes a
 * race whose time is up, so even a query can pay prizes. Play adds one game, of a person or a
 * rival, and Finish pays the leaders and empties the race for the next one.
 */
namespace Vell.Server;

/// <summary>
/// The global jackpots: everybody's games bring a race towards its target, and then its leaders are paid through the inbox.
/// The townsfolk's games are played when a race is next looked at.
/// </summary>
sealed class Races(World world) : Feature
{
    public const int Rings = 5;

    const int RowsKept = 100, Regulars = 60;

    /// <summary>No more of the townsfolk's games are caught up with than these, beside those of a race that was running.</summary>
    const int GamesRemembered = 700;

    public override IEnumerable<Operation> Operations =>
    [
        Operation.Query("GET /bonus/GlobalJackpot/*", call => RulesOf(call[0]).ConvertAll(Describe)),
        Operation.Query("GET /bonus/GlobalJackpot/*/*",
            call => RulesOf(call[0]).ElementAtOrDefault(call.Value<int>(1)) is { } rules ? Describe(rules) : null),
        Operation.Query("GET /bonus/GlobalJackpotWinner/*", call => Winners(call[0])),
        Operation.Query("GET /bonus/GlobalJackpotWinner/*/*", call => Winners(call[0]).FindAll(winner => winner.JackpotLevel == call.Value<int>(1))),
    ];

    IEnumerable<RaceRules> AllRules => Enum.GetNames<JackpotType>().SelectMany(RulesOf);

    /// <summary>
    /// Catching up may finish a race that ended while the player was away, so the prize is in the
    /// inbox from sign-in on.
    /// </summary>
    public override void Greet(Session session)
    {
        foreach (var rules in AllRules.Where(rules => IsIn(session.Account, rules))) CaughtUp(rules);
    }

    public override void TournamentFinished(FinishedTournament result)
    {
        // The division drops the remainder: 50 ring points give 2, and fewer than 20 do not enter
        // the race. The same number moves the race and is the player's score.
        if (result.Points / RaceRules.RingPointsPerPoint is > 0 and var points)
            Enter(result.Account, JackpotType.SitNGo, result.GroupId, points, new(points));
    }

    public override void Forget(Account account)
    {
        // The steps that the player's games added to the race remain; only the standing and the
        // past wins go.
        foreach (var rules in AllRules.Where(rules => IsIn(account, rules)))
            world.State<Race>(rules.Id).Racers.RemoveAll(racer => racer.UserId == account.Id);
        foreach (var type in Enum.GetNames<JackpotType>()) world.State<RaceWinners>(type).Rows.RemoveAll(row => row.UserId == account.Id);
    }

    public override void AddCommands(Commands commands)
    {
        commands.Begin("Competitions");
        commands.Add("race", "RING POINTS", "gives points in the jackpot race of a sit-and-go ring, 0 to 4", line =>
        {
            var points = Math.Clamp(line.Number(1), 1, 100_000);
            Enter(line.Account, JackpotType.SitNGo, (int)Math.Min(line.Number(0), Rings - 1), points, new(points));
        });
    }

    /// <summary>A player's game brings a race on by some steps and, where it has a score, competes in it.</summary>
    public void Enter(Account account, JackpotType type, int level, long steps, RaceScore? score)
    {
        // CaughtUp runs before Play, so a race that is already over gets paid first and this game
        // counts for the next one. A level without rules is ignored.
        if (RulesOf($"{type}").ElementAtOrDefault(level) is { } rules) Play(rules, CaughtUp(rules), account, steps, score, world.Now);
    }

    public long BuyIn(int ring) =>
        world.Tables.LobbyItems.Find(game => game.Mode == PokerMode.SitNGo)?.Stakes.Find(stake => stake.GroupId == ring)?.MinBuy ?? 0;

    /// <summary>By level.</summary>
    List<RaceRules> RulesOf(string type)
    {
        // The position in the list is the level, which Enter and the queries index by. A name that
        // is no jackpot type gives an empty list.
        var mini = world.Settings.Mini;
        return type switch
        {
            nameof(JackpotType.SitNGo) => [.. Enumerable.Range(0, Rings).Select(ring => RaceRules.SitNGo(mini.SitNGo, ring, BuyIn(ring)))],
            nameof(JackpotType.VideoPoker) => [.. mini.VideoPoker.Jackpot.Select((_, packet) => RaceRules.VideoPoker(mini.VideoPoker, packet))],
            nameof(JackpotType.Hilo) => [.. mini.Hilo.Jackpot.Select((_, packet) => RaceRules.Hilo(mini.Hilo, packet))],
            _ => [],
        };
    }

    bool IsIn(Account account, RaceRules rules) => world.Peek<Race>(rules.Id)?.Racers.Exists(racer => racer.UserId == account.Id) == true;

    Race CaughtUp(RaceRules rules)
    {
        // The short way out: no end is set and the next rival game is still ahead, so there is
        // nothing to play and the townsfolk need not be sorted.
        if (world.Peek<Race>(rules.Id) is { EndDate: 0 } resting && resting.PlayedUntil <= world.Now && resting.PlayedUntil + rules.Pace > world.Now)
            return resting;

        // A clock that was ahead would leave the race to people alone until then.
        var race = world.State<Race>(rules.Id);
        race.PlayedUntil = Math.Min(race.PlayedUntil, world.Now);
        // An end of 0 stays 0 here, as it is the smaller.
        race.EndDate = Math.Min(race.EndDate, world.Now + rules.Overtime);
        // Thirty leagues divided by 6 give 0 to 4, so a bot of league 13 is nearest to level 2.
        // Luck orders those equally near.
        var regulars = world.Accounts.Bots.OrderBy(bot => Math.Abs(bot.Info.League.Id / 6 - rules.Level)).ThenBy(bot => Rivals.Luck(bot, rules.Id))
            .Take(Regulars).ToList();
        while (true)
        {
            // Rival games due before the end are played first. With the next game at 2800, an end
            // at 2500 closes the race now and that game opens a new one, but an end at 4000 lets
            // the game count.
            if (race.EndDate > 0 && race.EndDate <= Math.Min(world.Now, race.PlayedUntil + rules.Pace)) Finish(rules, race);
            // Only a race without progress skips ahead, so one under way loses no games. At level
            // 2 the clock jumps to at most 626 paces back; a new race, whose clock is 0, would
            // otherwise be played from the start of Unix time.
            if (race.Current == 0) race.PlayedUntil = Math.Max(race.PlayedUntil, world.Now - (long)rules.Pace * (GamesRemembered - 37 * rules.Level));
            if (race.PlayedUntil + rules.Pace > world.Now) return race;

            var (steps, score) = rules.RivalGame();
            // The power favours the front of the list: a draw of 0.5 becomes 0.35, which is index
            // 21 of 60. The last argument moves the clock on and passes the new moment, which is
            // also what ends the loop.
            Play(rules, race, regulars[(int)(regulars.Count * Math.Pow(Random.Shared.NextDouble(), 1.5))], steps, score, race.PlayedUntil += rules.Pace);
        }
    }

    void Play(RaceRules rules, Race race, Account account, long steps, RaceScore? score, long moment)
    {
        // The target test below reads race.Current, so race has to be the very object that State
        // returns.
        world.State<Race>(rules.Id).Current = Math.Min(rules.Target, race.Current + steps);
        var former = race.Racers.Find(racer => racer.UserId == account.Id);
        // Where points are gathered, 3 new ones on top of 5 compete as 8.
        if (score is not null && former is not null && rules.AddsScores) score = new(former.Score.Points + score.Points);
        // Any score beats having none, and a missing score fails the test. The newcomer is
        // appended before a stable sort, and so lands behind equals who were there earlier.
        if (score?.CompareTo(former?.Score) > 0)
            race.Racers = [.. race.Racers.Where(racer => racer != former).Append(new(account.Id, score)).OrderByDescending(racer => racer.Score)];

        // Once the end is set, later games can still change the order but not put the end off.
        if (race.Current < rules.Target || race.EndDate > 0) return;
        race.EndDate = moment + rules.Overtime;
        if (rules.Overtime == 0) Finish(rules, race);
    }

    void Finish(RaceRules rules, Race race)
    {
        var winners = world.State<RaceWinners>($"{rules.Type}");
        // Rows is lazy and makes new objects on each pass, so the list is needed for the prize and
        // time set below to last.
        var rows = Rows(rules, race).Take(rules.Prizes.Length).ToList();
        foreach (var (row, prize) in rows.Zip(rules.Prizes))
        {
            row.WinningJackpot = prize;
            row.Time = race.EndDate;
            // Townsfolk take up places and their prizes with them; only people get a letter.
            if (world.Accounts.Find(row.UserId) is { IsBot: false } winner) world.Inbox.Send(winner, rules.Letter, prize);
        }
        // One list serves all levels of a type. Levels are caught up separately, so a finish may
        // be older than rows already there and the list is sorted again.
        winners.Rows = [.. rows.Concat(winners.Rows).OrderByDescending(row => row.Time).Take(RowsKept)];
        // The end is cleared only after the rows have taken their time from it.
        race.Current = race.EndDate = 0;
        race.Racers = [];
    }

    GlobalJackPotCandidateResponse Describe(RaceRules rules)
    {
        var race = CaughtUp(rules);
        return new()
        {
            Type = rules.Type,
            JackpotLevel = rules.Level,
            Jackpot = rules.Prizes.Sum(),
            Current = race.Current,
            EndDate = race.EndDate,
            Users = [.. Rows(rules, race).Take(RowsKept)],
        };
    }

    List<GlobalJackPotWinnerResponse> Winners(string type)
    {
        // Every level is caught up before the rows are read, since that may add winners.
        var races = RulesOf(type).ConvertAll(CaughtUp);
        return races is [] ? [] : world.Peek<RaceWinners>(type)?.Rows ?? [];
    }

    IEnumerable<GlobalJackPotWinnerResponse> Rows(RaceRules rules, Race race) =>
        from racer in race.Racers
        let info = world.Accounts.Find(racer.UserId)?.Info
        where info is not null
        select new GlobalJackPotWinnerResponse
        {
            Type = rules.Type,
            JackpotLevel = rules.Level,
            UserId = info.UserId,
            Username = info.Username,
            Level = info.LevelInfo.Level,
            PictureUrl = info.PictureUrl,
            Flag = info.Flag,
            Cards = racer.Score.Cards ?? [],
            HandId = racer.Score.HandId,
            HandValue = rules.Type == JackpotType.VideoPoker ? racer.Score.Points : 0,
            RingPoint = rules.Type == JackpotType.SitNGo ? (int)racer.Score.Points : 0,
            RiskPoint = rules.Type == JackpotType.Hilo ? (int)racer.Score.Points : 0,
        };
}
