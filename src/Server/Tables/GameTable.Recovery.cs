namespace Vell.Server;

sealed partial class GameTable
{
    /// <summary>The running step changes this table.</summary>
    public void Involve() => _world.Step?.Tables.Add(this);

    /// <summary>
    /// After a step that failed halfway: the table begins anew from what the accounts hold, as after a restart, but with everybody in the same seat.
    /// A tournament is called off, at no cost.
    /// </summary>
    /// <param name="people">Those who are at this table now.</param>
    public void VoidRound(IEnumerable<Account> people)
    {
        Involve();
        Dealer.Abort();
        Kicks.Cancel();
        Bots.Rest();
        Ownership?.SchedulePayout();
        if (_world.Database.Read<TableRecord>(TableRecord.Kind, $"{Info.RoomId}") is { } stored)
            (Record.Jackpot, Record.KingsJackpot, Record.Collectable) = (stored.Jackpot, stored.KingsJackpot, stored.Collectable);
        SetUpPlay();

        _visitors.Clear();
        _visitors.AddRange(people);
        foreach (var seat in Seats)
        {
            seat.Absence?.Dispose();
            var (account, chips) = (seat.Account, seat.Account.IsBot ? seat.Reserved : Math.Min(seat.Reserved, seat.Account.Info.Chip));
            var stays = Tournament is null && (account.IsBot || _visitors.Contains(account));
            _seats[seat.SitNo] = stays ? new(_world, seat.SitNo, account, seat.BuyIn, isTournament: false) { Temper = seat.Temper } : null;
            _seats[seat.SitNo]?.Refill(chips);
        }
        Bots.Tend();
        Dealer.Start();
        RestIfEmpty();
    }
}
