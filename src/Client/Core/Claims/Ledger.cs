namespace Vell.Client;

/// <summary>
/// Keeps the balances right although a reply and a push may overtake each other. A balance that the server tells contains all that it had booked
/// by then and nothing since; other messages only tell what to add. So every balance that is told goes through here, and every message is handled here.
/// </summary>
public sealed class Ledger
{
    readonly Column _chips = new(() => Values.MyInfo.Chip, balance => Values.MyInfo.Chip = balance);
    readonly Column _gold = new(() => Values.MyInfo.Gold, balance => Values.MyInfo.Gold = balance);
    readonly Column _tickets = new(() => Values.BonusState.Ticket, balance => Values.BonusState.Ticket = (int)balance);

    /// <summary>By event.</summary>
    readonly Dictionary<string, Column> _eventPoints = [];

    /// <summary>When the message that is being handled was written; 0 for none.</summary>
    static long _order;

    /// <summary>The server numbers its messages. One that does not knows no request for the player's record either.</summary>
    bool _isNumbered;

    bool _mayLackReply;

    Column[] Columns => [_chips, _gold, _tickets, .. _eventPoints.Values];

    static Ledger Own => AccountState.Of<Ledger>();

    public static long Order => _order;

    /// <summary>Each gives the balance to show when the server tells this one.</summary>
    public static long Chips(long told) => Own._chips.Settle(told);

    public static long Gold(long told) => Own._gold.Settle(told);
    public static int Tickets(int told) => (int)Own._tickets.Settle(told);

    /// <summary>To be asked before the record takes the place of the one that is known.</summary>
    public static long EventPoints(UserEvent told)
    {
        var (columns, id) = (Own._eventPoints, told.EventId ?? "");
        if (!columns.TryGetValue(id, out var column))
            columns[id] = column = new(() => RunningEvents.Find(id)?.UserEvent.Point ?? 0, points => RunningEvents.SetPoints(id, points));
        return column.Settle(told.Point);
    }

    /// <summary>
    /// Nobody knows whether the server has carried out a request. As soon as it answers again, it is asked for the player's record,
    /// or else for the chips and for how the bonuses, offers and events stand.
    /// </summary>
    public static void ReplyLost()
    {
        if (Own._isNumbered)
        {
            Own._mayLackReply = true;
        }
        else if (Connection.Socket.IsConnected && Values.MyInfo.UserId is { Length: > 0 })
        {
            SignInPushes.AskBonusState();
            SignInPushes.AskChips();
        }
    }

    /// <summary>What the message books is taken back if a balance has come first that contains it, and outlasts one that does not.</summary>
    public static void HandlePush(long order, Action handle)
    {
        var (own, outer) = (Own, _order);
        own._isNumbered |= order > 0;
        _order = order;
        try
        {
            foreach (var column in own.Columns) column.Begin();
            handle();
            if (Own != own || order == 0) return;
            foreach (var column in own.Columns) column.End();
        }
        finally
        {
            _order = outer;
        }
    }

    public static void HandleReply(long order, Action handle)
    {
        HandlePush(order, handle);
        if (order == 0 || !Own._mayLackReply) return;
        Own._mayLackReply = false;
        SignInPushes.AskPlayer();
    }

    sealed class Column(Func<long> read, Action<long> write)
    {
        readonly List<(long Order, long Amount)> _booked = [];
        long _told, _before;

        public void Begin() => _before = read();

        public void End()
        {
            var amount = read() - _before;
            if (amount != 0 && _order < _told) write(_before);
            else if (amount != 0) _booked.Add((_order, amount));
            _before = read(); // for a message in whose handling this one lay
        }

        public long Settle(long balance)
        {
            if (_order == 0) return balance;
            if (_order < _told) return _before = read();
            _told = _order;
            _booked.RemoveAll(booking => booking.Order < _told);
            return _before = balance + _booked.Sum(booking => booking.Amount);
        }
    }
}
