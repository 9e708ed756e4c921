using System.Globalization;

namespace Vell.Client;

/// <summary>How the figures of a profile are written, on its page, in its statistics and in a comparison alike.</summary>
static class ProfileTexts
{
    public static string TimePlayed(long[]? totals) =>
        totals.At(Tally.Seconds) is > 0 and var seconds ? Use.ToReadableTime(seconds, isShort: false, take: 2) : "-";

    public static string SitNGo(Played played) => $"{played.WinArena} / {played.PlayArena}";

    public static string Date(long moment) =>
        DateTime.UnixEpoch.AddSeconds(Math.Clamp(moment, 0, uint.MaxValue)).ToString("dd-MM-yyyy", CultureInfo.InvariantCulture);

    public static string LastDays(List<Profit>? days) => Localization.Text("UserProfile/LastDays", ("lastDays", days?.Count ?? 0));

    public static long Sum(List<Profit>? days) => days?.Sum(day => day.Amount) ?? 0;

    /// <summary>The stake group played most; the lowest for somebody who has played none.</summary>
    public static string PlayerType(long[]? counts)
    {
        var groups = HouseRules.GroupNames;
        return groups[Enumerable.Range(0, groups.Count).MaxBy(group => counts.At(group))];
    }

    public static string FavouriteStake(long[]? counts) => counts?.Any(count => count > 0) == true ? Glowing(PlayerType(counts)) : "-";

    public static string Glowing(string group) => TableNames.WithStakes(group).TrimEnd();

    /// <summary>A best hand, or so many backs while there is none.</summary>
    public static string[] BestHand(PlayedInfo info, int which, int backs) =>
        info.Cards?.ElementAtOrDefault(which) is { } cards && cards.Contains(',') ? Card.Split(cards) : [.. Enumerable.Repeat(Card.Hidden, backs)];

    public static string Reward(long chips) => $"{Localization.Text("Ach/Reward")}: <color=green>{Markup.Isolated(chips.ToDollars())}";

    public static void TellFailure() => Toast.Tell("📡", "Request/Failed");

    public static void TellRefusal() => Toast.Tell("🤷", "UserProfile/ChangeRefused");
}
