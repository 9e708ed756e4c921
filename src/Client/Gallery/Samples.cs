using System.Reflection;

namespace Vell.Client;

/// <summary>All that the gallery can show.</summary>
public static class Samples
{
    static readonly Dictionary<string, MethodInfo> Makers = Marked.Methods<SampleAttribute>().ToDictionary(found => found.Mark.Name, found => found.Method);

    public static IEnumerable<string> Names => Makers.Keys.Order(StringComparer.Ordinal);

    /// <summary>The sample of this name, or else all whose names begin with it.</summary>
    public static IEnumerable<string> Matching(string name) =>
        Makers.ContainsKey(name) ? [name] : Names.Where(known => known.StartsWith(name, StringComparison.Ordinal));

    /// <summary>A sample over the stage, so that it need not bring a backdrop.</summary>
    public static Control Open(string name) => new Panel { Children = { new StageBackdrop(), Makers[name].CreateDelegate<Func<Control>>()() } };
}
