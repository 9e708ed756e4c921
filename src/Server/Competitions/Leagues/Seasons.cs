/*
 * Counts chips per player and period, and settles ended periods lazily. Leagues.Earn calls Add,
 * which writes to the scores in LeagueMember; ScoreOf and Ranking read them back, with the
 * townsfolk's scores reckoned by Rivals instead of stored. AddToPlayer is where settlement
 * happens: it walks the due scores and sends them to EndPlayOff or EndSeason. Conclude then moves
 * the player through Leagues and leaves a result in LeagueMember, which AddToState hands out once.
 */
namespace Vell.Server;

/// <summary>
/// League chips also count for the week's play-off, which pays its best hundred, and for the month's season, whose best in each metal rise a league
/// and whose last fall one. A period that has ended is settled for a player when the player's record is next sent.
/// </summary>
sealed class Seasons(World world) : Feature
{
    const double RisingShare = 0.2, FallingShare = 0.2;

    static readonly Trophy[] Cups = [Trophy.GoldCup, Trophy.SilverCup, Trophy.BronzeCup];
    static readonly Trophy[] Medals = [Trophy.GoldMedal, Trophy.SilverMedal, Trophy.BronzeMedal];

    public override void AddToPlayer(Account account, CurrentUserInfo player)
    {
        if (!IsAnyDue(account)) return;
        // The oldest goes first, so that of several ended seasons the latest leaves its result in
        // LeagueMember.
        foreach (var score in Due(account).OrderBy(score => score.Period.End).ToList())
        {
            // Marked before anything is paid, so a nested pass would not find the same period due
            // again.
            score.IsSettled = true;
            // Records compare by value, so a stored month equals the one rebuilt from its start,
            // while a week differs by its id at least.
            if (score.Period == Period.Season(score.Period.Start)) EndSeason(account, score.Period);
            else EndPlayOff(account, score.Period);
        }
        player.League = Use.Cast<League>(Json.ToElement(world.Get<Leagues>().Of(account)))!;
    }

    public override void AddToState(Account account, BonusStateResponse state)
    {
        // The result waits while the player sits in a room, and is cleared below once it is in a
        // reply.
        state.LeagueResult = world.Tables.RoomOf(account) is null ? account.Peek<LeagueMember>()?.Result : null;
        if (state.LeagueResult is not null) account.State<LeagueMember>().Result = null;
    }

    public override void AddCommands(Commands commands)
    {
        commands.Begin("Competitions");
        commands.Add("season", "LeagueUp|LeagueNormal|LeagueDown", "gives the player a season's result now", line =>
        {
            Conclude(line.Account, Period.Season(world.Now), line.Choice<LeagueTargetType>(0), place: 7);
            world.Sessions.Refresh(line.Account);
        });
    }

    public bool IsAnyDue(Account account) => Due(account).Any();

    public void Add(Account account, long chips)
    {
        var scores = account.State<LeagueMember>().Scores;
        foreach (var period in new[] { Period.Season(world.Now), Period.PlayOff(world.Now) })
        {
            // TryAdd succeeds only for the first chips of a period, so old scores are swept then
            // and not at every gain.
            if (scores.TryAdd(period.Id, new() { Period = period })) ForgetOld(scores);
            scores[period.Id].Chips += chips;
        }
    }

    public long ScoreOf(Account account, Period period) =>
        account.IsBot ? Rivals.Won(account, period, world.Now) : account.Peek<LeagueMember>()?.Scores.GetValueOrDefault(period.Id)?.Chips ?? 0;

    /// <summary>All who have won something in a period, the best first.</summary>
    public List<Account> Ranking(Period period) =>
    [
        .. from account in world.Accounts.All
           where account.Status == UserStatus.Active
           let chips = ScoreOf(account, period)
           where chips > 0
           orderby chips descending, account.Id
           select account,
    ];

    IEnumerable<PeriodScore> Due(Account account) =>
        account.Peek<LeagueMember>()?.Scores.Values.Where(score => !score.IsSettled && score.Period.End <= world.Now) ?? [];

    void ForgetOld(Dictionary<string, PeriodScore> scores)
    {
        foreach (var (id, score) in scores.ToList())
        {
            // The age limit is twelve lengths of the period itself, 84 days after its end for a
            // week. Unsettled scores stay however old they are, since their prizes are still due.
            if (score.IsSettled && world.Now - score.Period.End > Period.Kept * (score.Period.End - score.Period.Start)) scores.Remove(id);
        }
    }

    void EndPlayOff(Account account, Period playOff)
    {
        // Places count from 0 and the bands include both ends. A player who is not ranked has -1,
        // which no band starting at 0 or above holds.
        var place = Ranking(playOff).IndexOf(account);
        if (world.Settings.League.PlayOffReward.Find(band => place >= band[0] && place <= band[1]) is not [_, _, var prize]) return;
        world.Inbox.Put(account, PlayerRequestType.PlayOffPrize, prize, index: place + 1);
        if (place < Cups.Length) world.Get<Trophies>().Give(account, Cups[place]);
    }

    void EndSeason(Account account, Period season)
    {
        var ranking = Ranking(season);
        if (ranking.IndexOf(account) is >= 0 and < 3 and var overall) world.Get<Trophies>().Give(account, Medals[overall]);

        // Integer division gives the metal: leagues 5 to 9 are all 1.
        var peers = ranking.FindAll(other => other.Info.League.Id / Leagues.TiersPerMetal == account.Info.League.Id / Leagues.TiersPerMetal);
        var place = Math.Max(0, peers.IndexOf(account));
        // Of ten peers, places 0 and 1 rise (below 2) and 8 and 9 fall (from 8 on). With fewer
        // than five the first still rises, but nobody falls.
        var zone = place < peers.Count * RisingShare ? LeagueTargetType.LeagueUp
            : place >= peers.Count * (1 - FallingShare) ? LeagueTargetType.LeagueDown
            : LeagueTargetType.LeagueNormal;
        Conclude(account, season, zone, place);
    }

    /// <summary>Nobody rises above the last league, or falls below the floor of the best one reached.</summary>
    void Conclude(Account account, Period season, LeagueTargetType zone, int place)
    {
        var (league, all) = (world.Get<Leagues>().Of(account), world.Settings.League.Leagues);
        var former = league.Id;
        var step = zone switch { LeagueTargetType.LeagueUp => 1, LeagueTargetType.LeagueDown => -1, _ => 0 };
        // With a floor of 10, a fall from 10 stays at 10. A player already at 8 stays at 8, as the
        // lower bound never lifts anyone.
        var id = Math.Clamp(former + step, Math.Min(former, all[league.MaxLeagueId].MinId), all.Count - 1);
        // Move also clears the league's chips and starts a new period, so it is left out when the
        // league stays the same.
        if (id != former) world.Get<Leagues>().Move(account, id);

        account.State<LeagueMember>().Result = new()
        {
            OldId = former,
            CurrentId = id,
            SeasonId = season.Id,
            Index = place,
            Zone = id == former ? LeagueTargetType.LeagueNormal : zone,
            Date = DateTimeOffset.FromUnixTimeSeconds(season.End).UtcDateTime,
        };
    }
}
