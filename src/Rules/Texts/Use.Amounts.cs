using System.Globalization;

namespace Vell.Rules;

public static partial class Use
{
    /// <summary>1500 as "1.5K". A blank at the end of <paramref name="format"/> stands between number and letter.</summary>
    public static string ToChipKMB(this long num, string format = "0.#")
    {
        var (divisor, letter) = Math.Abs((double)num) switch
        {
            >= 1e12 => (1e12, 'T'),
            >= 1e9 => (1e9, 'B'),
            >= 1e6 => (1e6, 'M'),
            _ => (1e3, 'K'),
        };
        if (num is > -1000 and < 1000) return num.ToString(CultureInfo.InvariantCulture);

        Span<char> text = stackalloc char[format.Length + 24];
        (num / divisor).TryFormat(text, out var length, format, CultureInfo.InvariantCulture);
        text[length] = letter;
        return new string(text[..(length + 1)]);
    }

    public static string ToChipKMB(this int num, string format = "0.#") => ToChipKMB((long)num, format);

    /// <summary>1500 as "1,500", whatever the computer's culture.</summary>
    public static string ToGrouped(this long number) => number.ToString("N0", CultureInfo.InvariantCulture);

    public static string ToGrouped(this int number) => ToGrouped((long)number);

    /// <summary>1500 as "$1,500", and a loss as "$-1,500".</summary>
    public static string ToDollars(this long chips) => "$" + chips.ToGrouped();

    /// <summary>1500 as "$1.5K".</summary>
    public static string ToShortDollars(this long chips, string format = "0.#") => "$" + chips.ToChipKMB(format);

    /// <summary>The percentage that <paramref name="a"/> is of <paramref name="b"/>, after <paramref name="beginValue"/>.</summary>
    public static string ToRatio(long a, long b, string beginValue = "%", string stringFormat = "0.#") =>
        beginValue + (b < 1 ? 0 : 100f * a / b).ToString(stringFormat, CultureInfo.InvariantCulture);

    /// <summary>A ratio times 100, without the noise of binary fractions: 0.07 as "7".</summary>
    public static string ToPercent(double ratio) => (ratio * 100).ToString("G15", CultureInfo.InvariantCulture);

    /// <summary>A short countdown: 75 as "01:15".</summary>
    public static string ToMinutesText(long seconds) => $"{seconds / 60:00}:{seconds % 60:00}";

    /// <summary>"50 / 100", or one amount where both are the same.</summary>
    public static string ToChipRange(long low, long high) => low == high ? low.ToChipKMB() : $"{low.ToChipKMB()} / {high.ToChipKMB()}";

    public static float ToRatioFill(long a, long b) => b < 1 ? 0 : (float)a / b;

    /// <summary>How full a bar is, from 0 to 1; empty where there is no target.</summary>
    public static double ToShare(double current, double target) => target > 0 ? Math.Clamp(current / target, 0, 1) : 0;

    /// <summary>The entry at <paramref name="i"/>, or the nearest one.</summary>
    public static T Ratio<T>(this T[] values, int i) => values[Math.Clamp(i, 0, values.Length - 1)];

    /// <summary>The nearest multiple of <paramref name="number"/>, halves to the even one; a smaller value stays as it is.</summary>
    public static long Round(long v, long number) => number >= v ? v : number * (long)Math.Round((double)v / number);

    /// <summary>The digits of a text as a number, whatever stands between them; 0 when there are none or too many.</summary>
    public static long ToLong(string text)
    {
        ArgumentNullException.ThrowIfNull(text);
        long number = 0;
        foreach (var character in text)
        {
            if (!IsNumber09(character)) continue;
            var digit = character - '0';
            if (number > (long.MaxValue - digit) / 10) return 0;
            number = number * 10 + digit;
        }
        return number;
    }

    /// <summary>Reads back an amount that the game wrote itself. Unlike <see cref="ToLong"/> it fails on foreign digits and on too many.</summary>
    public static long OnlyNumbers(string text) =>
        string.Concat(text.Where(char.IsNumber)) is { Length: > 0 } digits ? long.Parse(digits, CultureInfo.InvariantCulture) : 0;

    public static bool IsNumber09(char character) => char.IsAsciiDigit(character);
}
