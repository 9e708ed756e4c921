using System.Text.Json;

namespace Vell.Stage;

/// <summary>The list of everything that the content host offers.</summary>
public sealed class Catalogue
{
    readonly ILookup<string, ContentItem> _byKeyOrLabel;
    readonly Dictionary<string, ContentItem> _bySprite = [];

    Catalogue(byte[] source, ContentItem[] items)
    {
        (Source, Items) = (source, items);
        _byKeyOrLabel = items.SelectMany(item => item.Labels.Append(item.Key).Distinct(), (item, name) => (item, name))
            .ToLookup(entry => entry.name, entry => entry.item);
        foreach (var item in items)
            Array.ForEach(item.Sprites, sprite => _bySprite.TryAdd(sprite, item));
    }

    public IReadOnlyList<ContentItem> Items { get; }

    internal byte[] Source { get; }

    /// <summary>The items that have one of these keys or labels, each once.</summary>
    public ContentItem[] Find(params IEnumerable<string> keys) => [.. keys.SelectMany(key => _byKeyOrLabel[key]).Distinct()];

    public ContentItem? AtlasOf(string sprite) => _bySprite.GetValueOrDefault(sprite);

    /// <summary>Throws when the bytes are no catalogue.</summary>
    internal static Catalogue Parse(byte[] source)
    {
        using var document = JsonDocument.Parse(source);
        return new Catalogue(source, [.. document.RootElement.EnumerateArray().Select(ReadItem)]);
    }

    static ContentItem ReadItem(JsonElement entry)
    {
        string[] Texts(string name) => [.. entry.GetProperty(name).EnumerateArray().Select(text => text.ToString())];

        // The digest becomes a file name, so it must be nothing else.
        var digest = entry.GetProperty(nameof(ContentItem.Digest)).ToString();
        if (digest.Length != 64 || !digest.All(char.IsAsciiHexDigitLower))
            throw new InvalidDataException("The catalogue holds a malformed digest.");

        return new ContentItem(entry.GetProperty(nameof(ContentItem.Key)).ToString(), digest, entry.GetProperty(nameof(ContentItem.Size)).GetInt64(),
            Texts(nameof(ContentItem.Labels)), Texts(nameof(ContentItem.Sprites)));
    }
}
