/*
 * Draws the sprites of an atlas onto one sheet, or takes the sheet from an earlier run. Pack looks
 * for a file named after the atlas's fingerprint, and only when there is none does Draw let
 * Arrange place the sprites, paint them and join index and picture. Each atlas has its own folder,
 * so packing several at once does not mix their files, as long as their keys differ.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using SkiaSharp;

namespace Vell.ContentTool;

/// <summary>Makes an atlas file: a line of JSON that places the sprites, then the sheet as WebP. A sheet is kept until its sources change.</summary>
sealed class AtlasPacker(ArtFolder art, string keptFolder, DateTime toolChanged)
{
    const int SheetWidth = 2048, Gap = 2;

    public byte[] Pack(AtlasDescription atlas)
    {
        var folder = Directory.CreateDirectory(Path.Combine(keptFolder, atlas.Key));
        var kept = Path.Combine(folder.FullName, Fingerprint(atlas));
        if (File.Exists(kept))
            return File.ReadAllBytes(kept);

        var bytes = Draw(atlas);
        // The fingerprint has changed, so what lies here belongs to an older state of the atlas.
        Array.ForEach(folder.GetFiles(), stale => stale.Delete());
        File.WriteAllBytes(kept + ".new", bytes);
        // Moved into place only when complete, so an interrupted write never leaves half a sheet
        // under a name that Pack would accept.
        File.Move(kept + ".new", kept);
        return bytes;
    }

    string Fingerprint(AtlasDescription atlas)
    {
        var pictures = atlas.Sprites.Values.SelectMany(sprite => AtlasDescription.LayersOf(sprite.Recipe)).Select(layer => layer.Picture).OfType<string>();
        // Names, sizes and recipes of the sprites, and the times when their pictures were last
        // written: saving a picture again draws the sheet anew, even if it looks the same.
        var facts = string.Join('\n', atlas.Sprites) + string.Concat(pictures.Distinct().Select(name => File.GetLastWriteTimeUtc(art.Find(name)!).Ticks));
        return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(facts + toolChanged.Ticks)));
    }

    byte[] Draw(AtlasDescription atlas)
    {
        var places = Arrange(atlas.Sprites.Values);
        // The sheet is only as large as the places need. The 1 gives an atlas without sprites a
        // sheet of one pixel, as a surface cannot be empty.
        var (width, height) = (places.Values.Select(place => place.Right).Append(1).Max(), places.Values.Select(place => place.Bottom).Append(1).Max());
        using var sheet = SKSurface.Create(new SKImageInfo(width, height));
        var painter = new SpritePainter(new Easel(sheet.Canvas), art);
        foreach (var (sprite, place) in places)
            painter.Paint(AtlasDescription.LayersOf(sprite.Recipe), place);

        var index = atlas.Sprites.ToDictionary(sprite => sprite.Key, sprite => Numbers(places[sprite.Value]));
        using var pixels = sheet.Snapshot();
        using var webp = pixels.Encode(SKEncodedImageFormat.Webp, 92);
        // The JSON is written on one line, so the first line break ends the index and the picture
        // starts right after it.
        return [.. JsonSerializer.SerializeToUtf8Bytes(index), (byte)'\n', .. webp.AsSpan()];
    }

    static int[] Numbers(SKRectI place) => [place.Left, place.Top, place.Width, place.Height];

    /// <summary>In rows, the tallest first. Equal sprites share a place.</summary>
    static Dictionary<(SKSizeI Size, string Recipe), SKRectI> Arrange(IEnumerable<(SKSizeI Size, string Recipe)> sprites)
    {
        var places = new Dictionary<(SKSizeI, string), SKRectI>();
        var (x, top, bottom) = (0, 0, 0);
        foreach (var sprite in sprites.Distinct().OrderByDescending(sprite => sprite.Size.Height))
        {
            // Sprites 128 wide start 130 apart: the 15th ends at 1948, the 16th would end at 2078
            // and so opens a new row. A sprite wider than the sheet still gets a place, and Draw
            // widens the sheet for it.
            if (x + sprite.Size.Width > SheetWidth)
                (x, top) = (0, bottom + Gap);
            var place = places[sprite] = SKRectI.Create(new SKPointI(x, top), sprite.Size);
            (x, bottom) = (place.Right + Gap, Math.Max(bottom, place.Bottom));
        }
        return places;
    }
}
