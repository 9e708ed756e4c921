using System.Globalization;
using Avalonia.Media.TextFormatting.Unicode;

namespace Vell.Stage;

/// <summary>Finds the colour pictures that stand for emoji in labels and input fields.</summary>
public static class EmojiPictures
{
    const char AsText = '\uFE0E', AsPicture = '\uFE0F', FirstSymbol = '\u2300';

    static readonly Dictionary<string, IImage?> Known = [];

    /// <summary>Gives the picture of code points such as "1f600" or "2764-fe0f", or null when there is none.</summary>
    public static Func<string, IImage?> Load
    {
        get;
        set
        {
            field = value;
            Known.Clear();
        }
    } = _ => null;

    /// <summary>The picture of one emoji; of its plain form when there is none in that skin tone or combination.</summary>
    public static IImage? Find(string emoji)
    {
        if (Known.TryGetValue(emoji, out var known)) return known;
        var points = emoji.EnumerateRunes().Select(rune => rune.Value).ToArray();
        int[][] forms = [points, [.. points.Where(point => point is not (>= 0x1F3FB and <= 0x1F3FF))], [.. points.Take(1)]];
        return Known[emoji] = forms.SelectMany(form => new[] { form, [.. form, AsPicture], [.. form.Where(point => point != AsPicture)] })
            .Select(form => string.Join('-', form.Select(point => point.ToString("x4")))).Distinct()
            .Select(Load).FirstOrDefault(picture => picture is not null);
    }

    internal static bool MayBeIn(ReadOnlySpan<char> text) => text.ContainsAnyInRange(FirstSymbol, char.MaxValue);

    internal static IEnumerable<(int Start, int Length, IImage Picture)> In(string text, int start, int end)
    {
        if (!MayBeIn(text.AsSpan(start..end))) yield break;
        for (int length; start < end; start += length)
        {
            length = StringInfo.GetNextTextElementLength(text.AsSpan(start..end));
            if (IsEmoji(text.AsSpan(start, length)) && Find(text.Substring(start, length)) is { } picture) yield return (start, length, picture);
        }
    }

    // Digits, arrows and the copyright sign count as emoji too, but only when they ask for it.
    static bool IsEmoji(ReadOnlySpan<char> element) =>
        Codepoint.ReadAt(element, 0, out _).IsEmoji && !element.Contains(AsText) && (element[0] >= FirstSymbol || element.Contains(AsPicture));
}
