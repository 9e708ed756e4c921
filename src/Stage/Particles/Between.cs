using System.Globalization;

namespace Vell.Stage;

/// <summary>A number drawn anew each time: <c>2</c> or <c>(1, 3)</c> in code, "2" or "1,3" in markup.</summary>
public readonly record struct Between(double Least, double Most)
{
    public static implicit operator Between(double value) => new(value, value);

    public static implicit operator Between((double Least, double Most) range) => new(range.Least, range.Most);

    public static Between Parse(string text)
    {
        var numbers = Array.ConvertAll(text.Split(','), number => double.Parse(number, CultureInfo.InvariantCulture));
        return new(numbers[0], numbers[^1]);
    }

    public double Draw() => double.Lerp(Least, Most, Random.Shared.NextDouble());
}
