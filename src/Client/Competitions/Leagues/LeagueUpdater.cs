namespace Vell.Client;

/// <summary>The leagues of the settings; the one at a position has that id, and five in a row share a metal.</summary>
public static class LeagueUpdater
{
    public const int TiersPerMetal = 5;

    public static List<LeagueInfo> LeaguesAll => Values.SettingsOrDefaults.League.Leagues;

    public static string NameOf(LeagueInfo? league) =>
        league is null ? Localization.Text("League/Unknown") : Localization.Text($"League/Name/{league.Name}", Markup.Literal(league.Name));

    public static string TierOf(LeagueInfo? league) => Localization.Text("League/Tier", ("tier", Markup.Literal(league?.Tier ?? "")));
}
