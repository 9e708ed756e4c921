namespace Vell.Server;

/// <summary>
/// The rules of the economy. Whatever the house gives away is counted in these chips, and the settings follow from them.
/// MonthTests plays a month by them.
/// <list type="bullet">
/// <item>A casual day, two visits and a hundred hands, brings 0.6 billion at first and on average 2.7 in the first month.</item>
/// <item>The rake takes a fifth of that back. Luck at the tables can make as much of a month, either way.</item>
/// <item>Gifts are fixed sums, or grow with levels and leagues: never with what a player owns.</item>
/// <item>What follows the stakes gives back less than the stakes cost, and only for play with the house and its townsfolk.</item>
/// <item>What players win from each other counts for nothing but their chips: their hands give experience as lost ones at the least stakes.</item>
/// <item>What the townsfolk pay among themselves reaches no player, by no share of the rake and no jackpot.</item>
/// <item>A day gives its gifts once, also when the clock is set back.</item>
/// <item>Hands bring levels and a day's event points ever more slowly: who never sleeps has the income of two or three casual days.</item>
/// <item>Every game returns 90 to 99 %, with gold at <see cref="MiniStakes.GoldToChip"/>, and so does a jackpot's side bet for those who never fold.</item>
/// </list>
/// </summary>
static class Income
{
    const long M = 1_000_000;

    // Once.
    public const long Start = 350 * M;
    public const long SocialSignIn = 250 * M;

    /// <summary>How many new players may come at once for these gifts. Later there is room for one more after each pause, in seconds.</summary>
    public const int Newcomers = 10;
    public const long NewcomerPause = 7 * Amounts.Day;

    // Each day.
    public const long CalendarStart = 20 * M;
    public const long CalendarStep = 2 * M;
    public const long Video = 2 * M;
    public const long VideoSeries = 30 * M;

    /// <summary>The least slice of the lucky wheel; an average one is nine times as much.</summary>
    public const long WheelSlice = M;

    /// <summary>The most that a chip box gives back in a day.</summary>
    public const long ChipBox = 100 * M;
    public const long Holiday = 30 * M;
    public const long DayAway = 25 * M;

    // For playing.

    /// <summary>Times the task's step in its series.</summary>
    public const long Task = 2 * M;

    /// <summary>Times the level: at once, and again as its reward.</summary>
    public const long Level = M;
    public const long RushLevel = M;

    /// <summary>Of the chips that lead to a league. Even at the games that cost least, winning them costs more.</summary>
    public const double League = 0.02;

    // For collecting.

    /// <summary>For the first set; each further one brings as much more.</summary>
    public const long AlbumSet = 100 * M;
    public const long Album = 25_000 * M;
    public const long HeatCards = 2_000 * M;
    public const long BronzeAchievement = 5 * M;
    public const long SilverAchievement = 40 * M;
    public const long GoldAchievement = 300 * M;
}
