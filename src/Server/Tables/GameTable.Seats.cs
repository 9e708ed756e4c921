/*
 * Puts players and bots into seats, keeps their stacks playable between hands and frees the seats
 * again. Sit checks a player's request and Seat carries it out, as it also does for bots. StandUp
 * decides whether a seat can be freed now or must wait for its outcome, and Vacate does the
 * freeing. TidySeats sends each seat to StandUp or Refill, which is also how a postponed departure
 * is completed. The raised buy-ins tie leaving to returning: Vacate records them, and Sit enforces
 * and then removes them.
 */
namespace Vell.Server;

sealed partial class GameTable
{
    const int RaisedBuyInSeconds = 300;
    /// <summary>
    /// How long SetConnected waits for a lost player before the seat stands up.
    /// </summary>
    static readonly TimeSpan SeatKeptFor = TimeSpan.FromMinutes(2);

    /// <summary>By player: who leaves with more than the minimum must bring it back for a while.</summary>
    readonly Dictionary<string, (long Chips, long Until)> _raisedBuyIns = [];

    /// <summary>Says how much is missing when the player cannot afford a seat.</summary>
    public ErrorInfo? Shortage(Account account) => Refusals.Chips(LeastBuyIn(account), _world.Tables.ChipsForNextSeat(account));

    public ErrorInfo? Sit(Account account, int sitNo, long chips)
    {
        if (SeatOf(account) is not null) return Refusals.Of(ErrorMessageCode.YouAreAlreadySitting);
        if (Tournament is { IsRunning: true }) return Refusals.Of(ErrorMessageCode.GameStarted);
        if (sitNo < 0 || sitNo >= _seats.Length || _seats[sitNo] is not null) return Refusals.Of(ErrorMessageCode.SitsTaken);
        var least = LeastBuyIn(account);
        // A raised minimum can lie above the table's maximum, so the upper bound is lifted with
        // it; Clamp throws if its bounds cross. With a maximum of 1000 and a raised minimum of
        // 1500, every wish becomes 1500.
        chips = Math.Clamp(chips, least, Math.Max(least, Info.MaxBuy));
        if (Refusals.Chips(chips, account.Info.Chip) is { } shortage) return shortage;

        // Only after the last refusal, so that a failed attempt leaves the raised minimum in
        // force.
        if (_raisedBuyIns.Remove(account.Id)) account.Push("BuyIn", null);
        Seat(new(_world, sitNo, account, chips, Info.IsTournament));
        return null;
    }

    /// <summary>
    /// Needs a free seat, or RandomFreeSeat throws.
    /// </summary>
    public void SeatBot(Account bot, long chips, Temper temper) => Seat(new(_world, RandomFreeSeat(), bot, chips, Info.IsTournament) { Temper = temper });

    /// <summary>Frees a seat, folding its hand. A seat that can only wait for the outcome gets up once it is known.</summary>
    public void StandUp(TableSeat seat)
    {
        if (Dealer.AwaitsOutcome(seat))
        {
            // TidySeats reads this mark between hands and calls StandUp again.
            seat.LeavesAfterHand = true;
            return;
        }
        Vacate(seat);
        var account = seat.Account;
        // Bots are not visitors, so their departure is announced here. A person stays as a
        // spectator, unless a kick is in force, the seat was marked absent or, outside
        // tournaments, the table demands that its people sit.
        if (account.IsBot) Push("UserLost", new UserLostInfo { UserId = account.Id, PlayerCount = PlayerCount });
        else if (Kicks.Refusal(account) is not null) Kicks.Expel(account);
        else if (seat.Absence is not null || (MustSit(account) && Tournament is null)) _world.Tables.SendToLobby(account);
    }

    /// <summary>Between hands: who must go, goes; the others are topped up or bought in again.</summary>
    public void TidySeats()
    {
        Tournament?.Eliminate();
        foreach (var seat in Seats)
        {
            if (seat.LeavesAfterHand || (Tournament is null && seat.MissedHands >= Dealer.MissableHands)) StandUp(seat);
            else if (Tournament is null) Refill(seat);
        }
        Bots.AfterHand();
    }

