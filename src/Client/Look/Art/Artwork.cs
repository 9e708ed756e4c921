using System.Collections.Concurrent;
using Avalonia.Platform;
using SkiaSharp;

namespace Vell.Client;

/// <summary>Finds the pictures, flags, icons and type faces that ship with the game. Images are shared: never dispose of one.</summary>
public static class Artwork
{
    static readonly RecentCache<string, SKImage?> Images = new(capacity: 200);
    static readonly ConcurrentDictionary<string, SKTypeface> Faces = [];
    static readonly Dictionary<string, Geometry> Icons = [];
    static readonly StandardAssetLoader Files = new();

    public static SKImage CardBack => Image("cards/back1.webp")!;

    /// <summary>The picture of an emoji, such as "🏆"; a question mark for one that the game does not have.</summary>
    public static SKImage SkiaPicture(string emoji) => FindPicture(emoji) ?? FindPicture("❔")!;

    public static SKImage? FindPicture(string emoji)
    {
        if (emoji == "🪙") return Images.Get(emoji, 1, Coin.Image);
        // Some files carry the mark that asks for the coloured form, some do not.
        var name = string.Join('-', emoji.EnumerateRunes().Select(rune => rune.Value.ToString("x4")));
        return Image($"pictures/{name}.webp") ?? Image($"pictures/{name}-fe0f.webp") ?? Image($"pictures/{name.Replace("-fe0f", "")}.webp");
    }

    /// <summary>The picture as a file.</summary>
    public static SKData Encoded(string emoji)
    {
        var picture = SkiaPicture(emoji);
        var file = picture.Encode();
        GC.KeepAlive(picture);
        return file;
    }

    /// <summary>Has other threads decode what the window's thread will need for texts and sprites; paintings see to themselves.</summary>
    public static void Prepare(IEnumerable<string> emojis)
    {
        foreach (var emoji in emojis)
            Task.Run(() => Raster.Paint(1, 1, canvas => canvas.DrawImage(SkiaPicture(emoji), SKRect.Create(1, 1), default)).Dispose());
    }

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

    static SKImage? Image(string path) => Files.Exists(Address(path)) ? Images.Get(path, 1, () => Open(path)) : null;

    /// <summary>Decoded by the thread that draws it.</summary>
    static SKImage Open(string path)
    {
        using var file = Files.Open(Address(path));
        return SKImage.FromEncodedData(file);
    }

    static Uri Address(string path) => new("avares://Vell.Art/" + path);
}
