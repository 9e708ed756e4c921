using System.Text.RegularExpressions;
using Avalonia.Media.TextFormatting;

namespace Vell.Stage;

/// <summary>Hands a text to the text engine in styled stretches, with pictures in the place of emoji and sprites.</summary>
sealed partial class PictureTextSource(string text) : ITextSource
{
    readonly List<(int End, TextRunProperties Properties, InlinePicture? Picture)> _stretches = [];

    int End => _stretches.Count == 0 ? 0 : _stretches[^1].End;

    public void AddText(int length, TextRunProperties properties)
    {
        var end = End + length;
        foreach (var emoji in EmojiPictures.In(text, End, end))
        {
            AddLetters(emoji.Start, properties);
            AddPicture(emoji.Picture, emoji.Length, properties);
        }
        AddLetters(end, properties);
    }

    public void AddPicture(IImage? image, int length, TextRunProperties properties) =>
        _stretches.Add((End + length, properties, new(image, length, properties)));

    public TextRun? GetTextRun(int index)
    {
        foreach (var (end, properties, picture) in _stretches)
        {
            if (index < end) return picture ?? (TextRun)new TextCharacters(text.AsMemory(index..end), properties);
        }
        return null;
    }

    // Left to itself, the engine keeps the fallback face it used last: the words after a bold Arabic name would be bold too.
    void AddLetters(int end, TextRunProperties style)
    {
        var (start, face) = (End, style.Typeface);
        foreach (var words in ArabicWords().EnumerateMatches(text.AsSpan(start..end)))
        {
            var first = start + words.Index;
            if (!FontManager.Current.TryMatchCharacter(text[first], face.Style, face.Weight, face.Stretch, face.FontFamily, null, out var fallback)) break;
            _stretches.Add((first, style, null));
            var arabic = new GenericTextRunProperties(fallback, style.FontRenderingEmSize, style.TextDecorations, style.ForegroundBrush);
            _stretches.Add((first + words.Length, arabic, null));
        }
        _stretches.Add((end, style, null));
    }

    [GeneratedRegex(@"\p{IsArabic}(?:[ \u200C\u200D]*\p{IsArabic})*")]
    private static partial Regex ArabicWords();
}
