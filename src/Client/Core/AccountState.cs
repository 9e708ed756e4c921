namespace Vell.Client;

/// <summary>
/// All that the client keeps of the signed-in player outside a screen. A feature asks for its own class and gets the same object until the player
/// logs out, so there is no list of things to clear. A static field that holds something of the player is a bug.
/// </summary>
public static class AccountState
{
    static readonly Dictionary<Type, object> Parts = [];

    public static T Of<T>() where T : new() => (T)(Parts.TryGetValue(typeof(T), out var part) ? part : Parts[typeof(T)] = new T());

    /// <summary>Every countdown stops with it, and no open request is answered.</summary>
    public static void End()
    {
        Timer.StopAll();
        Parts.Clear();
    }
}
