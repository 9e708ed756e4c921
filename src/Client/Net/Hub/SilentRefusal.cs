namespace Vell.Client;

/// <summary>
/// To a call that it cannot carry out the server says nothing, and time alone does not tell that from a slow line. But its pushes keep their order:
/// after a while it is asked who sits at the table, and what has not come before that answer will not come.
/// </summary>
sealed class SilentRefusal
{
    const double Patience = 1.5;

    readonly Room _room;
    readonly Action _refused;
    HubSocket? _line;

    public SilentRefusal(Room room, Action refused)
    {
        (_room, _refused) = (room, refused);
        room.After(Patience, Ask);
    }

    public bool IsActive { get; private set; } = true;

    static Queue<SilentRefusal> Asked => AccountState.Of<Queue<SilentRefusal>>();

    /// <summary>The server has told who sits at a table.</summary>
    public static void Answered()
    {
        while (Asked.TryDequeue(out var first))
        {
            if (first._line != Connection.Socket) continue; // that answer was lost with its line
            if (first.IsActive && !first._room.IsGone) first._refused();
            first.IsActive = false;
            return;
        }
    }

    public void Cancel() => IsActive = false;

    void Ask()
    {
        if (!IsActive) return;
        _line = Connection.Socket;
        Asked.Enqueue(this);
        Connection.GetRoomInfo(_room.Info!.RoomId);
    }
}
