using System.Globalization;

namespace Vell.Client;

/// <summary>The texts that need the player's language, the clock or the player.</summary>
public static class UseTexts
{
    const string BlueTick = " <sprite=0>";

    extension(Use)
    {
        /// <summary>Unix seconds.</summary>
        public static long GetTime => new DateTimeOffset(Clock.UtcNow).ToUnixTimeSeconds();

        /// <summary>Without the dash that ends a span with fewer parts than asked for.</summary>
        public static string ToReadableTime(long span, bool isShort, int take) => isShort
            ? WithoutDash(Use.ToReadableTime(span, isShort, take, Translate))
            : Use.GetReadableStringElements(TimeSpan.FromSeconds(span), isShort, Translate).Take(take).Where(part => part != "-").DefaultIfEmpty("-")
                .Aggregate((more, less) => Localization.Text("Time/Both", ("more", more), ("less", less)));

        public static string ToReadableTimeSingle(long seconds, bool isShort) => Use.ToReadableTimeSingle(seconds, isShort, Translate);

        public static string ToSpecialOfferLobbyTimeText(long seconds) => WithoutDash(Use.ToSpecialOfferLobbyTimeText(seconds, Translate));

        public static string FormatDateTimeAgoText(DateTime date) =>
            Use.FormatDateTimeAgoText(date, Clock.UtcNow.ToLocalTime(), Localization.DeviceCulture, Translate);

        /// <summary>How long ago that moment was, in Unix seconds.</summary>
        public static string ToTimeAgo(long moment) => Use.ToTimeAgo(Use.GetTime - moment, Translate);

        public static string ToDateText(DateTime date) => InLanguage(date, "Time/Date");

        /// <summary>Without its year.</summary>
        public static string ToDayText(DateTime date) => InLanguage(date, "Time/DayOfYear");

        public static string ToClockText(DateTime date) => date.ToString("t", Localization.DeviceCulture);

        /// <summary>A ratio in percent, with the sign on the side where the language has it.</summary>
        public static string ToPercentText(double ratio, string? format = null) =>
            Localization.Text("General/Percent",
                ("number", format is null ? Use.ToPercent(ratio) : (ratio * 100).ToString(format, CultureInfo.InvariantCulture)));

        /// <summary>A name from one of the system's own lists, which are English: a city, a stone, a rank.</summary>
        public static string ToListedName(string name, Style style = Style.Default) =>
            Localization.Text("Names/" + name, Translation.StyleFormat(style, name), style);

        public static long BoostTimeLeft(BoostType type) => Values.MyInfo.Boost[type];

        /// <summary>Adds the verified mark to a name that has already been made literal.</summary>
        public static string CheckBlueTick(string text, bool isValid) => isValid ? text + BlueTick : text;

        /// <summary>For the player's own name.</summary>
        public static string CheckBlueTick(string text) => Use.CheckBlueTick(text, Values.MyInfo.IsBlueTick);
    }

    static string WithoutDash(string span) => span.EndsWith(" -", StringComparison.Ordinal) ? span[..^2] : span;

    static string Translate(string key, long count) => Localization.Text(key, ("count", count));

    static string InLanguage(DateTime date, string pattern) => date.ToString(Localization.Text(pattern), CultureInfo.InvariantCulture);
}
