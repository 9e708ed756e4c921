namespace Vell.Client;

/// <summary>The ways in which the competitions tell how long they still run.</summary>
static class TimeTexts
{
    public const int Day = 86_400;

    /// <summary>"hh:mm:ss", and before it the days and a point if there are any.</summary>
    public static string Span(long seconds) => $"{TimeSpan.FromSeconds(Math.Max(0, seconds)):c}";

    public static string Labelled(long seconds) => $"{Localization.Text("General/TimeLeft", "Time Left")}: {Span(seconds)}";

    public static string OfSeason(long seconds) =>
        seconds < Day ? Labelled(seconds) : Localization.Text("General/TimeLeftShort", ("time", Use.ToReadableTime(seconds, isShort: false, take: 2)));
}
