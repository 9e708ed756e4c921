namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.
public static partial class CoroutineDictionary
{
    public static void PlayNextUpdate(string name, Action a) => Clock.NextFrame(() => Run(name, a));
}
