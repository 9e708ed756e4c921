using System.Text.RegularExpressions;

namespace Vell.ContentTool;

/// <summary>Finds numbers whose words keep one form, in a language that has more. See <see cref="Plural"/>.</summary>
static partial class PluralCheck
{
    const string English = "en-US";

    public static IEnumerable<string> Run(ILookup<string, KeyedLine> tables)
    {
        var counted = tables[English].GroupBy(line => line.Key).ToDictionary(
            lines => lines.Key,
            lines => WithForms().Matches(lines.First().Value).Concat(BeforePlural().Matches(lines.First().Value))
                .Select(match => match.Groups["name"].Value).ToHashSet());
        return
            from table in tables
            where Plural.Forms(table.Key) > 1
            from line in table
            from name in Unforeseen(line.Value, table.Key, counted.GetValueOrDefault(line.Key) ?? [])
            select line.Place.Warning($"the words beside {{{name}}} need the plural forms of {table.Key}: see content/texts/README.md");
    }

    static IEnumerable<string> Unforeseen(string text, string language, HashSet<string> counted)
    {
        var bare = language == English ? BeforePlural() : BeforeWord();
        return bare.Matches(text).Where(match => counted.Contains(match.Groups["name"].Value))
            .Concat(WithForms().Matches(text).Where(match => match.Groups["form"].Captures.Count < Plural.Forms(language)))
            .Select(match => match.Groups["name"].Value);
    }

    [GeneratedRegex(@"\{(?<name>\w+)(?:\|(?<form>[^|}]*))+\}")]
    private static partial Regex WithForms();

    [GeneratedRegex(@"\{(?<name>\w+)\}(?:<[^>]*>)* \p{L}")]
    private static partial Regex BeforeWord();

    /// <summary>Dollars need none, and after a name the word with an "s" is a verb. An "amount" is one of dollars.</summary>
    [GeneratedRegex(@"(?<!\$)\{(?<name>(?!\w*([Nn]ame|User|Source|[Aa]mount)\})\w+)\}(?:<[^>]*>)* "
        + @"(?!(?:is|has|in|for|more|gets|brings)\b)(?:[A-Za-z]+ )?[a-z]+s\b")]
    private static partial Regex BeforePlural();
}
