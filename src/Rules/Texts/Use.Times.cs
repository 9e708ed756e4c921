using System.Globalization;
using System.Runtime.CompilerServices;

namespace Vell.Rules;

// Wherever words are needed, `translate` gives the text of a key such as "Time/Days" with its number in it.
public static partial class Use
{
    static readonly (string Letter, string Words, string Ago)[] TimeUnits =
    [
        ("Time/D", "Time/Days", "Time/Ago/Days"),
        ("Time/H", "Time/Hours", "Time/Ago/Hours"),
        ("Time/M", "Time/Mins", "Time/Ago/Mins"),
        ("Time/S", "Time/Secs", "Time/Ago/Secs"),
    ];

    public static DateTime TimeToDateTime(long seconds) => DateTimeOffset.FromUnixTimeSeconds(seconds).LocalDateTime;

    /// <summary>The first <paramref name="take"/> of <see cref="GetReadableStringElements"/>, joined by blanks.</summary>
    public static string ToReadableTime(long span, bool isShort, int take, Func<string, long, string> translate)
    {
        var text = new DefaultInterpolatedStringHandler(0, 0, CultureInfo.InvariantCulture, stackalloc char[96]);
        for (int unit = 0, taken = 0; unit <= TimeUnits.Length && taken < take; unit++)
        {
            var isEnd = unit == TimeUnits.Length;
            if (!isEnd && TimePart(span, unit) < 1) continue;
            if (taken++ > 0) text.AppendLiteral(" ");
            if (isEnd) text.AppendLiteral("-");
            else AppendTimePart(ref text, span, unit, isShort, translate);
        }
        return text.ToStringAndClear();
    }

    /// <summary>Days, hours, minutes and seconds, each only where there are some, and then "-".</summary>
    public static IEnumerable<string> GetReadableStringElements(TimeSpan span, bool isShort, Func<string, long, string> translate)
    {
        var seconds = (long)span.TotalSeconds;
        return Enumerable.Range(0, TimeUnits.Length).Where(unit => TimePart(seconds, unit) > 0)
            .Select(unit => TimePartText(seconds, unit, isShort, translate)).Append("-");
    }

    /// <summary>The largest unit alone.</summary>
    public static string ToReadableTimeSingle(long seconds, bool isShort, Func<string, long, string> translate) =>
        TimePartText(seconds, LargestUnit(seconds), isShort, translate);

    /// <summary>How long ago something was, in its largest unit; the present counts as a second ago.</summary>
    public static string ToTimeAgo(long seconds, Func<string, long, string> translate)
    {
        var past = Math.Max(1, seconds);
        var unit = LargestUnit(past);
        return translate(TimeUnits[unit].Ago, TimePart(past, unit));
    }

    /// <summary>The time of day for today, else "yesterday" or how many days ago.</summary>
    public static string FormatDateTimeAgoText(DateTime date, DateTime today, CultureInfo device, Func<string, long, string> translate)
    {
        if (date > today.Date) return date.ToString("t", device);
        if (date > today.Date.AddDays(-1)) return translate("General/Yesterday", 1);
        return ToTimeAgo((long)(today.Date - date.Date).TotalSeconds, translate);
    }

    /// <summary>Hours, minutes and seconds, the hours going on beyond a day: "49:00:05".</summary>
    public static string ToSpecialOfferTimeText(long seconds) =>
        string.Create(CultureInfo.InvariantCulture, stackalloc char[32], $"{seconds / 3600:D2}:{TimePart(seconds, 2):D2}:{TimePart(seconds, 3):D2}");

    public static string ToSpecialOfferLobbyTimeText(long seconds, Func<string, long, string> translate) =>
        seconds < 86_400 ? ToSpecialOfferTimeText(seconds) : ToReadableTime(seconds, true, 3, translate);

    /// <summary>A length in seconds, as a voice message names it, as "mm:ss". The text comes from another player and may be anything.</summary>
    public static string ToAudioLength(string? seconds) =>
        double.TryParse(seconds, NumberStyles.Float, CultureInfo.InvariantCulture, out var length) && Math.Abs(length) < int.MaxValue
            ? TimeSpan.FromSeconds(length).ToString(@"mm\:ss", CultureInfo.InvariantCulture)
            : "0:00";

    static long TimePart(long seconds, int unit) => unit switch { 0 => seconds / 86_400, 1 => seconds / 3600 % 24, 2 => seconds / 60 % 60, _ => seconds % 60 };

    static int LargestUnit(long seconds) => seconds switch { >= 86_400 => 0, >= 3600 => 1, >= 60 => 2, _ => 3 };

    static string TimePartText(long seconds, int unit, bool isShort, Func<string, long, string> translate)
    {
        var text = new DefaultInterpolatedStringHandler(0, 0, CultureInfo.InvariantCulture, stackalloc char[48]);
        AppendTimePart(ref text, seconds, unit, isShort, translate);
        return text.ToStringAndClear();
    }

    static void AppendTimePart(ref DefaultInterpolatedStringHandler text, long seconds, int unit, bool isShort, Func<string, long, string> translate)
    {
        var count = TimePart(seconds, unit);
        if (isShort) text.AppendFormatted(count);
        text.AppendLiteral(translate(isShort ? TimeUnits[unit].Letter : TimeUnits[unit].Words, count));
    }
}
