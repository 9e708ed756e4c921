namespace Vell.Client;

/// <summary>The texts that need the player's language, the clock or the player.</summary>
public static class UseTexts
{
    const string BlueTick = " <sprite=0>";

    extension(Use)
    {
        /// <summary>Unix seconds.</summary>
        public static long GetTime => new DateTimeOffset(Clock.UtcNow).ToUnixTimeSeconds();

        /// <summary>Unix milliseconds.</summary>
        public static long GetTimeNano => new DateTimeOffset(Clock.UtcNow).ToUnixTimeMilliseconds();

        /// <summary>Without the dash that ends a span with fewer parts than asked for.</summary>
        public static string ToReadableTime(long span, bool isShort, int take) => WithoutDash(Use.ToReadableTime(span, isShort, take, Translate));

        public static string ToReadableTimeSingle(long seconds, bool isShort) => Use.ToReadableTimeSingle(seconds, isShort, Translate);

        public static string ToSpecialOfferLobbyTimeText(long seconds) => WithoutDash(Use.ToSpecialOfferLobbyTimeText(seconds, Translate));

        public static string FormatDateTimeAgoText(DateTime date) => Use.FormatDateTimeAgoText(date, Clock.UtcNow.ToLocalTime(), Translate);

        public static long BoostTimeLeft(BoostType type) => Values.MyInfo.Boost[type];

        /// <summary>Adds the verified mark to a name that has already been made literal.</summary>
        public static string CheckBlueTick(string text, bool isValid) => isValid ? text + BlueTick : text;

        /// <summary>For the player's own name.</summary>
        public static string CheckBlueTick(string text) => Use.CheckBlueTick(text, Values.MyInfo.IsBlueTick);
    }

    static string WithoutDash(string span) => span.EndsWith(" -", StringComparison.Ordinal) ? span[..^2] : span;

    static string Translate(string key) => Localization.Text(key);
}
