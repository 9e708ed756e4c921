/*
 * Gathers small, stateless helpers for time, text, sequences, attributes and file hashes. Most
 * hand their work to the .NET library in one expression.
 */
using System.Globalization;
using System.Reflection;
using System.Security.Cryptography;

namespace Vell.Rules;

// Nothing in the game itself uses these: they are there for callers from outside.
public static partial class Use
{
    public static bool IsOdd(int i) => i % 2 == 1;
    public static bool IsWebGL() => false;
    /// <summary>
    /// Counts from the Unix epoch and gives the machine's local time, so the same input reads
    /// differently in another time zone.
    /// </summary>
    public static DateTime TimeToDateTimeMiliseconds(long milliseconds) => DateTimeOffset.FromUnixTimeMilliseconds(milliseconds).LocalDateTime;

    /// <summary>
    /// The cast drops part seconds: 59.9 becomes 59.
    /// </summary>
    public static string GetReadableStringElementsSingle(TimeSpan span, bool isShort, Func<string, long, string> translate) =>
        ToReadableTimeSingle((long)span.TotalSeconds, isShort, translate);

    /// <summary>The seats of a choice; -1 for any.</summary>
    public static int MaxPlayersCount(this MaxPlayers choice) => choice switch
    {
        MaxPlayers.Max3 => 3,
        MaxPlayers.Max5 => 5,
        MaxPlayers.Max7 => 7,
        MaxPlayers.Max9 => 9,
        _ => -1,
    };

    /// <summary>
    /// Lists the modes whose text needs spaces; the rest show their enum name, so renaming a member
    /// changes the text.
    /// </summary>
    public static string ToStringMode(this PokerMode mode) => mode switch
    {
        PokerMode.HighCardFlush => "High Card Flush",
        PokerMode.KingOfTable => "King Of Table",
        PokerMode.KingVellRoyal => "King Vell Royal",
        PokerMode.KingRoyal => "King Royal",
        PokerMode.KingVell => "King Vell",
        PokerMode.VellRoyal => "Vell Royal",
        _ => mode.ToString(),
    };

    /// <summary>A shop's price text with its number multiplied by a rate when the operator is "*", otherwise divided by it.</summary>
    public static string ToLocalizePriceText(string price, int rate, string op)
    {
        var written = string.Concat(price.Where(letter => char.IsAsciiDigit(letter) || letter is ',' or '.'));
        var number = double.Parse(written.Replace(',', '.'), CultureInfo.InvariantCulture);
        var converted = op == "*" ? number * rate : number / rate;
        // Swaps only the number and keeps the currency text; "$4,99" times 2 becomes "$9.98", with
        // a point whatever the input used.
        return price.Replace(written, converted.ToString("G15", CultureInfo.InvariantCulture));
    }

    public static IEnumerable<T> TakeLast<T>(IEnumerable<T> items, int n) => items.TakeLast(n);
    /// <summary>
    /// The last page may be shorter: 7 items by 3 give 3, 3 and 1. A size below 1 throws.
    /// </summary>
    public static IEnumerable<IReadOnlyList<T>> Page<T>(this IEnumerable<T> items, int pageSize) => items.Chunk(pageSize);
    /// <summary>
    /// An empty sequence gives 0, which looks the same as a true minimum of 0.
    /// </summary>
    public static long MinOrDefault<T>(this IEnumerable<T> items, Func<T, long> selector) => items.Select(selector).DefaultIfEmpty().Min();
    /// <summary>
    /// Null when the value matches no named member or the member lacks the attribute.
    /// </summary>
    public static T? GetAttribute<T>(this Enum value) where T : Attribute => value.GetType().GetField(value.ToString())?.GetCustomAttribute<T>();

    public static string FileHash(string path)
    {
        using var file = File.OpenRead(path);
        return Convert.ToHexStringLower(MD5.HashData(file));
    }

    /// <summary>
    /// Compares exactly, and the computed hash is lower-case hex, so an upper-case expected value
    /// never matches.
    /// </summary>
    public static bool FileHash(string path, string expected) => FileHash(path) == expected;
}
