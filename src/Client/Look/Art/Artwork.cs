using System.Collections.Concurrent;
using Avalonia.Platform;
using SkiaSharp;

namespace Vell.Client;

/// <summary>Finds the pictures, flags, icons and type faces that ship with the game. Images are shared: never dispose of one.</summary>
public static class Artwork
{
    static readonly RecentCache<string, Lazy<SKImage>> Images = new(capacity: 200);
    static readonly ConcurrentDictionary<string, SKTypeface> Faces = [];
    static readonly Dictionary<string, Geometry> Icons = [];
    static readonly StandardAssetLoader Files = new();

    public static SKImage CardBack => Image("cards/back1.webp")!;

    /// <summary>The picture of an emoji, such as "🏆"; a question mark for one that the game does not have.</summary>
    public static SKImage SkiaPicture(string emoji) => FindPicture(emoji) ?? FindPicture("❔")!;

    public static SKImage? FindPicture(string emoji)
    {
        if (emoji == "🪙") return Find(emoji, Coin.Image);
        // Some files carry the mark that asks for the coloured form, some do not.
        var name = string.Join('-', emoji.EnumerateRunes().Select(rune => rune.Value.ToString("x4")));
        return Image($"pictures/{name}.webp") ?? Image($"pictures/{name}-fe0f.webp") ?? Image($"pictures/{name.Replace("-fe0f", "")}.webp");
    }

    /// <summary>Has other threads decode pictures while their screen is being built, so that its first frame need not.</summary>
    public static void Prepare(IEnumerable<string> emojis)
    {
        foreach (var emoji in emojis) Task.Run(() => FindPicture(emoji));
    }

    /// <summary>After a screen that has shown a great many pictures. Those that are needed again are decoded again.</summary>
    public static void ForgetPictures() => Images.Forget(path => path.StartsWith("pictures/", StringComparison.Ordinal));

    /// <summary>The flag of a country by its ISO code in either case; none for anything else.</summary>
    public static SKImage? Flag(string? country) =>
        country is { Length: 2 } && country.All(char.IsAsciiLetter) ? Image($"flags/{country.ToLowerInvariant()}.webp") : null;

    public static Geometry Icon(string name)
    {
        if (Icons.TryGetValue(name, out var icon)) return icon;
        using var file = new StreamReader(Files.Open(Address($"icons/{name}.svg")));
        var svg = file.ReadToEnd();
        var start = svg.IndexOf(" d=\"", StringComparison.Ordinal) + 4;
        return Icons[name] = Geometry.Parse(svg[start..svg.IndexOf('"', start)]);
    }

    public static SKTypeface Typeface(string file) => Faces.GetOrAdd(file, _ => SKTypeface.FromStream(Files.Open(Address($"fonts/{file}.ttf"))));

    static SKImage? Image(string path) => Files.Exists(Address(path)) ? Find(path, () => Decode(path)) : null;

    /// <summary>Several threads may decode at once, but none the same picture.</summary>
    static SKImage Find(string name, Func<SKImage> decode) => Images.Get(name, 1, () => new Lazy<SKImage>(decode)).Value;

    static SKImage Decode(string path)
    {
        using var file = Files.Open(Address(path));
        using var encoded = SKImage.FromEncodedData(file);
        return encoded.ToRasterImage(ensurePixelData: true);
    }

    static Uri Address(string path) => new("avares://Vell.Art/" + path);
}
