/*
 * Finds the feature classes by reflection, creates one object of each for the world and passes
 * news on to them in a fixed order.
 */
namespace Vell.Server;

/// <summary>One of each <see cref="Feature"/> of the server, in the order of their names.</summary>
sealed class Features(World world)
{
    static readonly Type[] Kinds =
    [
        .. typeof(Feature).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(Feature)) && !type.IsAbstract)
            .OrderBy(type => type.Name, StringComparer.Ordinal),
    ];

    readonly OrderedDictionary<Type, Feature> _byKind = new(Kinds.Select(kind => KeyValuePair.Create(kind, Create(kind, world))));

    public IEnumerable<Feature> All => _byKind.Values;

    /// <summary>
    /// The lookup goes by the exact class, so asking for an abstract base class throws.
    /// </summary>
    public T Get<T>() where T : Feature => (T)_byKind[typeof(T)];

    /// <summary>Lets every feature hear of something: <c>Tell(feature => feature.VideoWatched(account))</c>.</summary>
    public void Tell(Action<Feature> news)
    {
        // The features are called one after another; an exception keeps the news from those that
        // follow.
        foreach (var feature in All) news(feature);
    }

    public void Tell(FinishedHand hand) => Tell(feature =>
    {
        if (hand.Account.IsBot) feature.BotHandFinished(hand);
        else feature.HandFinished(hand);
    });

    static Feature Create(Type kind, World world) =>
        (Feature)(kind.GetConstructor([typeof(World)])?.Invoke([world]) ?? Activator.CreateInstance(kind)!);
}
