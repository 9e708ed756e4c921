using System.Text;
using Avalonia.Media.TextFormatting.Unicode;

namespace Vell.Stage;

public static class ReadingDirection
{
    /// <summary>
    /// The direction of the first letter that has one, outside isolated names, whatever unit follows a number ("50M").
    /// Amounts and times read from left to right.
    /// </summary>
    public static FlowDirection Of(ReadOnlySpan<char> text)
    {
        var (isolates, isInNumber) = (0, false);
        foreach (var rune in text.EnumerateRunes())
        {
            var direction = new Codepoint((uint)rune.Value).BiDiClass;
            if (direction is BidiClass.FirstStrongIsolate or BidiClass.PopDirectionalIsolate) isolates += direction == BidiClass.FirstStrongIsolate ? 1 : -1;
            isInNumber = Rune.IsDigit(rune) || isInNumber && direction == BidiClass.LeftToRight;
            if (isolates > 0 || isInNumber) continue;
            if (direction == BidiClass.LeftToRight) break;
            if (direction is BidiClass.RightToLeft or BidiClass.ArabicLetter) return FlowDirection.RightToLeft;
        }
        return FlowDirection.LeftToRight;
    }
}
