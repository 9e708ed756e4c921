/*
 * Reads the description of one atlas, line by line, into sprites with a size and a recipe of
 * layers. Of passes each line to Take, which either changes a setting or hands a sprite to Add,
 * where it is checked and stored. Order matters: a size holds for the sprites after it, and a
 * recipe can only build on sprites before it. Faulty lines go to the list of problems, and reading
 * goes on.
 */
using SkiaSharp;

namespace Vell.ContentTool;

/// <summary>A file of content/atlases; the README there tells its form.</summary>
sealed class AtlasDescription(string key)
{
    public string Key => key;
    public string[] Labels { get; private set; } = [];

    /// <summary>Each sprite's size in pixels and its layers, joined by " + ".</summary>
    public Dictionary<string, (SKSizeI Size, string Recipe)> Sprites { get; } = [];

    /// <summary>The names that can be asked for without the atlas's key before them.</summary>
    public string[] PublicNames => _isPrivate ? [] : [.. Sprites.Keys];

    bool _isPrivate;
    /// <summary>
    /// Holds for the sprites to come, until the next "size" line.
    /// </summary>
    SKSizeI _size = new(128, 128);

    public static AtlasDescription Read(string file, ArtFolder art, List<string> problems) =>
        Of(Path.GetFileNameWithoutExtension(file), KeyedLine.Read(file), art, problems);

    public static AtlasDescription Of(string key, IEnumerable<KeyedLine> lines, ArtFolder art, List<string> problems)
    {
        var atlas = new AtlasDescription(key);
        foreach (var line in lines)
        {
            try
            {
                atlas.Take(line.Key, line.Value, art);
            }
            catch (FormatException fault)
            {
                // The rest is still read, so that one run reports the faults of many lines.
                problems.Add(line.Place.Error(fault.Message));
            }
        }
        return atlas;
    }

    /// <summary>
    /// The spaces belong to the separator; a plus without them stays part of its layer.
    /// </summary>
    public static Layer[] LayersOf(string recipe) => Array.ConvertAll(recipe.Split(" + "), Layer.Parse);

    void Take(string name, string value, ArtFolder art)
    {
        switch (name)
        {
            case "labels":
                Labels = value.Split(' ');
                break;
            case "private":
                _isPrivate = value == "yes";
                break;
            case "size":
                var sides = Array.ConvertAll(value.Split('x'), int.Parse);
                // A single number makes a square: "64" is 64 x 64, "64x32" has two sides.
                _size = new SKSizeI(sides[0], sides[^1]);
                break;
            case [.. var folder, '/', '*']:
                foreach (var picture in art.NamesIn(folder))
                    Add(picture, value.Replace("*", $"{folder}/{picture}"), art);
                break;
            default:
                Add(name, value, art);
                break;
        }
    }

    void Add(string name, string recipe, ArtFolder art)
    {
        // A layer that names an earlier sprite stands for all of that sprite's layers.
        recipe = string.Join(" + ", recipe.Split(" + ").Select(layer => Sprites.TryGetValue(layer, out var earlier) ? earlier.Recipe : layer));
        // Layers without a picture pass. Later code relies on this check when it looks up the file
        // of a picture.
        if (LayersOf(recipe).Select(layer => layer.Picture).FirstOrDefault(picture => picture is not null && art.Find(picture) is null) is { } unknown)
            throw new FormatException($"there is no picture \"{unknown}\" in content/art");
        if (!Sprites.TryAdd(name, (_size, recipe)))
            throw new FormatException($"the sprite \"{name}\" is described twice");
    }
}
