/*
 * Checks the texts shown to players and the reading of what they type: short amounts, durations,
 * plurals, dates, mail addresses and tidied input. Functions that need translated words get Word,
 * which builds a predictable text from the key and count, so the tests depend on no language file.
 * Cultures are named explicitly where separators or word forms depend on them.
 */
using System.Globalization;

namespace Vell.Rules.Tests;

public class TextTests
{
    /// <summary>
    /// The order of the arms matters: Clock and one-letter units must be caught before the general
    /// Time arm, which would put the count in front of them.
    /// </summary>
    static string Word(string key, long count) => key.Split('/') switch
    {
        ["Time", "Clock"] => "HH:mm",
        ["Time", "Ago", var unit] => $"{count} {unit} ago",
        [_, { Length: 1 } letter] => letter,
        ["Time", var unit] => $"{count} {unit}",
        [_, var word] => word,
        _ => key,
    };

    /// <summary>
    /// Halves go away from zero: 1050 gives 1.1K and -1250 gives -1.3K. The unit is chosen before
    /// rounding, so 999,999 is 1000K and not 1M. Turkish writes a decimal comma, so a point in the
    /// result shows that the culture was ignored.
    /// </summary>
    [Theory]
    [InlineData(999, "0.00", "999")]
    [InlineData(-999, "0.#", "-999")]
    [InlineData(1049, "0.#", "1K")]
    [InlineData(1050, "0.#", "1.1K")]
    [InlineData(-1250, "0.#", "-1.3K")]
    [InlineData(999_999, "0.#", "1000K")]
    [InlineData(1_050_000, "0.#", "1.1M")]
    [InlineData(2_345_678_901, "0.## ", "2.35 B")]
    [InlineData(long.MaxValue, "0.#", "9223372T")]
    [InlineData(long.MinValue, "0.#", "-9223372T")]
    public void Amounts_are_shortened_alike_in_every_culture(long amount, string format, string text)
    {
        CultureInfo.CurrentCulture = new("tr-TR");
        Assert.Equal(text, Use.ToChipKMB(amount, format));
    }

    [Fact]
    public void Ratios_and_rounding()
    {
        Assert.Equal(["%33.3", "%0", "7"], [Use.ToRatio(1, 3), Use.ToRatio(1, 0), Use.ToPercent(0.07)]);
        // Halves go to the even hundred, but 50 stays 50 instead of becoming 0.
        Assert.Equal([1200, 1400, 50], [Use.Round(1250, 100), Use.Round(1350, 100), Use.Round(50, 100)]);
        // An index outside the list is held to its first or last entry.
        Assert.Equal([4, 6], [Use.Ratio([4, 5, 6], -1), Use.Ratio([4, 5, 6], 3)]);
    }

    /// <summary>
    /// Units of zero are skipped, so 7205 seconds show hours and seconds, and a dash fills a
    /// missing second unit. Below zero the pair is only a dash, while the single form gives the
    /// seconds part: -3700 is -1 h, -1 min, -40 s.
    /// </summary>
    [Theory]
    [InlineData(90_061, false, "1 Days 1 Hours", "1 Days")]
    [InlineData(86_400, true, "1D -", "1D")]
    [InlineData(7205, false, "2 Hours 5 Secs", "2 Hours")]
    [InlineData(3599, true, "59M 59S", "59M")]
    [InlineData(59, false, "59 Secs -", "59 Secs")]
    [InlineData(0, false, "-", "0 Secs")]
    [InlineData(-3700, true, "-", "-40S")]
    public void Durations_name_their_largest_units(long seconds, bool isShort, string two, string one)
    {
        Assert.Equal(two, Use.ToReadableTime(seconds, isShort, 2, Word));
        Assert.Equal(two, string.Join(' ', Use.GetReadableStringElements(TimeSpan.FromSeconds(seconds), isShort, Word).Take(2)));
        Assert.Equal(one, Use.ToReadableTimeSingle(seconds, isShort, Word));
    }