    void Seat(TableSeat seat)
    {
        _seats[seat.SitNo] = seat;
        // With nobody watching, the seat is filled and nothing more; Enter starts the dealer when
        // somebody comes.
        if (_visitors.Count == 0) return;
        Involve();
        Push("SitJoined", new SitJoinedInfo { PlayerInfo = PlayerInfoOf(seat.Account), Chip = seat.Chips, SitNo = seat.SitNo, SitsFilled = Seats.Count });
        Bots.Tend();
        Dealer.Welcome(seat);
        _world.Presence.Changed();
    }

    void SitAnywhere(Account account)
    {
        // At most 100 big blinds, rounded down below to whole ones. With a big blind of 200 and
        // 15,500 chips to risk, the wish is 77 * 200 = 15,400; Sit still raises it if the minimum
        // is higher.
        var comfortable = Math.Min(HouseRules.ChipsToRisk(account.Info.Chip), 100 * Info.BigBlind);
        if (Sit(account, RandomFreeSeat(), comfortable / Info.BigBlind * Info.BigBlind) is { } refusal) account.Push("SitKo", refusal);
    }

    int RandomFreeSeat() => Enumerable.Range(0, _seats.Length).Where(sitNo => _seats[sitNo] is null).Shuffle().First();

    void Vacate(TableSeat seat)
    {
        Involve();
        // The dealer lets go while the seat is still in its place. The seat is emptied before the
        // push, so that SitsFilled no longer counts it.
        Dealer.Release(seat);
        seat.Book();
        seat.Absence?.Dispose();
        _seats[seat.SitNo] = null;
        Push("SitOut", new SitOutInfo { SitNo = seat.SitNo, SitsFilled = Seats.Count });
        King?.Abdicate(seat);
        Tournament?.Retire(seat);
        // Somebody leaving with 4000 at a table with a minimum of 1000 must bring 4000 to sit
        // again within the next 300 seconds. Leave removes the visitor first, so a player who has
        // left the table is not told.
        if (Tournament is null && !seat.Account.IsBot && seat.Chips > Info.MinBuy)
        {
            _raisedBuyIns[seat.Account.Id] = (seat.Chips, _world.Now + RaisedBuyInSeconds);
            if (_visitors.Contains(seat.Account)) seat.Account.Push("BuyIn", RaisedBuyIn(seat.Account));
        }
        Bots.Tend();
    }

    void Refill(TableSeat seat)
    {
        // A stack the dealer can still play with is topped up; a smaller one needs a new buy-in,
        // which a bot takes two times out of three.
        var (account, isTopOff) = (seat.Account, seat.Chips >= Dealer.LeastStack);
        var wanted = isTopOff ? Info.IsAutoTopOff || (!account.IsBot && account.Settings.AutoTopOff)
            : account.IsBot ? Random.Shared.Next(3) > 0
            : account.Settings.AutoReBuy;
        // The target is the original buy-in, capped by the table's maximum and the player's
        // balance: 5000, 4000 and 3500 give 3500. A new buy-in must also reach the table's
        // minimum, or the seat stands up.
        var chips = Math.Min(Math.Min(seat.BuyIn, Info.MaxBuy), seat.Balance);
        if (wanted && chips > seat.Chips && (isTopOff || chips >= Info.MinBuy))
        {
            seat.Refill(chips);
            Push("ReSit", new ReSitInfo { SitNo = seat.SitNo, Chip = chips, IsTopOff = isTopOff });
        }
        else if (!isTopOff)
        {
            StandUp(seat);
            if (!account.IsBot && account.Info.Chip < Info.MinBuy) account.Push("OpenStore");
        }
    }

    long LeastBuyIn(Account account) => RaisedBuyIn(account)?.MinBuyinForMe ?? Info.MinBuy;

    /// <summary>
    /// Null once the time has run out; the old entry may remain but no longer counts. CreateTime is
    /// worked back from the end, which gives the moment of leaving.
    /// </summary>
    PlayerMinBuyIn? RaisedBuyIn(Account account) =>
        _raisedBuyIns.TryGetValue(account.Id, out var raised) && _world.SecondsUntil(raised.Until) is > 0 and var left
            ? new() { MinBuyinForMe = raised.Chips, TimeLeft = left, CreateTime = raised.Until - RaisedBuyInSeconds }
            : null;
}
