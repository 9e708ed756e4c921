/*
 * Adds the points of finished tournaments to each player's own JackpotRacer and works out the race
 * anew from all accounts whenever it is needed; no running total is stored. When a ring's sum
 * reaches the target, AddPoints pays the leaders through Pay, which also records them in
 * JackpotWinners, and then clears that ring for everybody. The web queries only read, through Race
 * and Winners.
 */
namespace Vell.Server;

/// <summary>The sit-and-go jackpots: in each ring group all players gather points together, and at the target the best three share the prize.</summary>
sealed class Jackpots(World world) : Feature
{
    public const int Rings = 5;

    const int WinnersKept = 100;

    /// <summary>
    /// Rings are numbered from 0 to 4 in the list of races. For another game the lists are empty
    /// and the single race is null.
    /// </summary>
    public override IEnumerable<Operation> Operations => [
        Operation.Query("GET /bonus/GlobalJackpot/*", call => Enumerable.Range(0, IsSitNGo(call) ? Rings : 0).Select(Race).ToList()),
        Operation.Query("GET /bonus/GlobalJackpot/*/*", call => IsSitNGo(call) ? Race(call.Value<int>(1)) : null),
        Operation.Query("GET /bonus/GlobalJackpotWinner/*", call => IsSitNGo(call) ? Winners(null) : []),
        Operation.Query("GET /bonus/GlobalJackpotWinner/*/*", call => IsSitNGo(call) ? Winners(call.Value<int>(1)) : []),
    ];

    SitNGoConfig Rules => world.Settings.Mini.SitNGo;

    public override void TournamentFinished(FinishedTournament result) => AddPoints(result.Account, result.GroupId, result.Points);

    public override void Forget(Account account) => world.State<JackpotWinners>().Rows.RemoveAll(row => row.UserId == account.Id);

    public void AddPoints(Account account, int ring, int points)
    {
        if (points <= 0) return;
        // Stored before the sum is taken, so that these points count towards the target: 95 points
        // and 5 more end a race to 100.
        account.State<JackpotRacer>().Points[ring] = PointsOf(account, ring) + points;
        var racers = Racers(ring);
        if (racers.Sum(racer => PointsOf(racer, ring)) < Rules.Target) return;

        foreach (var (place, racer) in racers.Index())
        {
            // Paying comes before the removal below, because the winner's row reads his points
            // through PointsOf and would otherwise show 0.
            if (place < Rules.Ratio.Length) Pay(racer, ring, Rules.Jackpot(BuyIn(ring), place));
            // Also clears those who won nothing; points beyond the target are not carried into the
            // next race.
            racer.State<JackpotRacer>().Points.Remove(ring);
        }
    }

    public GlobalJackPotCandidateResponse Race(int ring)
    {
        var racers = Racers(ring);
        return new()
        {
            Type = JackpotType.SitNGo,
            JackpotLevel = ring,
            Jackpot = BuyIn(ring) * Rules.Target,
            Current = racers.Sum(racer => PointsOf(racer, ring)),
            Users = [.. racers.Take(100).Select(racer => Row(racer, ring, 0))],
        };
    }

    /// <summary>The latest first, of one ring group or of all.</summary>
    public List<GlobalJackPotWinnerResponse> Winners(int? ring) =>
        [.. world.Peek<JackpotWinners>()?.Rows.Where(winner => ring is null || winner.JackpotLevel == ring) ?? []];

    /// <summary>The only game here that runs a jackpot race.</summary>
    static bool IsSitNGo(WebCall call) => call[0] == nameof(JackpotType.SitNGo);

    /// <summary>
    /// An account that never raced counts as 0.
    /// </summary>
    static int PointsOf(Account account, int ring) => account.Peek<JackpotRacer>()?.Points.GetValueOrDefault(ring) ?? 0;

    static GlobalJackPotWinnerResponse Row(Account account, int ring, long prize) => new()
    {
        Type = JackpotType.SitNGo,
        JackpotLevel = ring,
        UserId = account.Id,
        Username = account.Info.Username,
        Level = account.Info.LevelInfo.Level,
        PictureUrl = account.Info.PictureUrl,
        Flag = account.Info.Flag,
        RingPoint = PointsOf(account, ring),
        WinningJackpot = prize,
    };

    /// <summary>
    /// A finished list, so AddPoints can remove points while it walks through it. Players with
    /// equal points keep the order of the accounts.
    /// </summary>
    List<Account> Racers(int ring) =>
        [.. world.Accounts.All.Where(account => PointsOf(account, ring) > 0).OrderByDescending(account => PointsOf(account, ring))];

    /// <summary>
    /// Without a sit-and-go game or a stake for this ring it is 0, and so is the jackpot that Race
    /// shows.
    /// </summary>
    long BuyIn(int ring) => world.Tables.LobbyItems.Find(game => game.Mode == PokerMode.SitNGo)?.Stakes.Find(stake => stake.GroupId == ring)?.MinBuy ?? 0;

    void Pay(Account winner, int ring, long prize)
    {
        world.Cashier.Grant(winner, new() { Chips = prize });
        var winners = world.State<JackpotWinners>();
        // The new row and at most 99 older ones make up the limit of 100.
        winners.Rows = [Row(winner, ring, prize), .. winners.Rows.Take(WinnersKept - 1)];
        winner.Push("ChipReceive", new ChipSended { Type = PlayerRequestType.JackPotSitInGo, ReceiveId = winner.Id, Chip = prize });
        world.Sessions.Refresh(winner);
    }
}
