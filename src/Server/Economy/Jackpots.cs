/*
 * Keeps a race for each ring group in the accounts' own RacePoints, so there is no separate pot to
 * keep in step. AddPoints adds to one account, sums the ring, and at the target pays the leading
 * places and clears that ring for everyone in it. Race and Winners only read, the first from the
 * accounts and the second from the stored rows that Pay appends.
 */
namespace Vell.Server;

/// <summary>The sit-and-go jackpots: in each ring group all players gather points together, and at the target the best three share the prize.</summary>
sealed class Jackpots(World world)
{
    public const int Rings = 5;

    /// <summary>
    /// Pay stores rows under this key and Winners reads them by it, so a changed text would hide
    /// the winners stored so far.
    /// </summary>
    const string WinnerKind = "jackpot winner";

    SitNGoConfig Rules => world.Settings.Mini.SitNGo;

    public void AddPoints(Account account, int ring, int points)
    {
        if (points <= 0) return;
        account.RacePoints[ring] = account.RacePoints.GetValueOrDefault(ring) + points;
        var racers = Racers(ring);
        if (racers.Sum(racer => racer.RacePoints[ring]) < Rules.Target) return;

        // Racers returns a list of its own, so removing points in the loop does not disturb it.
        // Points beyond the target are dropped, not carried over.
        foreach (var (place, racer) in racers.Index())
        {
            // Pay comes before Remove, because Row reads the racer's points for this ring and
            // would throw once they are gone.
            if (place < Rules.Ratio.Length) Pay(racer, ring, Rules.Jackpot(BuyIn(ring), place));
            racer.RacePoints.Remove(ring);
            world.Accounts.Save(racer);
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
            Current = racers.Sum(racer => racer.RacePoints[ring]),
            Users = [.. racers.Take(100).Select(racer => Row(racer, ring, 0))],
        };
    }

    /// <summary>The latest first, of one ring group or of all.</summary>
    public List<GlobalJackPotWinnerResponse> Winners(int? ring) =>
        [.. world.Database.Read<GlobalJackPotWinnerResponse>(WinnerKind).Where(winner => ring is null || winner.JackpotLevel == ring).Reverse()];

    static GlobalJackPotWinnerResponse Row(Account account, int ring, long prize) => new()
    {
        Type = JackpotType.SitNGo,
        JackpotLevel = ring,
        UserId = account.Id,
        Username = account.Info.Username,
        Level = account.Info.LevelInfo.Level,
        PictureUrl = account.Info.PictureUrl,
        Flag = account.Info.Flag,
        RingPoint = account.RacePoints[ring],
        WinningJackpot = prize,
    };

    List<Account> Racers(int ring) =>
        [.. world.Accounts.All.Where(account => account.RacePoints.ContainsKey(ring)).OrderByDescending(account => account.RacePoints[ring])];

    /// <summary>
    /// Without a matching lobby game or stake the buy-in counts as 0, and Race then shows a jackpot
    /// of 0.
    /// </summary>
    long BuyIn(int ring) => world.Tables.LobbyItems.Find(game => game.Mode == PokerMode.SitNGo)?.Stakes.Find(stake => stake.GroupId == ring)?.MinBuy ?? 0;

    void Pay(Account winner, int ring, long prize)
    {
        world.Cashier.Pay(winner, prize);
        world.Database.Append(WinnerKind, Row(winner, ring, prize), keep: 100);
        winner.Push("ChipReceive", new ChipSended { Type = PlayerRequestType.JackPotSitInGo, ReceiveId = winner.Id, Chip = prize });
        world.Sessions.Refresh(winner);
    }
}
