namespace Vell.Client;

/// <summary>How the text of a chat record is read.</summary>
static class ChatText
{
    /// <summary>A voice message reads "seconds:key".</summary>
    public static (string Length, string Key) SplitVoice(string? text)
    {
        var parts = (text ?? "").Split(':');
        return (Use.ToAudioLength(parts[0]), parts[parts.Length > 1 ? 1 : 0]);
    }

    /// <summary>The size of a text that is all emoji: the fewer, the larger. None for words, though whole alphabets are as wide as emoji.</summary>
    public static int? EmojiSize(string text) =>
        Use.IsUnicode(text) is (var units, var bytes, true) && bytes % units == 0 && !text.Any(char.IsLetterOrDigit)
            ? Use.UniCodeSize[Math.Min(text.Length / 2, Use.UniCodeSize.Length - 1)]
            : null;

    /// <summary>A message as one line of markup.</summary>
    public static string Preview(MessageType type, string? text, string? audioLength) =>
        type == MessageType.Audio ? "<sprite name=audio> " + audioLength : Markup.Literal(Use.RemoveNewLine(text));

    public static string WithoutBadWords(string typed) =>
        string.Join(' ', typed.Split(' ').Select(word => ChatBox.BlackList.Contains(word.ToLowerInvariant()) ? "🤬" : word));
}
