namespace Vell.Server;

/// <summary>
/// The crown of the king modes. Every seat pays an ante into the king's jackpot. The crown goes to whoever wins more in one hand than the mark to beat,
/// which sinks while nobody does; a king who wins four hands without losing the crown takes the jackpot.
/// </summary>
sealed class KingSeat(GameTable table)
{
    const int TopLevel = 4;

    TableSeat? king;
    long beat, level;

    long Jackpot { get => table.Record.Jackpot; set => table.Record.Jackpot = value; }

    public long[] State(bool isWon = false) => [king?.SitNo ?? -1, beat, level, Jackpot, isWon ? 1 : 0];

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
        var (winner, profit) = results.MaxBy(result => (result.Profit, result.Seat == king));
        if (profit > 0 && winner == king) (beat, level) = (Math.Max(beat, profit), level + 1);
        else if (profit > beat) (king, beat, level) = (winner, profit, 1);
        else if (king != null) beat -= beat / 10;
        else return null;

        table.Push("KingOfTheTable", State(isWon: level == TopLevel));
        if (level < TopLevel) return null;
        var prize = Jackpot;
        (king, beat, level, Jackpot) = (null, 0, 0, 0);
        return (winner, prize);
    }

    public void Abdicate(TableSeat leaving)
    {
        if (leaving != king) return;
        (king, beat, level) = (null, 0, 0);
        table.Push("KingOfTheTable", State());
    }
}
