/*
 * Checks the sources in the content folder and, if they are sound, stores each item under the
 * digest of its bytes, along with a catalogue that lists them. Build first collects the problems
 * of texts, sounds, atlases and names, and returns before writing if there are any. After that the
 * items are stored, then the catalogue, and last the files that no item uses any more are deleted.
 */
using System.Security.Cryptography;
using System.Text.Json;

namespace Vell.ContentTool;

/// <summary>Turns the folder "content" into the files that the content host serves.</summary>
static class CatalogueBuilder
{
    /// <summary>Answers what is wrong with the sources; nothing is written then.</summary>
    public static List<string> Build(string repository, string output)
    {
        var content = Path.Combine(repository, "content");
        // The order of names does not depend on the file system, so the same sources give the same
        // catalogue.
        string[] Files(string folder, string pattern) => [.. Directory.GetFiles(Path.Combine(content, folder), pattern).Order(StringComparer.Ordinal)];

        var art = new ArtFolder(Path.Combine(content, "art"));
        var problems = new List<string>();
        var texts = new TextTables(Path.Combine(content, "texts"));
        var sounds = Files("sounds", "*.ogg");
        // An array, so that the descriptions are read here and their problems are in the list
        // before it is counted below.
        AtlasDescription[] atlases =
        [
            .. Files("atlases", "*.txt").Select(file => AtlasDescription.Read(file, art, problems)),
            .. GiftSheets.Read(Path.Combine(content, "gift-sheets.txt"), art, problems),
        ];
        problems.AddRange(texts.Problems());
        problems.AddRange(WithoutLevel(sounds));
        problems.AddRange(new NameCheck(texts.Keys, sounds, atlases, art).Run(Path.Combine(repository, "src")));
        if (problems.Count > 0)
            return problems;
        // Warnings are only printed; unlike problems, they do not stop the build.
        foreach (var warning in texts.Warnings())
            Console.WriteLine(warning);

        var served = Directory.CreateDirectory(Path.Combine(output, "content")).FullName;
        ContentItem Store(string key, byte[] bytes, string[] labels, string[] sprites)
        {
            // The same bytes always get the same name, and a change gives a new file instead of
            // altering one that the old catalogue still names.
            var digest = Convert.ToHexStringLower(SHA256.HashData(bytes));
            WriteIfChanged(Path.Combine(served, digest + ContentItem.Extension), bytes);
            return new ContentItem(key, digest, bytes.Length, labels, sprites);
        }
        IEnumerable<ContentItem> Copy(string label, string[] files) =>
            files.Select(file => Store(Path.GetFileNameWithoutExtension(file), File.ReadAllBytes(file), [label], []));

        // The newest change to the tool's own code goes into the fingerprints, so editing it draws
        // all sheets anew.
        var packer = new AtlasPacker(art, Path.Combine(output, "sheets"), Files("tool", "*.cs").Max(File.GetLastWriteTimeUtc));
        ContentItem[] items =
        [
            .. texts.Joined().Select(table => Store(table.Language, table.Bytes, ["Localization"], [])),
            .. Copy("Audio", sounds),
            .. Copy("Font", Files("art/fonts", "Cairo_*.ttf")),
            .. Files("videos", "*.webp").Select(file => Store($"Video/{Path.GetFileNameWithoutExtension(file)}", File.ReadAllBytes(file), [], [])),
            .. Copy("BlackList", Files("blacklist", "*.txt")),
            .. atlases.AsParallel().AsOrdered().Select(atlas => Store(atlas.Key, packer.Pack(atlas), atlas.Labels, atlas.PublicNames)),
        ];
        // Comes after the items are stored, so the catalogue names no file that is not there yet.
        WriteIfChanged(Path.Combine(served, ContentItem.CatalogueFile), JsonSerializer.SerializeToUtf8Bytes(items));

        foreach (var file in Directory.GetFiles(served, "*" + ContentItem.Extension))
        {
            // Runs last, when the new catalogue is in place and no longer names these files.
            if (!items.Any(item => item.Digest == Path.GetFileNameWithoutExtension(file)))
                File.Delete(file);
        }
        return problems;
    }

    static IEnumerable<string> WithoutLevel(string[] sounds)
    {
        // The first word of each line is the name of a sound without its extension. The folder is
        // taken from the first sound, so there must be at least one.
        var levels = File.ReadLines(Path.Combine(Path.GetDirectoryName(sounds[0])!, "levels.txt")).Select(line => line.Split(' ')[0]).ToHashSet();
        return sounds.Where(sound => !levels.Contains(Path.GetFileNameWithoutExtension(sound)))
            .Select(sound => new Place(sound, 1).Error("its loudness is not in levels.txt: run content/sounds/measure.py"));
    }

    static void WriteIfChanged(string file, byte[] bytes)
    {
        // A file that already holds these bytes is left alone and keeps its time of writing.
        if (!File.Exists(file) || !File.ReadAllBytes(file).SequenceEqual(bytes))
            File.WriteAllBytes(file, bytes);
    }
}
