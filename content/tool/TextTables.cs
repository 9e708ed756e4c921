/*
 * Loads the text files once, on construction, into a lookup from language to lines, on which the
 * checks and the output work. Problems reports errors, Warnings passes the lookup to PluralCheck,
 * and Joined writes out a table for each language.
 */
using System.Text;

namespace Vell.ContentTool;

/// <summary>The texts, which lie in a folder for each subsystem and a file for each language, and are served as one table a language.</summary>
sealed class TextTables(string folder)
{
    /// <summary>
    /// The file name is the language. The ordinal order fixes which of two equal keys counts as the
    /// first and how the joined tables are arranged.
    /// </summary>
    readonly ILookup<string, KeyedLine> _lines = Directory.GetFiles(folder, "*.txt", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
        .SelectMany(KeyedLine.Read).ToLookup(line => Path.GetFileNameWithoutExtension(line.Place.File));

    public HashSet<string> Keys => [.. _lines.SelectMany(table => table).Select(line => line.Key)];

    public IEnumerable<string> Problems() => GivenTwice().Concat(Untranslated());

    public IEnumerable<string> Warnings() => PluralCheck.Run(_lines);

    public IEnumerable<(string Language, byte[] Bytes)> Joined() =>
        _lines.Select(table => (table.Key, Encoding.UTF8.GetBytes(string.Concat(table.Select(line => $"{line.Key} = {line.Value}\n")))));

    IEnumerable<string> GivenTwice() =>
        from table in _lines
        from same in table.GroupBy(line => line.Key)
        from line in same.Skip(1)
        select line.Place.Error($"the text key \"{line.Key}\" is given twice, first in {Path.GetRelativePath(folder, same.First().Place.File)}");

    /// <summary>
    /// ExceptBy yields a key once, so a missing text is reported once for a language, at the first
    /// line that has it.
    /// </summary>
    IEnumerable<string> Untranslated() =>
        from table in _lines
        from line in _lines.SelectMany(other => other).ExceptBy(table.Select(own => own.Key), other => other.Key)
        select line.Place.Error($"the text key \"{line.Key}\" is missing in {table.Key}.txt");
}
