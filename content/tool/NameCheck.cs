using System.Text.RegularExpressions;

namespace Vell.ContentTool;

/// <summary>Finds text keys, sounds, sprites and emoji that code or markup names but the content lacks. Only whole literals are seen.</summary>
sealed partial class NameCheck(HashSet<string> keys, string[] soundFiles, AtlasDescription[] atlases, ArtFolder art)
{
    /// <summary>Draws the sprites that need no download; every name that stands in it counts as one.</summary>
    const string BuiltInSprites = "TextArt.cs";

    const string Literal = """
        "(?<name>[^"{}\\\n]+)"(?!\s*\+)
        """;

    /// <summary>A literal, or a choice between two.</summary>
    const string Argument = $"""(?:(?:[^"(),;?\n]+\?\s*{Literal}\s*:\s*)?{Literal})""";

    public IEnumerable<string> Run(string sources)
    {
        var files = Directory.EnumerateFiles(sources, "*", SearchOption.AllDirectories)
            .Where(file => Path.GetExtension(file) is ".cs" or ".axaml")
            .Order(StringComparer.Ordinal).Select(file => (Path: file, Text: File.ReadAllText(file))).ToArray();

        var sounds = soundFiles.Select(Path.GetFileNameWithoutExtension).ToHashSet();
        var sprites = atlases.SelectMany(atlas => atlas.Sprites.Keys.Select(name => $"{atlas.Key}/{name}").Concat(atlas.PublicNames))
            .Concat(files.Where(file => Path.GetFileName(file.Path) == BuiltInSprites)
                .SelectMany(file => Quoted().Matches(file.Text)).Select(match => match.Groups["name"].Value))
            .ToHashSet();

        return files.SelectMany(file =>
            Unknown(file, TextKey(), keys.Contains, "text key", "content/texts")
                .Union(Unknown(file, KeyShaped(), IsKnown, "text key", "content/texts"))
                .Concat(Unknown(file, SoundName(), sounds.Contains, "sound", "content/sounds"))
                .Concat(Unknown(file, SpriteName(), name => sprites.Contains(name) || CardOrEmoji().IsMatch(name), "sprite", "content/atlases"))
                .Concat(Unknown(file, Emoji(), name => art.Find(name) is not null, "picture", "content/art/pictures")));

        // What is shaped like a key may also be a sprite with its atlas, or the first half of some keys.
        bool IsKnown(string name) => keys.Contains(name) || sprites.Contains(name) || keys.Any(key => key.StartsWith(name + "/", StringComparison.Ordinal));
    }

    static IEnumerable<string> Unknown((string Path, string Text) file, Regex use, Func<string, bool> exists, string kind, string folder) =>
        from name in use.Matches(file.Text).SelectMany(match => match.Groups["name"].Captures)
        where !exists(name.Value) && !IsInComment(file.Text, name.Index)
        select new Place(file.Path, file.Text.AsSpan(0, name.Index).Count('\n') + 1).Error($"the {kind} \"{name.Value}\" is not in {folder}");

    static bool IsInComment(string text, int index) => text.AsSpan(text.LastIndexOf('\n', index) + 1).TrimStart() is ['/', '/', ..] or ['<', '!', ..];

    [GeneratedRegex($$"""(?:Localization\.Text\(|TranslationName\s*=\s*){{Argument}}|\{Text (?<name>[\w/.-]+)\}""")]
    private static partial Regex TextKey();

    [GeneratedRegex("""
        "(?<name>[A-Z][a-z]\w+(?:/[\w.-]+)+)"(?!\s*\+)
        """)]
    private static partial Regex KeyShaped();

    [GeneratedRegex($"""Audio\.(?:Clip|PlayOneShot)\({Argument}|"(?<name>music_[a-z]\w+)\x22""")]
    private static partial Regex SoundName();

    [GeneratedRegex($"""(?:\bSprite\s*=\s*|Sprites\.Find\(|Use\.(?:StoreItem|CommonItem|ToAchievement|ToProfileItem)\([\w.]+,\s*){Argument}""")]
    private static partial Regex SpriteName();

    [GeneratedRegex("""
        "(?<name>\w+)"
        """)]
    private static partial Regex Quoted();

    /// <summary>Of several that make one picture only the first: no skin tones, and nothing that is joined on. Flags lie in a folder of their own.</summary>
    [GeneratedRegex(@"(?<!\u200D)(?!\uD83C[\uDDE6-\uDDFF\uDFFB-\uDFFF])(?<name>[\uD83C-\uD83E]\p{Cs})")]
    private static partial Regex Emoji();

    [GeneratedRegex(@"^(?:([2-9TJQKA]|10)[shdc]$|[^\u0000-\u2000])")]
    private static partial Regex CardOrEmoji();
}
