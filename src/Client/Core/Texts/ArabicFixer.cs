using System.Text;

namespace Vell.Client;

/// <summary>Splits mixed text into runs of one direction and has those from right to left shaped.</summary>
public static class ArabicFixer
{
    const string InternalChars = @"{}\_^[]()";

    public static bool IsRTLChar(char c) => c > '\u00FF' || (char.IsPunctuation(c) && !InternalChars.Contains(c));

    /// <summary>Takes the direction of the run that it stands in.</summary>
    public static bool IsIgnoredChar(char c) => char.IsWhiteSpace(c) || c is ':' or '/';

    public static string Fix(string? text)
    {
        var result = new StringBuilder();
        foreach (var (run, rightToLeft) in Runs(text ?? "")) result.Append(rightToLeft ? FixInternal(run) : run);
        return result.ToString();
    }

    /// <summary>The text engine shapes and orders letters as it draws them. Doing it here as well would turn them round twice.</summary>
    public static string FixInternal(string run) => run;

    public static IEnumerable<(string Text, bool RightToLeft)> Runs(string text)
    {
        if (text == "") yield break;
        var (start, rightToLeft) = (0, IsRTLChar(text[0]));
        for (var i = 1; i < text.Length; i++)
        {
            var turns = IsIgnoredChar(text[i]) ? rightToLeft && i + 1 < text.Length && !IsRTLChar(text[i + 1]) : IsRTLChar(text[i]) != rightToLeft;
            if (!turns) continue;
            yield return (text[start..i], rightToLeft);
            (start, rightToLeft) = (i, !rightToLeft);
        }
        yield return (text[start..], rightToLeft);
    }
}
