using Avalonia.Media.TextFormatting.Unicode;

namespace Vell.Stage;

public static class ReadingDirection
{
    /// <summary>The direction of the first letter that has one, outside isolated names; amounts and times read from left to right.</summary>
    public static FlowDirection Of(ReadOnlySpan<char> text)
    {
        var isolates = 0;
        foreach (var rune in text.EnumerateRunes())
        {
            var direction = new Codepoint((uint)rune.Value).BiDiClass;
            if (direction is BidiClass.FirstStrongIsolate or BidiClass.PopDirectionalIsolate) isolates += direction == BidiClass.FirstStrongIsolate ? 1 : -1;
            if (isolates > 0) continue;
            if (direction == BidiClass.LeftToRight) break;
            if (direction is BidiClass.RightToLeft or BidiClass.ArabicLetter) return FlowDirection.RightToLeft;
        }
        return FlowDirection.LeftToRight;
    }
}
