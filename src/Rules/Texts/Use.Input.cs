using System.Collections.Immutable;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Vell.Rules;

public static partial class Use
{
    const string MailLocalPart = """(?(")(".+?(?<!\\)"@)|(([0-9a-z]((\.(?!\.))|[-!#\$%&'\*\+/=\?\^`\{\}\|~\w])*)(?<=[0-9a-z])@))""";
    const string MailDomain = @"(?(\[)(\[(\d{1,3}\.){3}\d{1,3}\])|(([0-9a-z][-0-9a-z]*\.)+[a-z0-9][\-a-z0-9]{0,22}[a-z0-9]))";

    /// <summary>The longest address that mail can be sent to. It also keeps the work of <see cref="MailPattern"/> small.</summary>
    const int LongestMail = 254;

    /// <summary>The text size of a chat message made of emojis alone, by their number.</summary>
    public static readonly ImmutableArray<int> UniCodeSize = [100, 100, 100, 95, 90, 85, 80, 75, 70, 65, 60, 55, 50, 45];

    /// <summary>Takes away the invisible characters that typing and pasting leave around a text, and its line breaks.</summary>
    [return: NotNullIfNotNull(nameof(text))]
    public static string? ClearChar8203(string? text) => RemoveNewLine(text?.Trim('\n', '\t', '\r', '\a', '\0', '\u200B'));

    [return: NotNullIfNotNull(nameof(text))]
    public static string? RemoveNewLine(string? text) => text?.Replace("\n", "").Replace("\r", "").Replace("\t", "");

    /// <summary>In Turkish the small I is ı and the capital i is İ. Who types a code or looks for a name need not think of it.</summary>
    public static string PlainI(string text) => text.Replace('ı', 'i').Replace('İ', 'I');

    public static bool IsValidEmail([NotNullWhen(true)] string? mail)
    {
        if (string.IsNullOrWhiteSpace(mail) || mail.Length > LongestMail) return false;
        try
        {
            var domain = mail.IndexOf('@') + 1;
            return domain > 0 && MailPattern.IsMatch(mail[..domain] + new IdnMapping().GetAscii(mail[domain..]));
        }
        catch (ArgumentException)
        {
            return false;
        }
    }

    /// <summary>The lengths of a text without its blanks, in UTF-16 units and in UTF-8 bytes. They differ when it is not plain ASCII.</summary>
    public static (int Ascii, int Utf8, bool IsUnicode) IsUnicode(string text)
    {
        var blanks = text.AsSpan().Count(' ');
        var (ascii, utf8) = (text.Length - blanks, Encoding.UTF8.GetByteCount(text) - blanks);
        return (ascii, utf8, ascii != utf8);
    }

    public static bool IsCultureCode([NotNullWhen(true)] string? text) => text is not null && CulturePattern.IsMatch(text);

    /// <summary>The platform under which the servers know this client.</summary>
    public static string GetOS() => "Android";

    [GeneratedRegex("^" + MailLocalPart + MailDomain + "$", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    static partial Regex MailPattern { get; }

    [GeneratedRegex("[a-zA-Z]{2}-[a-zA-Z]{2}")]
    static partial Regex CulturePattern { get; }
}
