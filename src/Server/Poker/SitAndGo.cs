namespace Vell.Server;

/// <summary>
/// A tournament at one table: it starts when the seats are full, and the blinds double until one player has all the chips.
/// The buy-in is only set aside, and booked together with the prize, so a tournament that a restart breaks off costs nothing.
/// </summary>
sealed class SitAndGo(World world, GameTable table)
{
    const int LevelSeconds = 90;

    public static readonly (int BuyIns, int Percent)[] SpinSlices = [(2, 58), (3, 28), (5, 11), (10, 3)];

    /// <summary>By place.</summary>
    public static readonly int[] RingPoints = [100, 40];

    /// <summary>The places nobody has finished in yet, the best first.</summary>
    List<int> _places = [];
    long[] _prizes = [];
    long _smallBlind;
    long? _nextLevel;

    /// <summary>How many townsfolk began it.</summary>
    int _townsfolk;

    public bool IsRunning { get; private set; }
    public bool IsFull => table.Seats.Count == table.Info.MaxPlayers;

    /// <summary>Returns the seconds until the first hand.</summary>
    public double Begin()
    {
        (IsRunning, _smallBlind, _places) = (true, table.Info.SmallBlind, [.. Enumerable.Range(1, table.Info.MaxPlayers)]);
        _townsfolk = table.Seats.Count(seat => seat.Account.IsBot);
        var buyIn = table.Info.MinBuy;
        if (table.Info.MaxPlayers != RoomInfo.SpinSeats)
        {
            _prizes = [HouseRules.FirstPrize(buyIn), HouseRules.FirstPrize(buyIn) / 2];
            return 1;
        }
        var roll = Random.Shared.Next(100);
        _prizes = [buyIn * SpinSlices.First(slice => (roll -= slice.Percent) < 0).BuyIns];
        table.Push("SpinStart", new SpinStart { WinningPayout = _prizes[0], Payouts = [.. SpinSlices.Select(slice => slice.BuyIns * buyIn)] });
        return 7.5;
    }

    /// <summary>A level that has run out ends between two hands.</summary>
    public long SmallBlindForNextHand()
    {
        if (world.Now < _nextLevel) return _smallBlind;
        if (_nextLevel is not null && _smallBlind < table.Info.MinBuy * table.Info.MaxPlayers) _smallBlind *= 2;
        _nextLevel = world.Now + LevelSeconds;
        table.Push("BlindProgression", NextBlinds());
        return _smallBlind;
    }

    public BlindProgression? NextBlinds() =>
        _nextLevel is { } due ? new() { SmallBlind = 2 * _smallBlind, BigBlind = 4 * _smallBlind, Time = world.SecondsUntil(due) } : null;

    /// <summary>Of players who are out in the same hand, the one who began it with more chips finishes higher. The last one left has won.</summary>
    public void Eliminate()
    {
        foreach (var seat in table.Seats.Where(seat => seat.Chips == 0).OrderBy(seat => seat.ChipsAtDeal)) table.StandUp(seat);
        if (table.Seats is [var winner]) table.StandUp(winner);
    }

    /// <summary>A seat was left, with or without chips: that is its result.</summary>
    public void Retire(TableSeat seat)
    {
        if (!IsRunning) return;
        var place = _places[seat.Chips == 0 ? _places.Count - 1 : table.Seats.Count(other => other.Chips > 0 || table.Dealer.AwaitsOutcome(other))];
        _places.Remove(place);
        if (seat.Account.IsBot) return;

        var (account, ring) = (seat.Account, (RingPointType)table.Level.GroupId);
        var prize = _prizes.ElementAtOrDefault(place - 1);
        // As with a hand's winnings, only the townsfolk's share of the rivals counts.
        var points = place <= _prizes.Length ? RingPoints[place - 1] * _townsfolk / (table.Info.MaxPlayers - 1) : 0;
        var xp = TableXp.OfTournament(world, seat, TableXp.Unit(table, isWithTown: _townsfolk > 0) * 10 * (table.Info.MaxPlayers + 1 - place));
        var result = new FinishedTournament(account, table, place, prize, prize - seat.BuyIn, points);
        seat.Credit(result.Profit);
        world.Progress.Record(result);
        if (table.Visitors.Contains(account)) account.Push("OverArena", new OverArenaResult
        {
            Position = place,
            Reward = prize,
            Profit = result.Profit,
            Extra = HouseRules.LevelUpChips(xp.Chip, account.Info.Benefit(world.Settings)),
            ChipAmount = account.Info.Chip,
            Point = points,
            XpEarned = xp,
            CurrentRound = account.Info.GetRing(ring).Round,
            NextRound = account.Info.GetRing(ring).Round,
        });
        world.Features.Tell(feature => feature.TournamentFinished(result));
    }

    /// <summary>Opens the table for the next tournament; bots of one that was broken off go home.</summary>
    public void Reset()
    {
        var wasRunning = IsRunning;
        (IsRunning, _nextLevel) = (false, null);
        if (wasRunning) table.Seats.ForEach(table.StandUp);
        table.Bots.Tend();
    }
}