    /// <summary>
    /// With fewer forms than the language has, the last one serves for the rest: 1.5K ends in 00,
    /// and with four Arabic forms it takes the fourth.
    /// </summary>
    [Theory]
    [InlineData("en-US", "a card,# cards", "a card;2 cards;11 cards;1.5K cards")]
    [InlineData("tr-TR", "# kart", "1 kart;2 kart;11 kart;1.5K kart")]
    [InlineData("ar-SA", "ساعة,ساعتان,# ساعات,# ساعة", "ساعة;ساعتان;11 ساعة;1.5K ساعة")]
    public void Words_agree_with_their_number(string language, string forms, string texts) =>
        Assert.Equal(texts.Split(';'), new[] { "1", "2", "11", "1.5K" }.Select(number => Plural.Of(number, forms.Split(','), language)));

    [Fact]
    public void Arabic_counts_by_the_last_two_digits()
    {
        string[] forms = ["one", "two", "few", "many", "full"];
        // 3 to 10 take "few", 11 to 99 "many" and 00 to 02 "full", so 102 is "full". Separators,
        // tags and a plus sign are ignored, and 2M counts as 2,000,000.
        Assert.Equal(["full", "few", "few", "many", "many", "full", "full", "few", "full", "many", "few"],
            new[] { "0", "3", "10", "11", "99", "100", "102", "1,003", "2M", "<b>12</b>", "8+" }.Select(number => Plural.Of(number, forms, "ar-SA")));
    }

    [Fact]
    public void Clocks_and_dates()
    {
        Assert.Equal("25:01:01", Use.ToSpecialOfferTimeText(90_061));
        // Below a day the lobby shows a clock, above it units, while the offer text above lets its
        // hours run past 24.
        Assert.Equal(["23:59:59", "1D 1H 1M"], [Use.ToSpecialOfferLobbyTimeText(86_399, Word), Use.ToSpecialOfferLobbyTimeText(90_061, Word)]);
        Assert.Equal(["01:05", "0:00", "0:00", "0:00"], new[] { "65", "x", "NaN", "1e300" }.Select(Use.ToAudioLength));

        var today = new DateTime(2026, 3, 10);
        var device = new CultureInfo("fi-FI");
        // Midnight itself still counts as yesterday. Days are counted by date: 50 hours before is
        // 7 March, three days back, though barely two have passed. The clock follows the device's
        // culture, not Word's pattern.
        Assert.Equal(["9.30", "Yesterday", "3 Days ago"],
            new[] { 9.5, 0, -50 }.Select(hours => Use.FormatDateTimeAgoText(today.AddHours(hours), today, device, Word)));
    }

    /// <summary>
    /// Only digits are read, so the sign is lost; a number too large for long gives 0, like an
    /// empty text.
    /// </summary>
    [Theory]
    [InlineData("$1,000,000", 1_000_000)]
    [InlineData("-5", 5)]
    [InlineData("", 0)]
    [InlineData("9223372036854775807", long.MaxValue)]
    [InlineData("9223372036854775808", 0)]
    public void Shown_amounts_are_read_back(string text, long amount) => Assert.Equal(amount, Use.ToLong(text));

    [Theory]
    [InlineData("a.b+c@example.com", true)]
    [InlineData("\"a b\"@[127.0.0.1]", true)]
    [InlineData("ali@örnek.com", true)]
    [InlineData("a..b@example.com", false)]
    [InlineData("a.@example.com", false)]
    [InlineData("a@example.c", false)]
    [InlineData("a@", false)]
    [InlineData(" ", false)]
    public void Mail_addresses_are_checked(string mail, bool isValid) => Assert.Equal(isValid, Use.IsValidEmail(mail));

    [Theory]
    [InlineData(254, true)]
    [InlineData(255, false)]
    public void A_mail_address_has_a_greatest_length(int length, bool isValid) =>
        Assert.Equal(isValid, Use.IsValidEmail("@example.com".PadLeft(length, 'a')));

    [Fact]
    public void Typed_text_is_tidied_and_measured()
    {
        // The zero-width space goes at the start but stays between letters; control characters go
        // everywhere, and the ordinary space stays.
        Assert.Equal(" ab\u200Bc", Use.ClearChar8203("\u200B a\nb\u200Bc\t\0"));
        // The space is not counted; each ç takes two bytes in UTF-8, and more bytes than
        // characters gives true.
        Assert.Equal([(3, 3, false), (2, 4, true)], [Use.IsUnicode("ab c"), Use.IsUnicode("çç")]);
        Assert.Equal([true, false], [Use.IsCultureCode("tr-TR"), Use.IsCultureCode("n/a")]);
    }
}
