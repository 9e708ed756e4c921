namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.
public static class PrefabHandle
{
    /// <summary>Keeps loaded content for as long as the element that was made from it.</summary>
    public static void Hold(this Control element, ContentHandle handle) => element.WhenGone(handle.Release);
}
