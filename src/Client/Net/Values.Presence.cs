namespace Vell.Client;

// Setting a listener tells the game server whether anyone wants to hear who comes and goes.
public static partial class Values
{
    public static Action<PlayerState>? FriendsStateAction { get; set => field = Subscribe(SubPlayerType.Friend, value); }

    public static Action<PlayerState>? Last100StateAction { get; set => field = Subscribe(SubPlayerType.Last100, value); }

    /// <summary>A new connection knows nothing of the old one's subscriptions.</summary>
    internal static void RenewPresence()
    {
        Subscribe(SubPlayerType.Last100, Last100StateAction);
        Subscribe(SubPlayerType.Friend, FriendsStateAction);
    }

    static Action<PlayerState>? Subscribe(SubPlayerType type, Action<PlayerState>? listener)
    {
        if (Connection.Socket.IsConnected) Connection.Ps(new() { Type = type, Enable = listener is not null });
        return listener;
    }
}
