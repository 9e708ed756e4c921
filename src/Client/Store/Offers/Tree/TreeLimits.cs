using System.Text.Json;

namespace Vell.Client;

/// <summary>What an element tree may be. It comes from outside, so it is measured before anything is built.</summary>
static class TreeLimits
{
    public const int Depth = 24, Elements = 600, Components = 2000, LargestFont = 300;

    const double LargestNumber = 10_000;
    const int LongestText = 2000;

    /// <exception cref="InvalidDataException">It is missing, too deep or too large.</exception>
    public static ObjectbaseData Check(ObjectbaseData? root)
    {
        var elements = 0;
        var components = 0;
        Visit(root, 1);
        return root!;

        void Visit(ObjectbaseData? node, int depth)
        {
            if (node is null || node.componentList.Contains(null!)) throw new InvalidDataException("The element tree has a hole.");
            if (depth > Depth) throw new InvalidDataException("The element tree is too deep.");

            components += node.componentList.Count;
            if (++elements > Elements || components > Components || !node.componentList.TrueForAll(part => IsModest(Json.ToElement(part.Data))))
                throw new InvalidDataException("The element tree is too large.");

            foreach (var child in node.childDataList) Visit(child, depth + 1);
        }
    }

    static bool IsModest(JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.Number => Math.Abs(value.GetDouble()) <= LargestNumber,

        // A number may be written as a text.
        JsonValueKind.String => value.GetString() is { Length: <= LongestText } text
            && (!double.TryParse(text, System.Globalization.CultureInfo.InvariantCulture, out var number) || Math.Abs(number) <= LargestNumber),
        JsonValueKind.Object => value.EnumerateObject().All(member => IsModest(member.Value)),
        JsonValueKind.Array => value.EnumerateArray().All(IsModest),
        _ => true,
    };
}
