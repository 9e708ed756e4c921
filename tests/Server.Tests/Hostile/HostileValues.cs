using System.Text.Json.Nodes;
using System.Text.Json.Serialization.Metadata;

namespace Vell.Server.Tests;

/// <summary>Makes up arguments of any type. Enough of them are sound to get past the first check and on to the next.</summary>
/// <param name="words">Ids and names that mean something in this world.</param>
/// <param name="amounts">Numbers that do.</param>
sealed class HostileValues(Random random, string[] words, long[] amounts)
{
    const int Deepest = 3;

    static readonly long[] Extremes = [-1, -2, -2_000_000, 20, 25, 200, int.MaxValue, int.MinValue, 1L << 32, long.MaxValue, long.MinValue];
    static readonly string[] Oddities = ["-", " ", "null", "../x", "<b>{0}</b>", "'; --", "\u202E💣\n", "1e99", new('f', 64), new('x', 300)];

    /// <summary>Those that no path with one value is to be spared.</summary>
    public IEnumerable<string?> PlainSegments => [.. words.Distinct(), "-1", "0", "1", $"{int.MaxValue}"];

    /// <summary>A value in a path.</summary>
    public string Segment() => random.Next(8) switch
    {
        < 3 => $"{Number()}",
        3 => Any("true", "false"),
        _ => Text(),
    };

    public JsonNode? Of(Type type, int depth = 0)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (depth > Deepest || random.Next(25) == 0) return null;
        if (type.IsEnum) return random.Next(6) == 0 ? Number() : Convert.ToInt64(Any([.. Enum.GetValues(type).Cast<object>()]), null);
        if (type == typeof(bool)) return Any(true, false);
        if (type == typeof(double) || type == typeof(float)) return Any(-1, 0, 0.5, 1, 1e30);
        if (type.IsPrimitive) return Number();
        if (type == typeof(string) || type == typeof(object)) return random.Next(12) == 0 ? "" : Text();

        var shape = Json.Hub.GetTypeInfo(type);
        if (shape.Kind == JsonTypeInfoKind.Enumerable)
            return new JsonArray([.. Enumerable.Range(0, Any(0, 1, 1, 3, 4, 5, 26)).Select(_ => Of(shape.ElementType!, depth + 1))]);
        return new JsonObject(shape.Properties.Where(_ => random.Next(6) > 0)
            .Select(member => KeyValuePair.Create(member.Name, Of(member.PropertyType, depth + 1))));
    }

    long Number() => random.Next(5) switch
    {
        0 => Any(Extremes),
        1 => Any(amounts),
        _ => random.Next(6),
    };

    string Text() => random.Next(4) == 0 ? Any(Oddities) : Any(words);

    T Any<T>(params T[] choices) => choices[random.Next(choices.Length)];
}
