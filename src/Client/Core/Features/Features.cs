namespace Vell.Client;

/// <summary>One of each <see cref="Feature"/> of the client, in the order of their names.</summary>
static class Features
{
    public static readonly IReadOnlyList<Feature> All =
        [.. Marked.Kinds<Feature>().OrderBy(kind => kind.Name, StringComparer.Ordinal).Select(kind => (Feature)Activator.CreateInstance(kind)!)];

    /// <summary>Lets every feature hear of something: <c>Tell(feature => feature.StateArrived(state))</c>. None needs another to have heard it first.</summary>
    public static void Tell(Action<Feature> news)
    {
        foreach (var feature in All) Logger.Guard(feature.GetType().Name, () => news(feature));
    }
}
