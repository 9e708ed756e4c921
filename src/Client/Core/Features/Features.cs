namespace Vell.Client;

/// <summary>One of each <see cref="Feature"/> of the client, in the order of their names.</summary>
static class Features
{
    public static readonly IReadOnlyList<Feature> All =
        [.. Marked.Kinds<Feature>().OrderBy(kind => kind.Name, StringComparer.Ordinal).Select(kind => (Feature)Activator.CreateInstance(kind)!)];
}
