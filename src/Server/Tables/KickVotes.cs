/*
 * Runs one vote at a time on sending a player away from a table. Propose checks who may call it
 * and takes the gold, Open sets up the voters and timers, and Cast records answers until none is
 * pending or the 20 seconds are over, when Count decides. A carried vote enters an exile, which
 * Refusal reads, and the target goes at once or after the running hand.
 */
namespace Vell.Server;

/// <summary>A table's votes to send a player away, and who may not come back yet. More yes than no among the votes cast decides.</summary>
sealed class KickVotes(World world, GameTable table)
{
    const int LeastPlayers = 3, ExileSeconds = 600;
    static readonly TimeSpan VoteTime = TimeSpan.FromSeconds(20), Wait = TimeSpan.FromMinutes(1);

    /// <summary>
    /// By account id, the time in seconds of world.Now at which the exile ends.
    /// </summary>
    readonly Dictionary<string, long> _exiles = [];
    readonly Dictionary<Account, KickChoice> _votes = [];
    readonly List<IDisposable> _timers = [];
    Account? _target;
    DateTimeOffset _ends, _nextVote;

    public long WaitMilliseconds => MillisecondsUntil(_nextVote);

    /// <summary>
    /// The error carries the seconds still to wait, and null means that no exile is running.
    /// </summary>
    public ErrorInfo? Refusal(Account account) =>
        world.SecondsUntil(_exiles.GetValueOrDefault(account.Id)) is > 0 and var seconds ? Refusals.Of(ErrorMessageCode.KickedFromRoom, seconds) : null;

    public void Propose(TableSeat proposer, string? userId)
    {
        var (from, price) = (proposer.Account, world.Settings.Config.Limits.VoteKickGoldAmount);
        var against = table.Seats.Select(seat => seat.Account).Concat(table.Visitors).FirstOrDefault(account => account.Id == userId);
        // A player of a higher VIP level than the proposer cannot be voted on; one of the same
        // level can.
        if (against is null || against == from || against == table.Ownership?.Owner || against.Info.VipInfo.VipLevel > from.Info.VipInfo.VipLevel) return;
        if (table.Tournament is not null || table.Seats.Count < LeastPlayers || from.Info.IsVoteKickBanend || WaitMilliseconds > 0) return;
        // Charged after all other checks, so a proposal that they turn down costs nothing.
        if (world.Cashier.Charge(from, gold: price) is { } shortage)
        {
            from.Push("SitKo", shortage);
            return;
        }
        world.Sessions.TellGold(from);
        Open(against, botsAgree: 0.65);
        // Must follow Open, which makes the proposer a voter; before that the vote would be
        // ignored.
        Cast(from, KickChoice.Yes);
    }

    /// <param name="botsAgree">The chance that a bot votes yes.</param>
    public void Open(Account against, double botsAgree)
    {
        Cancel();
        (_target, _ends) = (against, world.Time.GetUtcNow() + VoteTime);
        _timers.Add(world.After(VoteTime, Count));
        foreach (var voter in table.Seats.Select(seat => seat.Account).Where(account => account != against))
        {
            _votes[voter] = KickChoice.Pending;
            var choice = Random.Shared.NextDouble() < botsAgree ? KickChoice.Yes : KickChoice.No;
            // Bots answer after 10 to 50 % of the vote time, so 2 to 10 seconds in, before the
            // deadline counts the votes.
            if (voter.IsBot) _timers.Add(world.After(VoteTime * (0.1 + 0.4 * Random.Shared.NextDouble()), () => Cast(voter, choice)));
        }
        Announce();
    }

    /// <summary>
    /// Only a first yes or no from a listed voter counts. The last one outstanding ends the vote
    /// early.
    /// </summary>
    public void Cast(Account voter, KickChoice choice)
    {
        if (choice is not (KickChoice.Yes or KickChoice.No) || !_votes.TryGetValue(voter, out var vote) || vote != KickChoice.Pending) return;
        _votes[voter] = choice;
        Announce();
        if (!_votes.ContainsValue(KickChoice.Pending)) Count();
    }

    public void Cancel()
    {
        _timers.ForEach(timer => timer.Dispose());
        _timers.Clear();
        _votes.Clear();
    }

    void Announce()
    {
        // Set anew by each announced vote, so the minute's wait runs from the last one cast and
        // not from the opening.
        _nextVote = world.Time.GetUtcNow() + Wait;
        table.Push("VoteKick", new VoteKickInfo
        {
            TimeLeft = MillisecondsUntil(_ends),
            UserId = _target!.Id,
            Username = _target.Info.Username,
            Picture = _target.Info.PictureUrl,
            Vote = [.. _votes.Select(vote => new KickingVote { UserId = vote.Key.Id, Choice = vote.Value })],
        });
    }

    /// <summary>
    /// Pending votes count for neither side: one yes and three pending carries, two against two
    /// does not.
    /// </summary>
    void Count()
    {
        var isCarried = _votes.Values.Count(vote => vote == KickChoice.Yes) > _votes.Values.Count(vote => vote == KickChoice.No);
        // Clears the votes, so the result has to be worked out before; the target is kept for the
        // steps below.
        Cancel();
        table.Push("VoteKickComplete", isCarried);
        if (!isCarried) return;
        // Entered before Expel is called, since that sends nobody away without a running exile.
        _exiles[_target!.Id] = world.Now + ExileSeconds;
        // The others must not win a pot by voting: a live hand is played to its end.
        if (table.SeatOf(_target) is not { } seat) Expel(_target);
        else if (seat.InHand is { IsFolded: false }) seat.LeavesAfterHand = true;
        else table.StandUp(seat);
    }

    /// <summary>Sends a player who was voted out, and holds no seat any more, to the lobby.</summary>
    public void Expel(Account account)
    {
        if (!table.Visitors.Contains(account) || Refusal(account) is not { } exile) return;
        account.Push("Kicked", exile);
        world.Tables.SendToLobby(account);
    }

    long MillisecondsUntil(DateTimeOffset time) => Math.Max(0, (long)(time - world.Time.GetUtcNow()).TotalMilliseconds);
}
