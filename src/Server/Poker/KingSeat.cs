namespace Vell.Server;

/// <summary>
/// The crown of the king modes. Every seat pays an ante into the king's jackpot. The crown goes to whoever wins more in one hand than the mark to beat,
/// which sinks while nobody does; a king who wins four hands without losing the crown takes the jackpot.
/// </summary>
sealed class KingSeat(GameTable table)
{
    const int TopLevel = 4;

    TableSeat? _king;
    long _beat, _level;

    long Jackpot { get => table.Record.Jackpot; set => table.Record.Jackpot = value; }

    public long[] State(bool isWon = false) => [_king?.SitNo ?? -1, _beat, _level, Jackpot, isWon ? 1 : 0];

    public void CollectAntes()
    {
        var ante = table.Info.SmallBlind;
        var seats = table.Seats.FindAll(seat => seat.CanSpend(ante));
        seats.ForEach(seat => seat.Chips -= ante);
        Jackpot += ante * seats.Count;
        var stacks = seats.ConvertAll<long[]>(seat => [seat.SitNo, seat.Chips]);
        table.Push("KingOfTheTableAnte", new KingOfTableAnte { Ante = ante, Jackpot = Jackpot, Sits = stacks });
    }

    /// <summary>Returns the king and the jackpot when this hand wins it.</summary>
    public (TableSeat Seat, long Chips)? Contest(List<(TableSeat Seat, long Profit)> results)
    {
        var (winner, profit) = results.MaxBy(result => (result.Profit, result.Seat == _king));
        if (profit > 0 && winner == _king) (_beat, _level) = (Math.Max(_beat, profit), _level + 1);
        else if (profit > _beat) (_king, _beat, _level) = (winner, profit, 1);
        else if (_king is not null) _beat -= _beat / 10;
        else return null;

        table.Push("KingOfTheTable", State(isWon: _level == TopLevel));
        if (_level < TopLevel) return null;
        var prize = Jackpot;
        _king = null;
        _beat = 0;
        _level = 0;
        Jackpot = 0;
        return (winner, prize);
    }

    public void Abdicate(TableSeat leaving)
    {
        if (leaving != _king) return;
        (_king, _beat, _level) = (null, 0, 0);
        table.Push("KingOfTheTable", State());
    }
}
