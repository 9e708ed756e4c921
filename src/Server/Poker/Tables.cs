namespace Vell.Server;

/// <summary>The tables of the world, as the sessions see them. None is open.</summary>
sealed class Tables(World world)
{
    public World World => world;

    /// <summary>The games on offer, each with its stakes in rising order.</summary>
    public List<GameMode> LobbyItems { get; } = [];

    /// <summary>The chips on the seat that <see cref="Rejoin"/> will give back.</summary>
    public long SeatChips(Account account) => 0;

    /// <summary>Sends "JoinOk" to a player who has just connected and still holds a seat.</summary>
    public bool Rejoin(Session session) => false;

    public void Disconnected(Account account) { }

    /// <summary>Frees the player's seat and place at a table, if there is one.</summary>
    public void Leave(Account account) { }

    public RoomInfo? RoomOf(Account account) => null;

    /// <summary>-1 without a seat.</summary>
    public int SeatOf(Account account) => -1;

    /// <summary>Pushes to everyone at the player's table; false at none.</summary>
    public bool PushToTable(Account account, string name, object argument) => false;
}
