namespace Vell.ContentTool;

/// <summary>A line "key = value" of a text table or an atlas description.</summary>
sealed record KeyedLine(string Key, string Value, Place Place)
{
    public static IEnumerable<KeyedLine> Read(string file) =>
        from line in File.ReadLines(file).Index()
        let halves = line.Item.Split(" = ", 2, StringSplitOptions.TrimEntries)
        where halves.Length == 2 && !halves[0].StartsWith('#')
        select new KeyedLine(halves[0], halves[1], new Place(file, line.Index + 1));
}
