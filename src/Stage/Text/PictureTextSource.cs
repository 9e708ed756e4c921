using Avalonia.Media.TextFormatting;

namespace Vell.Stage;

/// <summary>Hands a text to the text engine in styled stretches, with pictures in the place of emoji and sprites.</summary>
sealed class PictureTextSource(string text) : ITextSource
{
    readonly List<(int End, TextRunProperties Properties, InlinePicture? Picture)> _stretches = [];

    int End => _stretches.Count == 0 ? 0 : _stretches[^1].End;

    public void AddText(int length, TextRunProperties properties)
    {
        var end = End + length;
        foreach (var emoji in EmojiPictures.In(text, End, end))
        {
            _stretches.Add((emoji.Start, properties, null));
            AddPicture(emoji.Picture, emoji.Length, properties);
        }
        _stretches.Add((end, properties, null));
    }

    public void AddPicture(IImage? image, int length, TextRunProperties properties) => _stretches.Add((End + length, properties, new(image, length, properties)));

    public TextRun? GetTextRun(int index)
    {
        foreach (var (end, properties, picture) in _stretches)
        {
            if (index < end) return picture ?? (TextRun)new TextCharacters(text.AsMemory(index..end), properties);
        }
        return null;
    }
}
