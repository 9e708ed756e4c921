using System.Text.Json;
using SkiaSharp;

namespace Vell.Stage;

/// <summary>The sprites of one sheet.</summary>
public sealed class Atlas(IEnumerable<Sprite> sprites)
{
    readonly Dictionary<string, Sprite> _byName = sprites.ToDictionary(sprite => sprite.Name);

    public IReadOnlyCollection<Sprite> Sprites => _byName.Values;

    public Sprite? this[string name] => _byName.GetValueOrDefault(name);

    /// <summary>
    /// Cuts up a sheet, on any thread. The index is JSON: name to [x, y, width, height], optionally followed by the slice (left, top, right, bottom).
    /// Each sprite gets its own pixels, so that no neighbour bleeds in when it is scaled.
    /// </summary>
    public static Atlas Read(Stream sheet, Stream index)
    {
        using var data = SKData.Create(sheet);
        using var codec = SKCodec.Create(data) ?? throw new InvalidDataException("The sheet is no picture.");
        using var pixels = SKBitmap.Decode(codec, Raster.Info(codec.Info.Width, codec.Info.Height));
        var places = JsonSerializer.Deserialize<Dictionary<string, int[]>>(index) ?? [];
        // Names for one place share its pixels.
        return new(places.GroupBy(place => string.Join(',', place.Value)).SelectMany(names =>
        {
            var sprite = Cut(pixels, names.First().Key, names.First().Value);
            return names.Select(name => new Sprite(name.Key, sprite.Bitmap, sprite.Slice));
        }));
    }

    static Sprite Cut(SKBitmap sheet, string name, int[] place)
    {
        if (place is not [var x, var y, > 0 and var width, > 0 and var height, .. var rest] || !sheet.Info.Rect.Contains(SKRectI.Create(x, y, width, height)))
            throw new InvalidDataException($"The sprite {name} does not lie on its sheet.");
        var slice = rest is [var left, var top, var right, var bottom] ? new Thickness(left, top, right, bottom) : default;
        return new(name, Raster.ToBitmap(sheet, new PixelRect(x, y, width, height)), slice);
    }
}
