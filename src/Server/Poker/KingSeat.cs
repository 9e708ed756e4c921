namespace Vell.Server;

/// <summary>
/// The crown of the king modes. Every seat pays an ante into the king's jackpot. The crown goes to whoever wins more in one hand than the mark to beat,
/// which sinks while nobody does; a king who wins four hands without losing the crown takes the jackpot. A table begins without either, but after a restart
/// people find what they have paid.
/// </summary>
sealed class KingSeat(GameTable table)
{
    const int TopLevel = 4;

    long _beat, _level;

    /// <summary>The townsfolk's part of the jackpot. The people's lies in the table's record.</summary>
    long _fromTown;

    /// <summary>Who has paid the ante of the running hand. It counts once the hand is over.</summary>
    List<TableSeat> _payers = [];

    bool _isWithTown;

    public TableSeat? Wearer { get; private set; }

    long FromPeople { get => table.Record.KingsJackpot; set => table.Record.KingsJackpot = value; }

    long Ante => table.Info.SmallBlind;
    long Jackpot => _fromTown + FromPeople;

    public long[] State(bool isWon = false) => [Wearer?.SitNo ?? -1, _beat, _level, Jackpot, isWon ? 1 : 0];

    /// <summary>
    /// The townsfolk among themselves pay none, and people among themselves play for their own: the throne is free when townsfolk join them or leave them.
    /// </summary>
    public void CollectAntes()
    {
        if (_isWithTown != table.Seats.Exists(IsOfTown))
        {
            _isWithTown = !_isWithTown;
            _fromTown = 0;
            if (Wearer is { } king) Abdicate(king);
        }
        _payers = table.Seats.FindAll(seat => seat.CanSpend(Ante));
        if (_payers.TrueForAll(IsOfTown)) _payers.Clear();
        if (_payers is []) return;
        _payers.ForEach(seat => seat.Chips -= Ante);
        var stacks = _payers.ConvertAll<long[]>(seat => [seat.SitNo, seat.Chips]);
        table.Push("KingOfTheTableAnte", new KingOfTableAnte { Ante = Ante, Jackpot = Jackpot + Ante * _payers.Count, Sits = stacks });
    }

    /// <summary>Returns the king and the jackpot when this hand wins it.</summary>
    public (TableSeat Seat, long Chips)? Contest(List<(TableSeat Seat, long Profit)> results)
    {
        var antesOfTown = Ante * _payers.Count(IsOfTown);
        _fromTown += antesOfTown;
        FromPeople += Ante * _payers.Count - antesOfTown;
        var (winner, profit) = results.MaxBy(result => (result.Profit, result.Seat == Wearer));
        if (profit > 0 && winner == Wearer) (_beat, _level) = (Math.Max(_beat, profit), _level + 1);
        else if (profit > _beat) (Wearer, _beat, _level) = (winner, profit, 1);
        else if (Wearer is not null) _beat -= _beat / 10;
        else return null;

        table.Push("KingOfTheTable", State(isWon: _level == TopLevel));
        if (_level < TopLevel) return null;
        var prize = Jackpot;
        FreeThrone();
        _fromTown = FromPeople = 0;
        return (winner, prize);
    }

    /// <summary>Whoever leaves gives up the crown. A townsman takes the jackpot along, so that nobody finds it under a free crown.</summary>
    public void Abdicate(TableSeat leaving)
    {
        if (leaving != Wearer) return;
        FreeThrone();
        if (IsOfTown(leaving)) _fromTown = FromPeople = 0;
        table.Push("KingOfTheTable", State());
    }

    static bool IsOfTown(TableSeat seat) => seat.Account.IsBot;

    void FreeThrone()
    {
        Wearer = null;
        _beat = 0;
        _level = 0;
    }
}
