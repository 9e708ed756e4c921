namespace Vell.Client;

// Nothing in the game itself uses these: they are there for callers from outside.
public static partial class Connection
{
    public static Room? Room => Values.Scripts.Room;
    public static Lobby? Lobby => Values.Scripts.Lobby;
    public static Loader Loader => Values.Scripts.Loader;
}
