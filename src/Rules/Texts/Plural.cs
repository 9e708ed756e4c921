using System.Globalization;
using System.Text.RegularExpressions;

namespace Vell.Rules;

/// <summary>Words that change with the number beside them, by the rules of the Unicode CLDR. A text gives their forms as
/// "{count|a hand|# hands}", with "#" for the number: in English for one and more, in Arabic for one, two, a few (3 to 10), many (11 to 99)
/// and full hundreds, and the last also for what is not given.</summary>
public static partial class Plural
{
    /// <summary>How many forms a word needs at least.</summary>
    public static int Forms(string language) => language[..2] switch { "ar" => 4, "tr" => 1, _ => 2 };

    public static string Of(string number, ReadOnlySpan<string> forms, string language) =>
        forms[Math.Min(Category(number, language[..2]), forms.Length - 1)].Replace("#", number);

    /// <summary>A shortened amount, such as "1.5K", counts as a full one, and "8+" as 8.</summary>
    static int Category(string number, string language)
    {
        if (!long.TryParse(Decoration.Replace(number, ""), NumberStyles.None, CultureInfo.InvariantCulture, out var count)) return int.MaxValue;
        if (language != "ar") return count == 1 ? 0 : 1;
        return count switch
        {
            1 => 0,
            2 => 1,
            _ => (count % 100) switch { >= 3 and <= 10 => 2, >= 11 => 3, _ => 4 },
        };
    }

    [GeneratedRegex(@"<[^>]*>|[+,\u2066-\u2069]")]
    static partial Regex Decoration { get; }
}
