/*
 * Brings countries, seasons and rings into one row shape. Detail and Id are the two values that
 * Leaderboards.GetRequest takes when the row is pressed. Seasons and rings set no Rank, and the 0
 * that remains hides the rank column in OverviewItem.
 */
using static Vell.Rules.Leaders;

namespace Vell.Client;

/// <summary>A country, a season or a ring, which leads to the board of its players.</summary>
/// <param name="Id">What that board is asked for with.</param>
/// <param name="Best">Its best three.</param>
public sealed record OverviewLine(LeadersType Detail, string Id, string Title, List<(string UserId, string Picture)> Best)
{
    public int Rank { get; init; }
    public string? Caption { get; init; }
    public long? Amount { get; init; }

    public static OverviewLine Of(LeadersAllCountries country) =>
        new(LeadersType.CountryChip, country.Flag, Use.ToCountryName(country.Flag), Faces(country.Players))
        {
            Rank = country.Index,
            Amount = country.ChipAmount,
            Caption = Localization.Text("Leaderboards/Players", ("count", country.PlayerCount.ToChipKMB())),
        };

    /// <summary>
    /// The first player listed counts as the best. A season with no players gets neither caption
    /// nor amount, and the row then hides its chips.
    /// </summary>
    public static OverviewLine Of(AllSeasons season) => new(LeadersType.Season, season.SeasonId, NameOf(season), Faces(season.Players))
    {
        Caption = season.Players is [var best, ..] ? $"👑 {Markup.Literal(best.Username)}" : null,
        Amount = season.Players.FirstOrDefault()?.ChipAmountSeason,
    };

    /// <summary>
    /// The id is the number of the group as text, because GetRequest parses it back with
    /// int.TryParse; the name of the enum value would fail there and open ring 0.
    /// </summary>
    public static OverviewLine Of(RingsMainResult ring) =>
        new(LeadersType.Rings, $"{(int)ring.GroupId}", Use.ToRingName((int)ring.GroupId),
            ring.Players.ConvertAll(player => (player.UserId, player.Picture)))
        {
            Caption = Localization.Text("Leaderboards/1stPts", ("1stPoints", (ring.Players.FirstOrDefault()?.TotalWinPoint ?? 0).ToGrouped())),
        };

    /// <summary>In the player's language where the month is known.</summary>
    public static string NameOf(AllSeasons season) => int.TryParse(season.DateMonth, out var month) && month is >= 1 and <= 12
        ? $"{Localization.Text($"Leaderboards/Month/{month}")} {Markup.Literal(season.DateYear)}"
        : Markup.Literal(season.SeasonName);

    /// <summary>
    /// Keeps the order of the players, from which BestFaces takes the first three.
    /// </summary>
    static List<(string, string)> Faces(List<LeaderPlayer> players) => players.ConvertAll(player => (player.UserId, player.Picture));
}
