/*
 * Turns a raw translation into the text shown: WithTokens finds the names in braces, Fill gets a
 * value or plural form for each, and StyleFormat sets the casing last, so inserted values are
 * cased too.
 */
using System.Globalization;
using System.Text;

namespace Vell.Client;

public static class Translation
{
    /// <summary>Puts the tokens' values in place of their names in braces; an unknown name leaves nothing. Words that change with a number
    /// follow its name, as <see cref="Plural"/> tells.</summary>
    public static string FormatText(string text, Style style, params (string Name, object? Value)[] tokens) =>
        StyleFormat(style, text.AsSpan().ContainsAny('{', '}') ? WithTokens(text, tokens) : text);

    /// <summary>
    /// Markup.Culture is Turkish only while that language is chosen, where "i" becomes "İ";
    /// otherwise casing is invariant.
    /// </summary>
    public static string StyleFormat(Style style, string text) => style switch
    {
        Style.ToUpper => text.ToUpper(Markup.Culture),
        Style.ToLower => text.ToLower(Markup.Culture),
        _ => text,
    };

    /// <summary>
    /// A name followed by at least one "|" part goes to Plural with those parts as its forms.
    /// </summary>
    static string? Fill(string token, (string Name, object? Value)[] tokens) =>
        token.Split('|') is [var name, _, ..] parts
            ? Plural.Of(ValueOf(name, tokens) ?? "", parts.AsSpan(1), Localization.CurrentLanguage.Name)
            : ValueOf(token, tokens);

    /// <summary>
    /// The caller's own tokens win over the shared ones, even when their value is null, which gives
    /// an empty text.
    /// </summary>
    static string? ValueOf(string name, (string Name, object? Value)[] tokens)
    {
        foreach (var token in tokens)
        {
            if (token.Name == name) return Convert.ToString(token.Value, CultureInfo.InvariantCulture);
        }
        return Localization.GetToken(name);
    }

    /// <summary>
    /// A second "{" ends the name that the first began, so "{{n}}" comes out as a plain "n".
    /// Inserted values are not searched for braces again.
    /// </summary>
    static string WithTokens(string text, (string Name, object? Value)[] tokens)
    {
        var result = new StringBuilder();
        int? nameStart = null;
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] == '{') nameStart = nameStart is null ? i + 1 : null;
            else if (text[i] == '}')
            {
                if (nameStart is { } start) result.Append(Fill(text[start..i], tokens));
                nameStart = null;
            }
            else if (nameStart is null) result.Append(text[i]);
        }
        return result.ToString();
    }
}
