/*
 * Ties viewer types, and one plain name, to parameterless methods that open the matching screen.
 */
namespace Vell.Client;

/// <summary>The ways by which the console opens the competitions' screens.</summary>
static class CompetitionScreens
{
    [Opens(ViewerType.Challenges)] static void Challenges() => Viewers.Challenges.Open();

    [Opens(ViewerType.ChallangeSideInfo)] static void SideInfo() => Viewers.ChallengeSideInfo.Show();

    [Opens(ViewerType.Leaderboards)] static void Boards() => Viewers.Leaderboards.Show();

    [Opens(ViewerType.League)] static void League() => Viewers.BigLeague.Show();

    /// <summary>
    /// Shows a sample: a move from the player's league to the next id, with Index 2 told as place
    /// 3. Set also clears the result waiting in BonusState.
    /// </summary>
    [Opens("LeagueResult")]
    static void Result() => new LeagueResultScreen().Set(new() { OldId = Values.MyInfo.League.Id, CurrentId = Values.MyInfo.League.Id + 1, Index = 2 });

    [Opens(ViewerType.SitNGoJackpotWinners)] static void Winners() => Viewers.SitNGoJackpotWinners.Show();

    [Opens(ViewerType.SitNGoBanner)] static void Banner() => Viewers.SitNGoBanner.Show();
}
