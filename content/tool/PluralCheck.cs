using System.Text.RegularExpressions;

namespace Vell.ContentTool;

/// <summary>Finds numbers whose words keep one form, in a language that has more. See <see cref="Plural"/>.</summary>
static partial class PluralCheck
{
    const string English = "en-US";

    /// <summary>Dollars need no forms, and after a name the word with an "s" is a verb. An "amount" is one of dollars.</summary>
    const string Number = @"\{(?<name>(?!\w*([Nn]ame|User|Source|[Aa]mount)\})\w+)\}(?:<[^>]*>)* ";

    public static IEnumerable<string> Run(ILookup<string, KeyedLine> tables)
    {
        var counted = tables[English].GroupBy(line => line.Key).ToDictionary(
            lines => lines.Key,
            lines => WithForms().Matches(lines.First().Value).Concat(BeforePlural().Matches(lines.First().Value))
                .Select(match => match.Groups["name"].Value).ToHashSet());
        return
            from table in tables
            where Plural.Forms(table.Key) > 1
            let nouns = Nouns(table)
            from line in table
            from name in Unforeseen(line.Value, table.Key, counted.GetValueOrDefault(line.Key) ?? [], nouns)
            select line.Place.Warning($"the words beside {{{name}}} need the plural forms of {table.Key}: see content/texts/README.md");
    }

    /// <summary>What is counted anywhere in a language has forms everywhere, also where English needs none ("a {size}-card hand").</summary>
    static HashSet<string> Nouns(IEnumerable<KeyedLine> table) =>
        [.. table.SelectMany(line => WithForms().Matches(line.Value)).SelectMany(match => match.Groups["form"].Captures)
            .SelectMany(form => AfterNumber().Matches(form.Value)).Select(match => match.Groups["noun"].Value)];

    static IEnumerable<string> Unforeseen(string text, string language, HashSet<string> counted, HashSet<string> nouns)
    {
        var bare = language == English ? BeforePlural() : BeforeWord();
        return bare.Matches(text).Where(match => counted.Contains(match.Groups["name"].Value) || nouns.Contains(match.Groups["noun"].Value))
            .Concat(WithForms().Matches(text).Where(match => match.Groups["form"].Captures.Count < Plural.Forms(language)))
            .Select(match => match.Groups["name"].Value);
    }

    [GeneratedRegex(@"\{(?<name>\w+)(?:\|(?<form>[^|}]*))+\}")]
    private static partial Regex WithForms();

    [GeneratedRegex(@"#(?:<[^>]*>)* (?<noun>[\p{L}\p{M}]+)")]
    private static partial Regex AfterNumber();

    [GeneratedRegex(Number + @"(?<noun>[\p{L}\p{M}]+)")]
    private static partial Regex BeforeWord();

    [GeneratedRegex(@"(?<!\$)" + Number + @"(?!(?:is|has|in|for|more|gets|brings)\b)(?:[A-Za-z]+ )?[a-z]+s\b")]
    private static partial Regex BeforePlural();
}
