namespace Vell.Client;

// Nothing in the game itself uses this: it is there for callers from outside.

/// <summary>One wheel of a counter: the digits 0 to 9 below each other.</summary>
public sealed class SpinnerCounterVAV : Decorator
{
    public SpinnerCounterVAV()
    {
        var digits = new RecycledList { HasBar = false };
        digits.Row<string, TextBlock>((row, digit) =>
        {
            row.Classes.Set("number", true);
            (row.Text, row.TextAlignment) = (digit, TextAlignment.Center);
        });
        digits.Show(Enumerable.Range(0, 10).Select(digit => $"{digit}").ToList());
        Child = digits;
    }
}
