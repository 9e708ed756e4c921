using System.Collections.Concurrent;
using SkiaSharp;

namespace Vell.ContentTool;

/// <summary>The pictures and the type face that sprites are made of.</summary>
sealed class ArtFolder(string folder)
{
    readonly ConcurrentDictionary<string, SKImage> _images = [];
    readonly Lazy<SKTypeface> _typeface = new(() => SKTypeface.FromFile(Path.Combine(folder, "fonts", "Oswald_700Bold.ttf")));

    public SKTypeface Typeface => _typeface.Value;

    /// <summary>The file of an emoji, or of a path such as "cards/As"; null when there is none.</summary>
    public string? Find(string name)
    {
        var codes = string.Join('-', name.EnumerateRunes().Select(rune => rune.Value.ToString("x4")));
        string[] stems = name.Contains('/') ? [name] : [$"pictures/{codes}", $"pictures/{codes}-fe0f", $"pictures/{codes.Replace("-fe0f", "")}"];
        return stems.Select(stem => Path.Combine(folder, stem + ".webp")).FirstOrDefault(File.Exists);
    }

    public IEnumerable<string> NamesIn(string subfolder) =>
        Directory.GetFiles(Path.Combine(folder, subfolder), "*.webp").Select(file => Path.GetFileNameWithoutExtension(file)).Order(StringComparer.Ordinal);

    public SKImage Image(string name) => _images.GetOrAdd(name, _ =>
    {
        using var packed = SKImage.FromEncodedData(Find(name));
        return packed.ToRasterImage(ensurePixelData: true);
    });
}
